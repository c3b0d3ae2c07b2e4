-- How a tea contest ends: the last one falls slowly, or the time is up; the winners jump for joy, leaves fly to the clock from
-- each of them, and the sheet comes down. The last of all rivals has a word to say before.

local U, Kind, Objects = Brenk.UtilLua, Brenk.eUIWidgetName, Brenk.UtilGameObject
local pvp = U.GetPVP()
local Faints, Drum, Speaks = 1361, 1233, 1218
local Mine, Theirs = 0, 1
local Leaf = 'Battle/Pendant/wonLeaf.tmpl'

-- Seconds of the battle after the last fall, which a pause holds and speed hurries. The eye is back in its place before the
-- leaves fly; after his words they come later.
local Joy, BetweenJumps, Words, Leaves, LateLeaves, Lost = 0.5, 0.1, 0.9, 1.3, 1.9, 2
local Speaking = 2.4
local Pot, Aside, Below = { 26, 2, 12.8 }, -165, -68     -- his golden one, and from there to the bubble, which keeps clear of the buttons

-- From the leaves on nothing holds or hurries.
local BetweenLeaves = 0.12
local Upbeat = 0.8                      -- of music, while the last leaf flies: the seal falls on its last chord
local Silence, Gloating = 0.6, 2        -- after the time is up: until the winners jump, and until the sheet

local screen = require 'Module/BattlePVP/Helpers'

function screen:BeginEnding()
  self.isDown, self.lastFallen = {}, nil
  self.isDecided, self.isEnding, self.isClosing, self.isSheetDue = false, false, false, false
end

local function standing(side)
  local ids = {}
  for id, fighter in pairs(Duel.fighters) do
    if fighter.side == side and pvp:GetHpPercent(side, fighter.station) > 0 then ids[#ids + 1] = id end
  end
  return ids
end

-- Whoever falls is heard at once, long before he is carried off.
function screen:ShowFallen()
  local mine, theirs = 0, 0
  for id, fighter in pairs(Duel.fighters) do
    local isDown = pvp:GetHpPercent(fighter.side, fighter.station) <= 0
    if isDown and self.isDown[id] == false then
      self.lastFallen = id
      U.GetAudioMgr():PlayAudio(Faints)
    end
    self.isDown[id] = isDown
    if not isDown then
      if fighter.side == Mine then mine = mine + 1 else theirs = theirs + 1 end
    end
  end

  -- Some rise again as they fall, and in the examples' fight others call them back.
  local isTimeUp = Duel.SecondsLeft() <= 0
  local isBeaten = self.lastFallen ~= nil and (mine == 0 or theirs == 0) and pvp:IsBeaten(mine > 0 and Theirs or Mine)
  self.isDecided = isTimeUp or isBeaten
  if not self.isDecided or self.isEnding or self.isPaused or pvp:IsAnyHalfPausing() then return end
  if isTimeUp then self:ShowTimeUp(theirs == 0) elseif not self.hasHelpers then self:ShowLastFall(mine > 0) end
end

function screen:ShowLastFall(won)
  local fight, began = self.fight, pvp:GetNow()
  local winners, isLast = standing(won and Mine or Theirs), won and Duel.record.foe == #Trays
  self.isEnding = true

  -- Whatever the battle has no time left for comes at once. False: nobody waits for it any more.
  local function reach(seconds)
    while self.fight == fight and not self.isOver and pvp:GetNow() - began < seconds * 30 do Wait(0) end
    return self.fight == fight and not self.hasSkipped
  end

  pvp:ShowLastFall(self.lastFallen)
  Run(function()
    for place, id in ipairs(winners) do
      if not reach(Joy + BetweenJumps * (place - 1)) then return end
      pvp:Cheer(id)
    end
    if isLast and reach(Words) then self:Yield() end
    if reach(not won and Lost or isLast and LateLeaves or Leaves) then self:Close(won, isLast and 5 or 1) end
  end)
end

-- He speaks from beside his teapot.
function screen:Yield()
  local pot = Motor.SceneObject('pot')
  U.SetPos(pot, unpack(Pot))
  U.GenBubbleWithGO(Say('lastYields'), Speaking / self.speed, 'cup_full', -1, Aside, Below, 24, 0, 140, pot, false)
  U.GetAudioMgr():PlayAudio(Speaks)
  self.pot = pot
end

-- The sheet must not come down over his words.
function screen:Hush()
  if self.pot then Objects.DestroySelf(self.pot) end
  self.pot = nil
end

function screen:ShowTimeUp(won)
  local fight = self.fight
  self.isEnding, self.isClosing = true, true
  while pvp:GetBattleSpeed() > 1 do pvp:DelSpeed() end      -- or it would end while they jump
  U.GetAudioMgr():PlayAudio(Drum)
  Run(function()
    Wait(Silence)
    if self.fight ~= fight then return end
    EndMusic(won)
    for _, id in ipairs(standing(won and Mine or Theirs)) do
      pvp:Cheer(id)
      Wait(BetweenJumps)
    end
    Wait(Gloating)
    if self.fight == fight then self.isSheetDue = true end
  end)
end

-- The leaves, the music, and then the sheet.
function screen:Close(won, leaves)
  local fight = self.fight
  self.isClosing = true
  if won then self:BringLeaves(leaves) end
  if self.fight ~= fight or self.hasSkipped then return end
  EndMusic(won)
  pvp:Skip()                -- to its end, where nothing happens any more
  Wait(Upbeat)
  if self.fight == fight then self.isSheetDue = true end
end

-- So many from each of the winners.
function screen:BringLeaves(count)
  local fight, clock = self.fight, self.loader:GetGO(Kind.txt_, self.txt_time_hash)
  for _, id in ipairs(standing(Mine)) do
    local from = pvp:GetPlace(id)
    FlyLeaves(self.loader, { from.x, 3, from.z }, clock, count, function() end, Leaf)
    Wait(BetweenLeaves)
    if self.fight ~= fight then return end
  end
end

function Duel.OnEnd(won)
  if not screen.hasBegun then return end            -- a contest without this screen
  screen.isOver, screen.isDecided, screen.result = true, true, GetVerdict(won, screen.isAuto)
  if Duel.record and not Duel.isWatching then Contests.KeepLast(Duel.record) end
  if screen.hasSkipped then screen:ShowEnd() end
  if screen.hasSkipped or not screen.isEnding then
    for _, id in ipairs(standing(won and Mine or Theirs)) do pvp:Cheer(id) end
  end
  local fight = screen.fight
  Run(function()
    Wait(0)                 -- until everybody has been told
    if screen.fight ~= fight then return end
    if not screen.isEnding and not screen.hasSkipped then screen:Close(won, 1) end
    while screen.fight == fight and not screen.isSheetDue and not screen.hasSkipped do Wait(0) end
    if screen.fight ~= fight then return end
    screen:Hush()
    U.OpenFacade('Result', false)
  end)
end

-- The clock and the heads, as they were not shown while everything was skipped.
function screen:ShowEnd()
  self:ShowTime(math.ceil(Duel.SecondsLeft()))
  for _, head in ipairs(self.heads) do
    head.deadline = nil
    head:Show(pvp:GetEnergyForAtkSide(), true)
  end
end

return screen
