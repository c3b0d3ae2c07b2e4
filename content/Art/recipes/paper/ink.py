#!/usr/bin/env python3
"""Paints the paper screens: the open tea book and the places in it, the maps' cards, and the keepsake on the result's sheet.

    python3 ink.py [folder] [name ...]      needs numpy, scipy, Pillow and pngquant; a minute for all

Ink and light colours on paper, as in an old picture book: a wash is darker at its rim, paler below, and grainy. Places are given in
pixels of the picture, from its upper left corner.
"""
import glob, os, sys
import numpy as np
from PIL import Image, ImageDraw, ImageFont
from scipy.ndimage import gaussian_filter
from scipy.spatial import cKDTree
HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(HERE, '../scenes'))
from paint import paint_birds, cell, fbm, gradient, mix, rgb, save, step

FINE = 3
PAPER = '#F2E6CB'
INK, TEAL, PALE, MOSS, LEAF, OCHRE, RED, GLOW = '#33353B', '#2F5A5E', '#7FA7A0', '#55805F', '#86A868', '#B98450', '#C0392B', '#FFC35C'


class Painting:
    def __init__(self, wide, tall, seed=1, paper=PAPER):
        self.wide, self.tall, self.seed = wide, tall, seed
        self.x, self.y = np.meshgrid(np.arange(wide) + 0.5, np.arange(tall) + 0.5)
        self.colour = np.ones((tall, wide, 3)) * rgb(paper)
        self.dice = np.random.default_rng(seed)
        self.grain = fbm(self.x / 7, self.y / 7, seed + 60, 3)
        self.cloud = fbm(self.x / 90, self.y / 60, seed + 70, 4)

    # -- masks: everything that is drawn at once belongs to one wash

    def mask(self, draw):
        sheet = Image.new('L', (self.wide * FINE, self.tall * FINE))
        draw(Pen(ImageDraw.Draw(sheet)))
        return np.asarray(sheet.resize((self.wide, self.tall), Image.BOX)) / 255

    def wash(self, mask, colour, strength=1.0, rim=0.5, grain=0.30, fade=None, soft=0.7):
        """Thin colour that lets the paper through. fade: (from, to, what is left) from above to below."""
        mask = self.mask(mask) if callable(mask) else mask
        m = gaussian_filter(mask, soft)
        edge = np.clip(m - gaussian_filter(m, 5), 0, 1)
        a = m * (0.82 + rim * edge * 2.2) * (1 + grain * self.grain + 0.22 * self.cloud) * strength
        if fade:
            a = a * (1 + (fade[2] - 1) * step(fade[0], fade[1], self.y))
        self.colour *= 1 - np.clip(a, 0, 1)[..., None] * (1 - rgb(colour))

    def lay(self, mask, colour, strength=1.0, soft=0.5):
        """Thick colour that covers."""
        mask = self.mask(mask) if callable(mask) else mask
        a = np.clip(gaussian_filter(mask, soft) * strength * (1 + 0.06 * self.grain), 0, 1)
        self.colour = mix(self.colour, rgb(colour) if isinstance(colour, str) else colour, a)

    def light(self, x, y, radius, colour=GLOW, strength=0.8):
        a = strength * np.exp(-np.hypot(self.x - x, self.y - y) / radius * 1.6)
        self.colour = mix(self.colour, rgb(colour), np.clip(a, 0, 1))

    def mist(self, y, tall, strength=0.8, colour=PAPER):
        a = np.exp(-((self.y - y - 26 * self.cloud) / tall) ** 2) * strength * (1 + 0.3 * self.cloud)
        self.colour = mix(self.colour, rgb(colour), np.clip(a, 0, 1))

    def peaks(self, base, tops, colour, strength, deep, seed):
        """tops: (x, height, width). Dark at the ridge, lost in mist below, with strokes that run down."""
        x = self.x + 9 * fbm(self.x / 34, self.x * 0 + seed, seed)
        line, aside = np.zeros_like(x), np.zeros_like(x)
        for at, high, wide in tops:
            peak = high * np.exp(-np.abs((x - at) / wide) ** 1.6)
            aside = np.where(peak > line, (x - at) / wide, aside)
            line = np.maximum(line, peak)
        line = base - line + 4 * fbm(self.x / 9, self.x * 0 + seed, seed + 3, 3)
        depth = self.y - line
        body = step(-0.8, 0.8, depth)
        streak = np.abs(fbm(aside / (0.35 + 0.10 * np.sqrt(np.maximum(depth, 0))) * 3.2, depth / 70 + seed, seed + 20, 3))
        stroke = gaussian_filter(step(0.13, 0.0, streak), 0.8) * step(0, 14, depth) * np.exp(-np.maximum(depth, 0) / deep * 0.8)
        a = body * strength * (0.30 + 0.60 * np.exp(-np.maximum(depth, 0) / deep * 1.5) + 0.35 * np.exp(-np.maximum(depth, 0) / 2.5)) * np.exp(-np.maximum(depth, 0) / deep * 0.7)
        a = a * (1 + 0.22 * self.grain + 0.20 * self.cloud) + 0.26 * stroke * strength
        self.colour *= 1 - np.clip(a, 0, 1)[..., None] * (1 - rgb(colour))

    # -- things

    def dabs(self, x, y, wide, tall, count, colour, strength=0.5, size=(5, 10), flat=0.6):
        """Leaves as a brush dots them: many small dabs, thick above, thin below."""
        for part, tone in ((1, 0.62), (0.62, 1.0)):
            spots = []
            for _ in range(int(count * part)):
                r, t = np.sqrt(self.dice.uniform()), self.dice.uniform(0, 2 * np.pi)
                spots.append((x + wide * r * np.cos(t), y + tall * r * np.sin(t) + (1 - part) * 0.25 * tall, self.dice.uniform(*size)))
            self.wash(lambda pen: [pen.oval(sx, sy, s, s * flat) for sx, sy, s in spots], colour, strength * tone, rim=0.8)

    def pine(self, x, y, tall, colour=TEAL, strength=0.75):
        self.wash(lambda pen: pen.stroke([(x, y), (x, y - 0.3 * tall)], 0.07 * tall, 0.05 * tall), '#5A4A44', strength)
        for i in range(4):
            low, high, wide = y - tall * (0.10 + 0.20 * i), y - tall * (0.46 + 0.18 * i), tall * (0.27 - 0.052 * i)
            rim = [(x + wide * t, low + 0.035 * tall * (1 - t * t) + (0.02 * tall if k % 2 else 0)) for k, t in enumerate(np.linspace(1, -1, 11))]
            self.lay(lambda pen: pen.polygon([(x, high)] + rim), mix(rgb(PAPER), rgb(colour), np.array(strength * 0.62)), 0.9)
            self.wash(lambda pen: pen.polygon([(x, high)] + rim), colour, 0.5 * strength, rim=0.6, fade=(high, low, 1.8))
            self.wash(lambda pen: [pen.stroke([(x + 0.08 * t * wide, high + 0.35 * (low - high)), (x + 0.8 * t * wide, low)], 2.2, 0.8) for t in (-0.8, -0.3, 0.25, 0.75)], INK, 0.22)

    def bush(self, x, y, wide, colour=MOSS, strength=0.6):
        self.lay(lambda pen: pen.dome(x, y, wide, 0.62 * wide), '#7DA283', 0.95)
        self.wash(lambda pen: pen.dome(x, y, wide, 0.62 * wide), colour, strength, rim=0.8, fade=(y - 0.6 * wide, y, 1.7))
        self.dabs(x - 0.1 * wide, y - 0.42 * wide, 0.55 * wide, 0.14 * wide, max(6, wide // 5), LEAF, 0.5, (2.5, 5))

    def rock(self, x, y, wide, colour='#5E6A72', strength=0.6):
        tall, d = 0.62 * wide, self.dice
        outline = [(x - wide, y), (x - 0.86 * wide, y - 0.5 * tall), (x - 0.35 * wide, y - tall), (x + 0.28 * wide, y - 0.86 * tall), (x + 0.82 * wide, y - 0.42 * tall), (x + wide, y)]
        self.wash(lambda pen: pen.polygon(outline), colour, strength * 0.55)
        self.wash(lambda pen: pen.polygon([outline[2], outline[3], outline[4], outline[5], (x + 0.1 * wide, y)]), INK, strength * 0.45)
        self.wash(lambda pen: pen.stroke(outline, 2.2, 1.0), INK, strength)

    def lantern(self, x, y, size, cord=26, lit=1.0):
        self.wash(lambda pen: pen.stroke([(x, y - size - cord), (x, y - size)], 1.6, 1.6), INK, 0.9)
        self.light(x, y, 3.4 * size, GLOW, 0.75 * lit)
        self.lay(lambda pen: pen.oval(x, y, size, 0.92 * size), '#F08A3C' if lit else '#8E8478', 0.95)
        self.lay(lambda pen: pen.oval(x, y, 0.55 * size, 0.80 * size), '#FFDE8A' if lit else '#A59C90', 0.85, 2)
        self.lay(lambda pen: (pen.box(x - 0.46 * size, y - 1.02 * size, x + 0.46 * size, y - 0.78 * size), pen.box(x - 0.46 * size, y + 0.78 * size, x + 0.46 * size, y + 1.02 * size),
                              pen.stroke([(x, y + size), (x, y + 1.7 * size)], 1.8, 1.0)), RED, 0.95)

    def flagstones(self, top, bottom, left, right, strength=0.35):
        """A path toward the reader, of the stones that the yard has too, larger in front."""
        middle, half = (left + right) / 2, (right - left) / 2
        near = np.clip((self.y - top) / (bottom - top), -0.2, 1.1)
        scale = 0.50 + 0.62 * near
        u, v = (self.x - middle) / scale, (bottom - top) * 1.9 * np.log(scale / 0.5) / 0.62
        size, dice = 52, np.random.default_rng(self.seed)
        grid = np.array([(i, j) for i in range(-9, 10) for j in range(-3, 22)], float)
        seeds = (grid + 0.5 * (grid[:, 1:] % 2) * [1, 0] + dice.uniform(-0.26, 0.26, grid.shape)) * [size, 0.80 * size]
        far, nearest = cKDTree(seeds).query(np.stack([u.ravel(), v.ravel()], -1), 2)
        far, nearest = far.reshape(*u.shape, 2), nearest.reshape(*u.shape, 2)
        gap = far[..., 1] - far[..., 0]
        laid = np.abs(seeds[:, 0]) < half * (1.05 + 0.12 * dice.uniform(-1, 1, len(seeds)))
        inside = laid[nearest[..., 0]] * step(top - 2, top + 10, self.y) * step(bottom, bottom - 24, self.y)
        stone = inside * step(2.0, 5.5, gap)
        tone = dice.uniform(0.0, 0.5, len(seeds))[nearest[..., 0]]
        self.colour = mix(self.colour, mix(rgb('#E4DCC6'), rgb('#B9BDB8'), tone), 0.80 * stone * (1 + 0.1 * self.grain))
        self.colour *= 1 - (inside * step(6.0, 2.0, gap) * strength * 1.5)[..., None] * (1 - rgb('#4E5A58'))

    def ground(self, y, colour=MOSS, strength=0.30, bend=10):
        line = y + bend * np.cos((self.x / self.wide - 0.5) * 3) * -1 + 5 * fbm(self.x / 40, self.x * 0, 31)
        a = step(-1.5, 1.5, self.y - line) * strength * (1 + 0.3 * self.grain + 0.5 * self.cloud) * (1 - 0.55 * step(y + 20, self.tall, self.y))
        self.colour *= 1 - np.clip(a, 0, 1)[..., None] * (1 - rgb(colour))

    def shade(self, x, y, wide, strength=0.42):
        """What stands here later throws it."""
        a = strength * np.exp(-(((self.x - x) / wide) ** 2 + ((self.y - y) / (0.24 * wide)) ** 2) ** 1.5)
        self.colour *= 1 - a[..., None] * (1 - rgb('#4A4A5C'))

    def house(self, x, y, wide, lit=True, strength=0.85):
        """Front of the tea house: roof with raised corners, warm lattice windows."""
        tall, half = 0.34 * wide, 0.5 * wide
        self.wash(lambda pen: pen.box(x - 0.80 * half, y - tall, x + 0.80 * half, y), '#7A5A48', 0.75 * strength)
        panes = [(x + (i - 1.5) * 0.36 * half, y - 0.72 * tall) for i in range(4)]
        if lit:
            self.light(x, y - 0.4 * tall, 0.42 * wide, GLOW, 0.55)
        for px, py in panes:
            w, h = 0.145 * half, 0.50 * tall
            self.lay(lambda pen: pen.box(px - w, py, px + w, py + h), '#FFCE70' if lit else '#6B6660', 0.95)
            self.wash(lambda pen: [pen.stroke([(px + k * w, py), (px + k * w, py + h)], 1.3, 1.3) for k in (-1, 0, 1)] + [pen.stroke([(px - w, py + k * h), (px + w, py + k * h)], 1.3, 1.3) for k in (0, 0.5, 1)], INK, 0.85)
        def roof(pen, top, low, inner, outer, lift):
            curve = [(x + side * (inner + (outer - inner) * t ** 1.15), top + (low - top) * np.sin(t * np.pi / 2) ** 0.9 - lift * max(0, t - 0.72) / 0.28) for side in (-1, 1) for t in np.linspace(0, 1, 14)]
            left, right = curve[:14], curve[14:]
            pen.polygon(left[::-1] + right + [(x + 0.9 * outer, low + 0.02 * wide), (x - 0.9 * outer, low + 0.02 * wide)])
        top = self.mask(lambda pen: roof(pen, y - 1.75 * tall, y - 0.92 * tall, 0.50 * half, 1.14 * half, 0.10 * wide))
        self.lay(top, '#48686A', 0.95)
        self.wash(top, INK, 0.60 * strength, rim=0.9)
        self.wash(top * self.mask(lambda pen: [pen.stroke([(x + k * 0.11 * half, y - 1.72 * tall), (x + k * 0.205 * half, y - 0.94 * tall)], 1.4, 2.2) for k in range(-6, 7)]), INK, 0.75)
        self.lay(lambda pen: pen.box(x - 0.54 * half, y - 1.86 * tall, x + 0.54 * half, y - 1.72 * tall), '#2B3A3F', 0.95)

    def sign(self, x, y, size=30):
        """The painter's seal."""
        self.lay(lambda pen: pen.pen.rounded_rectangle([(x - size / 2) * FINE, (y - size / 2) * FINE, (x + size / 2) * FINE, (y + size / 2) * FINE], 4 * FINE, fill=255), RED, 0.88)
        self.lay(lambda pen: pen.text(x, y - 1, '茶', int(0.76 * size)), '#F9EEDA', 0.95)

    def finish(self, feather=46, foot=None):
        """Lost in the paper toward the edges, in the way a brush runs dry."""
        away = np.minimum(np.minimum(self.x, self.wide - self.x), np.minimum(self.y, (self.tall - self.y) * (feather / (foot or feather))))
        a = step(0, feather, away + 13 * fbm(self.x / 46, self.y / 46, 90, 4) - 6)
        return np.dstack([np.clip(self.colour, 0, 1), a])


def smooth(points):
    """A bent line through the points."""
    p = np.array(points, float)
    if len(p) < 3 or len(p) > 12:
        return p
    ends = np.vstack([2 * p[0] - p[1], p, 2 * p[-1] - p[-2]])
    t = np.linspace(0, 1, 12, endpoint=False)[:, None]
    parts = [0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3) for a, b, c, d in zip(ends, ends[1:], ends[2:], ends[3:])]
    return np.vstack(parts + [p[-1:]])


class Pen:
    """Draws at FINE times the size."""
    def __init__(self, pen):
        self.pen = pen

    def polygon(self, points):
        self.pen.polygon([(x * FINE, y * FINE) for x, y in points], fill=255)

    def box(self, x0, y0, x1, y1):
        self.pen.rectangle([x0 * FINE, y0 * FINE, x1 * FINE, y1 * FINE], fill=255)

    def oval(self, x, y, rx, ry):
        self.pen.ellipse([(x - rx) * FINE, (y - ry) * FINE, (x + rx) * FINE, (y + ry) * FINE], fill=255)

    def dome(self, x, y, wide, tall):
        self.polygon([(x + wide * np.cos(t) * (1 + 0.05 * np.sin(5 * t)), y - tall * np.sin(t) ** 0.8) for t in np.linspace(0, np.pi, 28)])

    def stroke(self, points, thick, thin):
        """From thick to thin along the points, round."""
        points = smooth(points)
        length = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(points, axis=0).T))])
        for s in np.linspace(0, length[-1], max(2, int(length[-1] * 1.5))):
            x, y = np.interp(s, length, points[:, 0]), np.interp(s, length, points[:, 1])
            r = (thick + (thin - thick) * s / (length[-1] + 1e-9)) / 2
            self.oval(x, y, r, r)

    def text(self, x, y, text, size):
        font = ImageFont.truetype('/usr/share/fonts/opentype/noto/NotoSerifCJK-Bold.ttc', size * FINE)
        self.pen.text((x * FINE, y * FINE), text, 255, font, 'mm')

    def leaf(self, x, y, turn, length, wide):
        ex, ey = np.cos(turn), np.sin(turn)
        self.polygon([(x, y), (x + 0.35 * length * ex - wide * ey, y + 0.35 * length * ey + wide * ex), (x + length * ex, y + length * ey), (x + 0.35 * length * ex + wide * ey, y + 0.35 * length * ey - wide * ex)])


