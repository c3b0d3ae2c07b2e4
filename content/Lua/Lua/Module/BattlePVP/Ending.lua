-- How a tea contest ends: the last one falls slowly, the winners jump for joy, a leaf from each of them flies to the clock,
-- and the sheet comes down.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local pvp = U.GetPVP()
local Faints = 1361
local Mine, Theirs = 0, 1
local Leaf, BetweenLeaves = 'Battle/Pendant/wonLeaf.tmpl', 0.12

-- Seconds of the battle after the last fall. The eye is back in its place before the leaves fly.
local Joy, BetweenJumps, Leaves, Sheet = 0.5, 0.1, 1.3, 2.9
local Skipping = 0.1        -- seconds until all that is left has been played
local Upbeat = 0.9          -- seconds of music before the sheet

local screen = require 'Module/BattlePVP/Helpers'

function screen:BeginEnding() self.isDown, self.lastFallen, self.isEnding, self.areLeavesFlying = {}, nil, false, nil end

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
  if self.isEnding or self.hasHelpers or not self.lastFallen or mine > 0 and theirs > 0 or pvp:IsAnyHalfPausing() then return end
  if not pvp:IsBeaten(mine > 0 and Theirs or Mine) then return end
  self.isEnding = true
  self:ShowEnding(mine > 0)
end

function screen:ShowEnding(won)
  local fight, began = self.fight, pvp:GetNow()
  local function isOn() return self.fight == fight and not self.isOver and not self.hasSkipped end

  -- By the clock of the battle, which a pause holds and speed hurries.
  local function after(seconds, work)
    Run(function()
      while isOn() and pvp:GetNow() - began < seconds * 30 do Wait(0) end
      if isOn() then work() end
    end)
  end

  pvp:ShowLastFall(self.lastFallen)
  for i, id in ipairs(standing(won and Mine or Theirs)) do
    after(Joy + BetweenJumps * (i - 1), function() pvp:Cheer(id) end)
  end
  if won then after(Leaves, function() self:BringLeaves() end) end
  after(Sheet - Upbeat * self.speed, function() EndMusic(won) end)
  after(Sheet - Skipping, function() pvp:Skip() end)
end

function screen:BringLeaves()
  if self.areLeavesFlying ~= nil then return end
  local fight, clock = self.fight, self.loader:GetGO(Kind.txt_, self.txt_time_hash)
  local winners = standing(Mine)
  local flying = #winners
  self.areLeavesFlying = flying > 0
  Run(function()
    for _, id in ipairs(winners) do
      local from = pvp:GetPlace(id)
      if self.fight ~= fight then return end
      FlyLeaves(self.loader, { from.x, 3, from.z }, clock, 1, function()
        flying = flying - 1
        if flying == 0 and self.fight == fight then self.areLeavesFlying = false end
      end, Leaf)
      Wait(BetweenLeaves)
    end
  end)
end

function Duel.OnEnd(won)
  if not screen.hasBegun then return end            -- a contest without this screen
  screen.isOver, screen.result = true, GetVerdict(won, screen.isAuto)
  if Duel.record and not Duel.isWatching then Contests.KeepLast(Duel.record) end
  if screen.hasSkipped then screen:ShowEnd() end
  for _, id in ipairs(standing(won and Mine or Theirs)) do pvp:Cheer(id) end
  local fight = screen.fight
  Run(function()
    Wait(0)                 -- until everybody has been told
    if screen.fight ~= fight then return end
    if won and not screen.hasSkipped then screen:BringLeaves() end
    while screen.fight == fight and screen.areLeavesFlying and not screen.hasSkipped do Wait(0) end
    if screen.fight == fight then U.OpenFacade('Result', false) end
  end)
end

-- The clock and the heads, as they were not shown while everything was skipped.
function screen:ShowEnd()
  self.seconds = nil
  self:ShowTime(math.ceil(Duel.SecondsLeft()))
  for _, head in ipairs(self.heads) do
    head.state, head.deadline = nil, nil
    head:Show(pvp:GetEnergyForAtkSide())
  end
end

return screen
