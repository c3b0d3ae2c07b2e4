-- What the guide shows: light around a hole in the dark, a hand, an arrow, and a bubble beside them.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Speaks = 1218
local Rim, Gap, Margin = 12, 24, 24     -- of light around the hole; between hole and bubble; at the screen's edge
local Padding, Least, Tag = 20, 72, 60  -- of the bubble: around its lines, at least, and for the tag below
local Width, Top, Bottom = 100, 100, 60 -- of a helper: above his stand, and with the tag below it
local HandHeight, Inside = 72, 6        -- of the hand, and how far its fingertip reaches into the hole
local guide = U.GetGuideMgr()

local Sign = {}
Sign.__index = Sign

function Sign:BuildUI()
  Bind(self, 'img_dark rect_hole img_arrow rect_hand rect_hint img_speaker txt_hint btn_skip txt_skip')
  self.loader:SetImg(self.img_speaker_hash, 'head_1001')
  self.loader:BindBtn(self.btn_skip_hash, function() Guide.Skip() end)
  local function get(name) return self.loader:GetGO(Kind[name:match('^%a+_')], self[name .. '_hash']) end
  self.dark, self.hole, self.arrow, self.hand, self.hint = get('img_dark'), get('rect_hole'), get('img_arrow'), get('rect_hand'), get('rect_hint')
end

function Sign:Say(text, isNew)
  local loader = self.loader
  loader:SetTxt(self.txt_hint_hash, Say(text))
  loader:SetTxt(self.txt_skip_hash, Say('guideSkip'))
  self.width = loader:GetWidth(Kind.rect_, self.rect_hint_hash)
  self.height = math.max(Least, loader:GetTextPreferredHeight(self.txt_hint_hash) + Padding)
  U.SetRectSize(self.hint, self.width, self.height)
  self.side = nil
  if isNew then U.GetAudioMgr():PlayAudio(Speaks) end
end

-- The bubble stands beside the hole or whatever else from left to right must be seen, or so far above that: where there is
-- more room, unless it would hide a helper or guest there.
function Sign:Place(left, right, above, guest)
  local at, size, screen = guide.PosRectTouch, guide.SizeRectTouch, U.GetScreenSize()
  left, right = math.min(left or at.x, at.x - size.x / 2), math.max(right or at.x, at.x + size.x / 2)
  U.SetRectSize(self.hole, size.x + 2 * Rim, size.y + 2 * Rim)
  U.SetRectLocalPos(self.hole, at.x, at.y, 0)
  local low, high = Margin + Tag + self.height / 2 - screen.y / 2, screen.y / 2 - Margin - self.height / 2
  local y = math.max(low, math.min(high, at.y + (above or 0)))
  local sides = { left - Gap - self.width / 2, right + Gap + self.width / 2 }
  local function fits(side) return math.abs(sides[side]) + self.width / 2 + Margin <= screen.x / 2 end
  local function hides(side) return self:Hides(sides[side], y, guest) end

  local side = left + right > 0 and 1 or 2
  if self.side and fits(self.side) then side = self.side end
  local other = 3 - side
  if hides(side) and fits(other) and not hides(other) then
    self.side = other                           -- and there it stays, whoever walks on
    side = other
  end
  U.SetRectLocalPos(self.hint, sides[side], y, 0)
end

-- Whether the bubble would lie over one of those who help, or over this guest.
function Sign:Hides(x, y, guest)
  local seen = self.getHelpers and self.getHelpers() or {}
  seen[#seen + 1] = guest
  for _, one in ipairs(seen) do
    local isNear = math.abs(one.x - x) < (self.width + Width) / 2
    if isNear and one.y + Top > y - self.height / 2 and one.y - Bottom < y + self.height / 2 then return true end
  end
end

-- The fingertip touches the hole from below, or from above where the screen ends: what it points at is seen whole.
function Sign:Touch()
  local at, size = guide.PosRectTouch, guide.SizeRectTouch
  local hasRoom = at.y - size.y / 2 - HandHeight > -U.GetScreenSize().y / 2
  local side = hasRoom and 1 or -1
  U.SetLocalPos(self.hand, side * size.x / 4, side * (Inside - size.y / 2), 0)
  U.SetLocalEulerAngles(self.hand, 0, 0, hasRoom and 0 or 180)
end

-- Points at a widget. left, right: what else must not be covered.
function Sign:PointAt(view, widget, left, right)
  local go = view.loader:GetGO(Kind.btn_, view[widget .. '_hash'])
  return self:Find(guide:_doSearching(U.GetGOFullPath(go), 0, '', ''), left, right)
end

-- The same for a widget of a screen.
function Sign:PointAtButton(screen, button, above) return self:Find(guide:_doSearching('', 1, screen, button), nil, nil, above) end

function Sign:Find(isThere, left, right, above)
  if not isThere then return false end
  guide:_doUITarget()
  guide:_doUINormal(0, 0, true)
  self:Place(left, right, above)
  self:Touch()
  return true
end

-- The arrow reaches to a place of the battle, and the hand is moved there.
function Sign:PointTo(place)
  U.SetLocalEulerAngles(self.hand, 0, 0, 0)
  self.mark = self.mark or Motor.SceneObject('guideMark', self.hole)
  U.SetPos(self.mark, place.x, place.y, place.z)
  guide:SyncArrow(self.arrow.Rect, self.mark)
end

return Sign
