-- What the Pot says in the first nights, until a map has been won. She keeps quiet while the guide shows something.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Speaks = 1218
local ReadingSeconds = 8        -- the player's own: a night at three times the speed leaves him as many
local Sides, Widest = 28, 900   -- of the bubble around its lines
local Padding, Least = 20, 44

local screen = require 'Module/BattlePVE/Stands'

-- By map. Each is said one wave before the one it is about, so that there is time to save for the answer, and only to those
-- who have not done yet what it says.
local Hints = {
  { { wave = 3, key = 'hintArmour', isFollowed = function() return Battle.HasHelper(1003) end } },
  { { wave = 1, key = 'hintLid' }, { wave = 4, key = 'hintMoth' } },
  { { wave = 1, key = 'hintLamp' }, { wave = 3, key = 'hintBoth' }, { wave = 9, key = 'hintKing' } },
}

-- A map that was made shorter has nothing to say about waves that never come.
local function isDue(hint, waves)
  return waves[hint.wave] ~= nil and Battle.Seconds() > (hint.wave == 1 and 1 or waves[hint.wave - 1].at)
end

-- "Next" is no longer true once they are here. What is said before the first wave is about friends.
local function isLate(hint) return hint.wave > 1 and Battle.Wave() >= hint.wave end

function screen:BeginHints()
  self.saidHints, self.hint, self.hintTime = {}, nil, U.GetTime()
  self.hasHints = Progress.Best(self.map.id) == 0
end

-- The bubble fits itself around what is said. Below the lanes there is room for one line, so it is long rather than high.
function screen:WriteLine(speaker, line)
  local loader = self.loader
  loader:SetVisible(Kind.rect_, self.rect_hint_hash, true)      -- only what is there can be measured
  loader:SetImg(self.img_speaker_hash, speaker)
  loader:SetTxt(self.txt_hint_hash, line)
  local width = math.min(Widest, loader:GetPreferredWidth(Kind.txt_, self.txt_hint_hash) + Sides)
  loader:SetWidth(Kind.rect_, self.rect_hint_hash, width)
  loader:SetSize(Kind.rect_, self.rect_hint_hash, width, math.max(Least, loader:GetTextPreferredHeight(self.txt_hint_hash) + Padding))
end

function screen:Speak(hint)
  self.saidHints[hint], self.hint, self.hintLeft = true, hint, ReadingSeconds
  U.GetAudioMgr():PlayAudio(Speaks)
end

function screen:NextHint()
  if not self.hasHints then return end
  for _, hint in ipairs(Hints[self.map.id] or {}) do
    if not self.saidHints[hint] and isDue(hint, self.map.waves) and not isLate(hint) and not (hint.isFollowed and hint.isFollowed()) then return hint end
  end
end

-- Once a frame. What the player cannot see while he is busy comes back when he is not.
function screen:GiveHints()
  local now, isBusy = U.GetTime(), self.openStand ~= nil or self.isAiming or Guide.Says() ~= nil
  if self.hint and not isBusy and not self.isPaused then self.hintLeft = self.hintLeft - (now - self.hintTime) end
  self.hintTime = now
  if self.hint and (self.hintLeft <= 0 or isLate(self.hint) or self.hint.isFollowed and self.hint.isFollowed()) then self.hint = nil end
  if not self.hint and not isBusy then
    local hint = self:NextHint()
    if hint then self:Speak(hint) end
  end
  self:ShowHint(not isBusy and self.hint or nil)
end

function screen:ShowHint(hint)
  if hint == self.shownHint then return end
  self.shownHint = hint
  if hint then self:WriteLine('head_1001', Say(hint.key)) else self.loader:SetVisible(Kind.rect_, self.rect_hint_hash, false) end
end