# ---- the places ---------------------------------------------------------------------------------------------------------

WIDE, TALL = 600, 620
FOOT = (300, 500)               # where whoever lives here stands


def begin(seed, sky='#9DBBB2', strength=0.55):
    p = Painting(WIDE, TALL, seed)
    a = strength * step(300, 0, p.y) * (1 + 0.5 * p.cloud)
    p.colour *= 1 - np.clip(a, 0, 1)[..., None] * (1 - rgb(sky))
    return p


def yard():
    p = begin(3)
    p.peaks(250, [(70, 150, 60), (180, 100, 60), (470, 170, 66), (570, 120, 60)], PALE, 0.75, 90, 3)
    p.peaks(270, [(20, 90, 70), (120, 60, 50), (540, 100, 70)], TEAL, 0.7, 70, 9)
    p.mist(262, 34, 0.85)
    p.pine(92, 300, 130, strength=0.6); p.pine(520, 304, 150, strength=0.7); p.pine(560, 312, 110, strength=0.55)
    p.house(304, 292, 330)
    p.ground(296, MOSS, 0.34)
    for y, size in ((330, 30), (372, 38), (424, 46)):
        for i in range(4):
            for side in (-1, 1):
                x = 300 + side * (170 + 0.35 * (y - 330) + i * size * 1.55)
                if 30 < x < 575:
                    p.bush(x, y + 5 * np.sin(x), size)
    p.flagstones(300, 600, 150, 450, 0.42)
    p.shade(*FOOT, 120)
    p.lantern(178, 262, 11, 14); p.lantern(430, 262, 11, 14)
    p.sign(548, 70)
    return p.finish()


