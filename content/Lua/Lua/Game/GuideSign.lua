-- What the guide shows: light around a hole in the dark, a hand, an arrow, and a bubble beside them.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Speaks = 1218
local Rim, Gap, Margin = 8, 24, 24      -- of light around the hole; between hole and bubble; at the screen's edge
local Padding, Least, Tag = 20, 72, 60  -- of the bubble: around its lines, at least, and for the tag below
local Width, Top, Bottom = 100, 100, 60 -- of one who helps: above his stand, and with the tag below it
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
  if isNew then U.GetAudioMgr():PlayAudio(Speaks) end
end

-- The bubble stands beside the hole or whatever else from left to right must be seen, or so far above that: where there is
-- more room, unless a helper would be hidden there.
function Sign:Place(left, right, above)
  local at, size, screen = guide.PosRectTouch, guide.SizeRectTouch, U.GetScreenSize()
  left, right = math.min(left or at.x, at.x - size.x / 2), math.max(right or at.x, at.x + size.x / 2)
  U.SetRectSize(self.hole, size.x + 2 * Rim, size.y + 2 * Rim)
  U.SetRectLocalPos(self.hole, at.x, at.y, 0)
  local x, other = left - Gap - self.width / 2, right + Gap + self.width / 2
  if left + right <= 0 then x, other = other, x end
  local low, high = Margin + Tag + self.height / 2 - screen.y / 2, screen.y / 2 - Margin - self.height / 2
  local y = math.max(low, math.min(high, at.y + (above or 0)))
  local fits = math.abs(other) + self.width / 2 + Margin <= screen.x / 2
  if fits and self:Hides(x, y) and not self:Hides(other, y) then x = other end
  U.SetRectLocalPos(self.hint, x, y, 0)
end

-- Whether the bubble would lie over one of those who help.
function Sign:Hides(x, y)
  for _, helper in ipairs(self.getHelpers and self.getHelpers() or {}) do
    local isNear = math.abs(helper.x - x) < (self.width + Width) / 2
    if isNear and helper.y + Top > y - self.height / 2 and helper.y - Bottom < y + self.height / 2 then return true end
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