def fire():
    p = begin(5, '#B9A58C', 0.5)
    # the kitchen: beam, wall, a window with the moon
    p.wash(lambda pen: pen.box(0, 396, 600, 620), '#A58E74', 0.32)
    p.wash(lambda pen: pen.box(30, 70, 570, 92), '#6B4A38', 0.75)
    p.wash(lambda pen: (pen.box(52, 90, 74, 410), pen.box(526, 90, 548, 410)), '#6B4A38', 0.55)
    p.wash(lambda pen: pen.oval(186, 200, 62, 62), '#39616A', 0.85)
    p.lay(lambda pen: pen.oval(202, 186, 31, 31), '#F7EBC8', 0.95, 1.5)
    p.wash(lambda pen: [pen.stroke([(186 + k * 36, 142 + 10 * abs(k)), (186 + k * 36, 258 - 10 * abs(k))], 2.4, 2.4) for k in (-1, 0, 1)] + [pen.stroke([(128 + 10 * abs(k), 200 + k * 36), (244 - 10 * abs(k), 200 + k * 36)], 2.4, 2.4) for k in (-1, 0, 1)], INK, 0.45)
    p.wash(lambda pen: pen.pen.ellipse([124 * FINE, 138 * FINE, 248 * FINE, 262 * FINE], outline=255, width=5 * FINE), '#5A3B2E', 0.9)
    # what hangs from the beam
    for x, kind in ((286, 0), (318, 1), (350, 0), (384, 1)):
        p.wash(lambda pen: pen.stroke([(x, 92), (x, 122)], 1.6, 1.6), INK, 0.8)
        if kind:
            p.wash(lambda pen: (pen.oval(x, 132, 8, 9), pen.oval(x, 150, 13, 13)), OCHRE, 0.85)
        else:
            p.wash(lambda pen: [pen.oval(x + (i % 2) * 7 - 3, 126 + i * 7, 5, 6) for i in range(6)], RED, 0.75)
    # the hearth, and a kettle on it
    p.wash(lambda pen: pen.polygon([(350, 440), (366, 276), (560, 276), (576, 440)]), '#8A6A58', 0.75)
    p.wash(lambda pen: pen.box(352, 264, 574, 284), '#5C4A48', 0.8)
    for row in range(8):
        y = 294 + row * 19
        p.wash(lambda pen: [pen.stroke([(362, y), (566, y)], 1.2, 1.2)] + [pen.stroke([(376 + (row % 2) * 18 + i * 36, y - 18), (376 + (row % 2) * 18 + i * 36, y)], 1.2, 1.2) for i in range(6)], INK, 0.30)
    p.light(464, 384, 130, '#FF9A3C', 0.85)
    p.lay(lambda pen: (pen.dome(464, 436, 56, 84)), '#5A2420', 0.95)
    p.lay(lambda pen: [pen.leaf(464 + k * 17, 438, -np.pi / 2 + 0.05 * k, 74 - 9 * abs(k), 12) for k in (-2, -1, 0, 1, 2)], '#FF8A2E', 0.95, 1.2)
    p.lay(lambda pen: [pen.leaf(464 + k * 15, 438, -np.pi / 2 + 0.05 * k, 46 - 7 * abs(k), 8) for k in (-2, -1, 0, 1, 2)], '#FFE28A', 0.95, 1.4)
    p.wash(lambda pen: (pen.dome(470, 264, 46, 46), pen.oval(470, 214, 7, 7), pen.stroke([(428, 250), (404, 226)], 11, 7)), '#3A4248', 0.9)
    p.wash(lambda pen: pen.pen.arc([436 * FINE, 182 * FINE, 504 * FINE, 258 * FINE], 190, 350, fill=255, width=4 * FINE), INK, 0.8)
    steam = gaussian_filter(p.mask(lambda pen: pen.stroke([(402, 222), (388, 190), (404, 158), (384, 118), (396, 78)], 8, 30)), 7)
    p.colour = mix(p.colour, rgb('#FFF9EA'), 0.75 * steam)
    # firewood
    for row in range(4):
        for i in range(5 - row):
            x, y = 50 + i * 30 + row * 15, 430 - row * 25
            p.wash(lambda pen: pen.oval(x, y, 14.5, 13), '#A9744A', 0.8, rim=1.2)
            p.wash(lambda pen: pen.pen.ellipse([(x - 7) * FINE, (y - 6) * FINE, (x + 7) * FINE, (y + 6) * FINE], outline=255, width=FINE), INK, 0.5)
    p.flagstones(440, 610, 60, 540, 0.36)
    p.light(390, 500, 150, '#FFB45A', 0.30)
    p.shade(*FOOT, 120)
    return p.finish()


def bamboo():
    p = begin(7, '#A9C3A0', 0.6)
    p.peaks(300, [(420, 120, 90), (180, 90, 90)], PALE, 0.5, 110, 14)
    p.mist(300, 50, 0.7)
    dice = np.random.default_rng(12)
    for far, colour, strength in ((0, '#9FBC97', 0.55), (1, '#6F9A72', 0.7), (2, '#3F7258', 0.85)):
        stems = [x for x in np.linspace(20, 580, 8) + dice.uniform(-22, 22, 8) if far == 0 or abs(x - 300) > 105 + 35 * far]
        for x in stems:
            lean, thick, foot = dice.uniform(-0.06, 0.06), 6 + 5.5 * far, 400 + 26 * far + dice.uniform(-8, 8)
            def stem(pen):
                y = foot
                while y > -20:
                    piece = 58 + 16 * far
                    pen.stroke([(x + lean * (foot - y), y - 2), (x + lean * (foot - y + piece), y - piece + 3)], thick, thick * 0.94)
                    y -= piece
            p.wash(stem, colour, strength, rim=0.9)
            def leaves(pen):
                for _ in range(6 + 3 * far):
                    y = dice.uniform(0, foot - 150)
                    bx, side = x + lean * (foot - y), dice.choice([-1, 1])
                    ex, ey = bx + side * dice.uniform(26, 58), y + dice.uniform(-18, 4)
                    pen.stroke([(bx, y), (ex, ey)], 2, 1)
                    for k in range(4):
                        pen.leaf(ex, ey, np.pi / 2 - side * (-0.45 + 0.36 * k), dice.uniform(30, 48) * (0.7 + 0.2 * far), 3.0 + 0.8 * far)
            p.wash(leaves, colour, strength, rim=0.6)
    p.ground(424, MOSS, 0.36)
    p.rock(478, 470, 56); p.rock(538, 492, 34); p.rock(96, 474, 40)
    for x, tall in ((160, 44), (182, 28), (420, 36)):
        p.wash(lambda pen: pen.leaf(x, 476, -np.pi / 2, tall, 9), '#A9824E', 0.85)
    p.flagstones(440, 612, 190, 410, 0.30)
    p.shade(*FOOT, 120)
    return p.finish()


def pond():
    p = begin(11)
    p.peaks(230, [(90, 130, 70), (230, 80, 60), (420, 150, 70), (540, 90, 60)], PALE, 0.75, 90, 23)
    p.peaks(244, [(20, 70, 60), (330, 50, 50), (580, 80, 70)], TEAL, 0.6, 60, 29)
    p.mist(246, 30, 0.85)
    # water
    a = step(252, 262, p.y) * (0.34 + 0.20 * step(262, 470, p.y)) * step(470, 430, p.y + 12 * p.cloud)
    p.colour *= 1 - a[..., None] * (1 - rgb('#5E9AA0'))
    p.wash(lambda pen: [pen.stroke([(x, y), (x + w, y + 1)], 1.6, 1.0) for x, y, w in zip(p.dice.uniform(20, 520, 40), p.dice.uniform(268, 430, 40), p.dice.uniform(24, 80, 40))], TEAL, 0.4)
    p.lay(lambda pen: [pen.stroke([(x, y), (x + w, y)], 1.6, 1.0) for x, y, w in zip(p.dice.uniform(20, 520, 26), p.dice.uniform(268, 430, 26), p.dice.uniform(20, 60, 26))], '#FBF5E2', 0.6)
    # bridge
    arch = [(x, 300 - 74 * np.sin(np.pi * (x - 150) / 380) ** 0.9) for x in np.linspace(150, 530, 40)]
    under = [(x, 312 - 52 * np.sin(np.pi * (x - 226) / 228) ** 0.7) for x in np.linspace(226, 454, 30)]
    p.lay(lambda pen: pen.polygon(arch + [(540, 312)] + under[::-1] + [(140, 312)]), '#CFC6B2', 0.95)
    p.wash(lambda pen: pen.polygon(arch + [(540, 312)] + under[::-1] + [(140, 312)]), '#77808A', 0.6, fade=(230, 312, 1.5))
    p.wash(lambda pen: (pen.stroke(arch, 3, 3), pen.stroke(under, 3, 3)), INK, 0.85)
    p.wash(lambda pen: [pen.stroke([(x, y), (x, y - 22)], 5, 5) for x, y in arch[2::5]] + [pen.stroke([(x, y - 18) for x, y in arch[2:38]], 3, 3)], '#8C3A2E', 0.85)
    p.wash(lambda pen: pen.polygon([(x, 624 - y) for x, y in under] + [(454, 312), (226, 312)]), '#4E7E86', 0.30)
    # lotus
    for x, y, r in ((86, 356, 40), (148, 392, 34), (54, 410, 36), (520, 372, 42), (470, 406, 34), (560, 420, 32)):
        p.wash(lambda pen: pen.oval(x, y, r, 0.36 * r), '#4F8A62', 0.85, rim=1.0)
        p.wash(lambda pen: [pen.stroke([(x, y), (x + 0.85 * r * np.cos(t), y + 0.30 * r * np.sin(t))], 1.4, 0.8) for t in np.linspace(0, 2 * np.pi, 9)], INK, 0.35)
    for x, y in ((112, 322), (498, 334)):
        p.wash(lambda pen: pen.stroke([(x, y + 6), (x + 3, y + 46)], 3, 3), MOSS, 0.8)
        p.lay(lambda pen: [pen.leaf(x, y + 10, -np.pi / 2 + 0.42 * k, 32 - 3 * abs(k), 6.5) for k in (-2, 2, -1, 1, 0)], '#F2B7B4', 0.95)
        p.wash(lambda pen: [pen.leaf(x, y + 10, -np.pi / 2 + 0.42 * k, 32 - 3 * abs(k), 2.4) for k in (-2, -1, 0, 1, 2)], '#D0606A', 0.6)
    # willow
    def willow(pen):
        for i in range(15):
            x, long = 20 + i * 15, 190 - 9 * i + p.dice.uniform(-26, 20)
            pen.stroke([(x, 0), (x + 7, 0.5 * long), (x - 2, long)], 1.8, 1.0)
            for k in range(9):
                pen.leaf(x + 6 * np.sin(k / 3), long * (0.15 + k * 0.095), np.pi / 2 + (0.5 if k % 2 else -0.5), 17, 2.6)
    p.wash(willow, '#5E8C5A', 0.75)
    p.ground(440, MOSS, 0.40)
    p.flagstones(452, 612, 150, 450, 0.36)
    p.shade(*FOOT, 120)
    p.sign(548, 66)
    return p.finish()


def gate():
    p = begin(13, '#7E9FA6', 0.7)
    p.peaks(280, [(60, 190, 70), (180, 110, 60), (440, 120, 60), (550, 210, 70)], PALE, 0.8, 120, 43)
    p.mist(286, 60, 0.85)
    for x, y, tall in ((40, 400, 190), (96, 408, 140), (510, 406, 150), (566, 402, 200)):
        p.pine(x, y, tall, strength=0.7)
    # steps up to it
    for i in range(7):
        y, half = 300 + i * i * 2.3 + i * 9, 84 + i * 13
        p.wash(lambda pen: pen.polygon([(300 - half, y), (300 + half, y), (300 + half + 6, y + 9 + i * 3), (300 - half - 6, y + 9 + i * 3)]), '#7C878C', 0.40)
        p.wash(lambda pen: pen.stroke([(300 - half, y), (300 + half, y)], 2.2, 2.2), INK, 0.6)
    p.light(300, 250, 120, '#FFE2A0', 0.7)
    posts = (172, 428)
    p.lay(lambda pen: [pen.box(x - 12, 130, x + 12, 398) for x in posts], '#A4412F', 0.92)
    p.wash(lambda pen: [pen.box(x + 3, 130, x + 12, 398) for x in posts], INK, 0.35)
    p.wash(lambda pen: [pen.box(x - 19, 386, x + 19, 408) for x in posts], '#59636A', 0.9)
    p.lay(lambda pen: (pen.box(150, 150, 450, 170), pen.box(160, 190, 440, 204)), '#7E3226', 0.95)
    p.lay(lambda pen: pen.box(256, 148, 344, 208), '#2E4A50', 0.95)
    p.lay(lambda pen: pen.text(300, 178, '守山', 40), '#E8B84A', 0.95)
    def roof(pen, top, low, inner, outer, lift):
        side = [(inner + (outer - inner) * t, top + (low - top) * np.sin(t * np.pi / 2) - lift * max(0, t - 0.7) / 0.3) for t in np.linspace(0, 1, 16)]
        pen.polygon([(300 - x, y) for x, y in side[::-1]] + [(300 + x, y) for x, y in side] + [(300 + outer * 0.88, low + 8), (300 - outer * 0.88, low + 8)])
    p.lay(lambda pen: roof(pen, 74, 132, 96, 208, 26), '#2C5358', 0.95)
    p.wash(lambda pen: [pen.stroke([(300 + k * 10, 78), (300 + k * 19, 132)], 1.6, 2.2) for k in range(-9, 10)], INK, 0.5)
    p.lay(lambda pen: pen.box(196, 62, 404, 78), '#24363C', 0.95)
    p.lantern(118, 196, 24, 46); p.lantern(482, 196, 24, 46)
    p.flagstones(440, 612, 150, 450, 0.36)
    p.light(300, 470, 150, '#FFD48A', 0.35)
    p.shade(*FOOT, 120)
    p.sign(548, 60)
    return p.finish()


def tree():
    p = begin(17, '#8FA9A8', 0.65)
    p.peaks(290, [(80, 150, 80), (520, 170, 80), (400, 80, 60)], PALE, 0.7, 110, 53)
    p.mist(300, 50, 0.85)
    p.lay(lambda pen: pen.oval(500, 96, 48, 48), '#FBF3DA', 0.9, 2)
    p.ground(396, MOSS, 0.40, 26)
    trunk = lambda pen: (pen.stroke([(128, 440), (152, 372), (136, 300), (186, 232), (200, 150)], 62, 26), pen.stroke([(170, 250), (262, 206), (372, 176)], 28, 10),
                         pen.stroke([(142, 304), (92, 236), (48, 210)], 24, 8), pen.stroke([(124, 418), (84, 440), (44, 450)], 30, 6), pen.stroke([(134, 418), (176, 442), (222, 450)], 30, 6), pen.stroke([(194, 200), (240, 120), (300, 96)], 20, 8))
    p.lay(trunk, '#7A5B4A', 0.92)
    p.wash(trunk, INK, 0.35, rim=1.6)
    p.wash(lambda pen: [pen.stroke([(118 + k * 11, 428), (140 + k * 9, 370), (124 + k * 8, 300), (174 + k * 6, 236)], 2.2, 1.0) for k in range(-1, 4)], INK, 0.45)
    for x, y, w, h in ((78, 186, 92, 40), (214, 116, 160, 60), (384, 152, 124, 44), (160, 66, 100, 34), (310, 72, 112, 36)):
        p.wash(lambda pen: pen.dome(x, y + 0.7 * h, w, 1.5 * h), TEAL, 0.50)
        p.dabs(x, y, w, h, 90, '#3F7258', 0.42, (6, 12))
        p.dabs(x - 8, y - 0.35 * h, 0.8 * w, 0.6 * h, 30, LEAF, 0.45, (4, 8))
    p.lay(lambda pen: [pen.oval(x, y, 5, 4.4) for x, y in zip(p.dice.uniform(60, 480, 26), p.dice.uniform(60, 200, 26))], '#FBEDE6', 0.9)
    for x, y, r in ((120, 452, 20), (152, 462, 13), (92, 466, 12), (470, 462, 22), (508, 474, 14), (438, 476, 12)):
        p.lay(lambda pen: pen.box(x - 0.26 * r, y - 0.3 * r, x + 0.26 * r, y + 0.8 * r), '#EFE3D2', 0.95)
        p.lay(lambda pen: pen.dome(x, y, r, 0.95 * r), '#B0609C', 0.95)
        p.lay(lambda pen: (pen.oval(x - 0.35 * r, y - 0.45 * r, 0.18 * r, 0.14 * r), pen.oval(x + 0.3 * r, y - 0.55 * r, 0.2 * r, 0.15 * r)), '#FBE6F0', 0.95)
    p.flagstones(460, 612, 150, 450, 0.30)
    p.shade(*FOOT, 130)
    p.sign(548, 220)
    return p.finish()


# ---- the book ------------------------------------------------------------------------------------------------------------

def book():
    """Open, bound in indigo cloth, with a red ribbon; its shadow on the table."""
    wide, tall = 1280, 700
    p = Painting(wide, tall, 21)
    x, y = p.x, p.y
    cover = p.mask(lambda pen: pen.pen.rounded_rectangle([30 * FINE, 30 * FINE, (wide - 30) * FINE, (tall - 34) * FINE], 12 * FINE, fill=255))
    weave = 0.5 + 0.5 * np.sin(x * 1.9) * np.sin(y * 1.9)
    p.colour = rgb('#2C4A6B') * (0.86 + 0.10 * weave + 0.14 * p.cloud + 0.10 * p.grain)[..., None]
    p.colour *= (1 - 0.30 * step(60, 0, np.abs(x - wide / 2)))[..., None]
    # the pages under the open ones
    middle = wide / 2
    for i in range(6, -1, -1):
        out = 3.2 * i
        pages = p.mask(lambda pen: [pen.polygon([(middle, 50 + 0.4 * out), (middle + s * 60, 44 + 0.4 * out), (middle + s * (570 + out), 46 + 0.4 * out), (middle + s * (572 + out), tall - 54 + 0.5 * out), (middle + s * 60, tall - 56 + 0.6 * out), (middle, tall - 48 + 0.6 * out)]) for s in (-1, 1)])
        tone = rgb('#D9C8A4') * (0.80 if i % 2 else 0.98) if i else rgb('#F4E9D0')
        p.colour = mix(p.colour, tone, gaussian_filter(pages, 0.5))
        if not i:
            top = pages
    # paper: clouds, grain, a few fibres; it bends down into the fold
    away = np.abs(x - middle)
    p.colour *= (1 - top * (0.030 * (1 + p.cloud) + 0.016 * p.grain))[..., None]
    fibres = p.mask(lambda pen: [pen.stroke([(fx, fy), (fx + 12 * np.cos(t), fy + 12 * np.sin(t)), (fx + 22 * np.cos(t + 0.3), fy + 22 * np.sin(t + 0.3))], 1.2, 0.7) for fx, fy, t in zip(p.dice.uniform(80, 1200, 46), p.dice.uniform(70, 620, 46), p.dice.uniform(0, 6, 46))])
    p.colour *= 1 - (top * fibres * 0.16)[..., None] * (1 - rgb('#8A6A44'))
    fold = 0.62 * np.exp(-away / 9) + 0.25 * np.exp(-away / 42)
    fold = fold * np.where(x > middle, 1.0, 0.72)
    p.colour *= 1 - (top * fold)[..., None] * (1 - rgb('#6B4E36'))
    p.colour = mix(p.colour, rgb('#FFFAEC'), top * 0.34 * np.exp(-((away - 104) / 66) ** 2))
    edge = np.minimum(np.minimum(572 - away, y - 46), tall - 54 - y)
    p.colour *= 1 - (top * 0.28 * step(34, 0, edge + 8 * p.cloud))[..., None] * (1 - rgb('#A87B45'))
    # red lines round each page
    def lines(pen):
        for s in (-1, 1):
            a, b = sorted((middle + s * 22, middle + s * 556))
            for inset, thick in ((0, 2), (6, 1)):
                pen.pen.rectangle([int((a + inset) * FINE), int((62 + inset) * FINE), int((b - inset) * FINE), int((tall - 70 - inset) * FINE)], outline=255, width=thick * FINE)
    p.wash(lines, '#C4503E', 0.62, rim=0, soft=0.3)
    shape = np.clip(cover, 0, 1)
    # a ribbon hangs out of the fold
    ribbon = p.mask(lambda pen: pen.polygon([(middle - 7, tall - 70), (middle + 7, tall - 70), (middle + 9, tall - 8), (middle + 1, tall - 16), (middle - 8, tall - 6)]))
    p.colour = mix(p.colour, rgb(RED) * (0.9 + 0.2 * np.cos((x - middle) / 4))[..., None], ribbon)
    shape = np.maximum(shape, ribbon)
    shadow = 0.62 * gaussian_filter(np.roll(cover, 10, 0), 11)
    a = shape + (1 - shape) * shadow
    colour = p.colour * (shape / np.maximum(a, 1e-3))[..., None]
    return np.dstack([np.clip(colour, 0, 1), a])


def peaks():
    """Where the teas come from: a ledge before mountains, by day. Wide and low."""
    p = Painting(600, 372, 29)
    a = 0.55 * step(210, 0, p.y) * (1 + 0.5 * p.cloud)
    p.colour *= 1 - np.clip(a, 0, 1)[..., None] * (1 - rgb('#A9C9C4'))
    p.light(446, 84, 120, '#FFE9B8', 0.8)
    p.lay(lambda pen: pen.oval(446, 84, 34, 34), '#E0674A', 0.85, 1.0)
    p.peaks(232, [(60, 190, 40), (150, 120, 44), (236, 150, 38), (330, 100, 46), (520, 160, 44), (590, 110, 40)], PALE, 0.85, 110, 63)
    p.mist(216, 30, 0.7)
    p.peaks(262, [(14, 150, 46), (110, 90, 44), (420, 80, 50), (566, 130, 44)], TEAL, 0.75, 80, 67)
    p.mist(264, 24, 0.9)
    p.pine(88, 282, 84); p.pine(120, 288, 60); p.pine(520, 284, 78)
    p.ground(284, MOSS, 0.42, 8)
    for x, y, w in ((40, 318, 34), (96, 326, 30), (150, 316, 26), (470, 318, 30), (526, 328, 34), (578, 318, 28)):
        p.bush(x, y, w)
    p.flagstones(288, 372, 200, 400, 0.36)
    p.shade(300, 322, 84)
    birds = np.asarray(Image.fromarray((paint_birds() * 255).astype(np.uint8)).resize((150, 75), Image.LANCZOS)) / 255
    p.colour[36:111, 270:420] = mix(p.colour[36:111, 270:420], rgb('#3D5A5E'), 0.8 * birds[..., 3])
    return p.finish(40)


def keep(won):
    """The morning after, or the rain after a lost night: the same hill."""
    p = Painting(576, 600, 33)
    if won:
        p.colour = mix(gradient([(0, '#8FB9B4'), (0.25, '#EBD2A0'), (0.5, '#F6DDB0'), (1, PAPER)], p.y / 600), rgb(PAPER), 0.25 + 0.2 * p.cloud)
        p.light(420, 150, 190, '#FFDF9A', 0.85)
        p.lay(lambda pen: pen.oval(420, 150, 50, 50), '#DD5236', 0.92, 1.0)
    else:
        p.colour = gradient([(0, '#6F7F92'), (0.4, '#98A5AE'), (0.75, '#C9CBC4'), (1, PAPER)], p.y / 600) * (1 + 0.10 * p.cloud)[..., None]
        p.mist(70, 60, 0.5, '#56647A')
    p.peaks(320, [(60, 200, 60), (190, 130, 56), (320, 90, 60), (540, 190, 60)], PALE if won else '#66788A', 0.85, 130, 73)
    p.mist(300, 40, 0.7, PAPER if won else '#B9BFC2')
    p.peaks(352, [(10, 130, 60), (120, 70, 50), (470, 70, 60), (576, 130, 50)], TEAL if won else '#3E5266', 0.75, 90, 79)
    p.mist(350, 26, 0.85, PAPER if won else '#C3C7C6')
    p.pine(70, 392, 120); p.pine(112, 398, 88); p.pine(520, 394, 120)
    p.house(300, 384, 232, lit=won)
    p.ground(384, MOSS if won else '#566C70', 0.42, 12)
    for y, size in ((414, 28), (452, 34)):
        for i in range(4):
            for side in (-1, 1):
                x = 288 + side * (120 + 0.5 * (y - 414) + i * size * 1.5)
                if 24 < x < 556:
                    p.bush(x, y + 5 * np.sin(x), size)
    p.flagstones(392, 592, 60, 516, 0.36)
    if won:
        birds = np.asarray(Image.fromarray((paint_birds() * 255).astype(np.uint8)).resize((190, 95), Image.LANCZOS)) / 255
        p.colour[60:155, 190:380] = mix(p.colour[60:155, 190:380], rgb('#3D5A5E'), 0.85 * birds[..., 3])
    else:
        p.colour *= mix(np.ones((600, 576, 3)), rgb('#9AA8C4'), 0.55 * step(560, 300, p.y))
        drops = lambda pen: [pen.stroke([(x, y), (x - 7, y + l)], 1.5, 0.7) for x, y, l in zip(p.dice.uniform(20, 580, 230), p.dice.uniform(0, 520, 230), p.dice.uniform(18, 46, 230))]
        p.lay(drops, '#F4F4EE', 0.55)
        p.wash(lambda pen: [pen.pen.ellipse([(x - 15) * FINE, (y - 4) * FINE, (x + 15) * FINE, (y + 4) * FINE], outline=255, width=FINE) for x, y in zip(p.dice.uniform(60, 520, 12), p.dice.uniform(470, 560, 12))], INK, 0.4)
    # painters leave a corner for the seal
    p.colour = mix(p.colour, rgb(PAPER), 0.96 * np.exp(-(np.hypot((p.x - 100) / 112, (p.y - 140) / 156)) ** 4))
    return p.finish(44)


def card(shot, number):
    """A map as the game shows it by night, and above it the mountains and the moon that its window cuts off."""
    seen = np.asarray(Image.open(shot).convert('RGB').resize((488, 366), Image.LANCZOS)) / 255
    wide, tall, top = 488, 488, 122
    p = Painting(wide, tall, 41)
    p.colour = gradient([(0, '#0E222C'), (0.12, '#163640'), (0.30, '#2E565E'), (1, '#2E565E')], p.y / tall)
    away = np.hypot(p.x - (372, 128, 262)[(number - 1) % 3], p.y - (62, 54, 50)[(number - 1) % 3])
    p.colour += (0.22 * np.exp(-(away / 62) ** 1.2))[..., None] * np.array([1.0, 0.98, 0.82])
    p.colour = mix(p.colour, mix(rgb('#D8CDA4'), rgb('#FCF3DA'), np.clip(0.6 + 0.8 * fbm(p.x / 16, p.y / 16, 70), 0, 1)), step(31, 29.6, away))
    for base, tops, ridge, foot in ((160, [(40, 96, 30), (118, 66, 26), (196, 110, 30), (276, 60, 30), (452, 84, 30)], '#2E565C', '#5F8B88'), (176, [(4, 70, 30), (84, 56, 26), (240, 60, 34), (330, 46, 30), (420, 50, 26), (486, 76, 26)], '#21454D', '#50807E')):
        x = (p.x + (0, 150, 318)[(number - 1) % 3]) % wide + 5 * fbm(p.x / 22, p.x * 0 + base, base)
        line = base - np.max([high * np.exp(-np.abs((x - at) / w) ** 1.7) for at, high, w in tops], 0) + 2.4 * fbm(p.x / 6, p.x * 0, base + 3, 3)
        depth = p.y - line
        streak = gaussian_filter(step(0.10, 0, np.abs(fbm(p.x / 9, depth / 60, base + 9, 3))), (2, 0.7)) * step(2, 12, depth)
        tone = mix(mix(rgb(ridge), rgb(foot), step(0, 84, depth)), rgb('#A5C4BA'), 0.20 * streak)
        p.colour = mix(p.colour, tone, step(-0.7, 0.7, depth))
    field = np.zeros_like(p.colour)
    field[top:] = seen
    p.colour = mix(p.colour, field, step(top + 12, top + 46, p.y + 6 * fbm(p.x / 50, p.y / 20, 8)))
    edge = np.minimum(np.minimum(p.x, wide - p.x), np.minimum(p.y, tall - p.y))
    p.colour *= (0.72 + 0.28 * step(0, 60, edge))[..., None]
    return np.dstack([np.clip(p.colour, 0, 1), step(3, 7, edge + 2.2 * fbm(p.x / 12, p.y / 12, 90, 3))])


def teacup():
    """From straight above, for the table beside the book."""
    p = Painting(256, 256, 51, '#3A2418')
    away, x, y = np.hypot(p.x - 124, p.y - 122), p.x - 124, p.y - 122
    shape = step(103, 101.5, away)
    light = np.clip(0.5 - 0.5 * (x + y) / 150, 0, 1)
    tone = mix(rgb('#4E8F86'), rgb('#8CC4B4'), light) * (1 + 0.05 * p.grain)[..., None]                 # saucer
    tone = mix(tone, rgb('#2F6A64'), 0.8 * step(2.6, 1.0, np.abs(away - 92)))
    tone *= (1 - 0.45 * step(96, 62, np.hypot(x - 9, y - 11)) * step(60, 66, away))[..., None]           # the cup's shadow
    cup = step(67, 65.5, away)
    tone = mix(tone, mix(rgb('#CFC7BA'), rgb('#FFF9EC'), light), cup)
    tone = mix(tone, mix(rgb('#F6EFE0'), rgb('#A99C8C'), light), step(60, 58.5, away))                   # its inner wall
    tea = step(51, 49.5, np.hypot(x - 1.5, y - 2))
    tone = mix(tone, mix(rgb('#E39A3A'), rgb('#A4561E'), step(0, 52, away) * 0.9), tea)
    tone = mix(tone, rgb('#FFE2A6'), 0.85 * step(3.6, 1.6, np.abs(np.hypot(x, y) - 39)) * step(0.9, 0.99, -(x + 0.8 * y) / (1.28 * away + 1e-6)))
    for rim, thick in ((102, 1.8), (66, 1.6)):
        tone = mix(tone, rgb('#2A1B22'), 0.9 * step(thick + 0.8, thick - 0.4, np.abs(away - rim)))
    shadow = 0.55 * gaussian_filter(np.roll(shape, (9, 7), (0, 1)), 7)
    a = shape + (1 - shape) * shadow
    return np.dstack([np.clip(tone * (shape / np.maximum(a, 1e-3))[..., None], 0, 1), a])


# Each with its number of colours. A map needs the game's own picture of it, shot_<number>.png, beside this program.
PICTURES = {f'place_{place.__name__}': (place, 96) for place in (yard, fire, bamboo, pond, gate, tree, peaks)} | {
    'keep_won': (lambda: keep(True), 128), 'keep_lost': (lambda: keep(False), 128), 'book': (book, 200), 'teacup': (teacup, 96)}

if __name__ == '__main__':
    folder, only = (sys.argv[1] if len(sys.argv) > 1 else '.'), sys.argv[2:]
    os.makedirs(folder, exist_ok=True)
    for shot in glob.glob(f'{HERE}/shot_*.png'):
        number = int(shot[len(HERE) + 6:-4])
        PICTURES[f'map_{number}'] = (lambda shot=shot, number=number: card(shot, number), 256)
    for name in only or PICTURES:
        paint, colours = PICTURES[name]
        save(paint(), name, folder, colours)
