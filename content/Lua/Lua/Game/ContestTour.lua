-- The part of the tour that holds tea contests.

local U = Brenk.UtilLua
local pvp = U.GetPVP()
local Click, Happens = Tour.Click, Tour.Happens
local Patience = 200            -- seconds that a whole contest may take
local Tries = 3                 -- somebody else's trick may take the guide's sign away just now

local function screen() return Screens.BattlePVP end

local function begins()
  return Tour.Comes('BattlePVP') and Happens(function() return screen().hasBegun end, 20)
end

local function toResult() return Happens(function() return screen().result and Screens.Result and Screens.Result.isAwake end, Patience) end

-- Everything that the result's table says, as one text.
local function readTable()
  local cells = {}
  for _, row in ipairs(screen().result.rows) do
    for _, cell in ipairs { row.spirit.id, row.dealt, row.taken, row.healed } do cells[#cells + 1] = cell end
  end
  return table.concat(cells, ' ')
end

local function add(name, check) Tour.rows[#Tour.rows + 1] = { name, check } end

add('Line-up', function()
  Contests.KeepTray(Trays[0].spirits)
  U.OpenFacade('Lineup', false)
  if not Tour.Comes('Lineup') then return false end
  local lineup = Screens.Lineup
  local first, second = unpack(Trays[0].spirits)
  for _, id in ipairs { first, second, second, first } do Click(lineup.slips[id], 'btn_spirit') end
  local hasChanged = lineup.tray[1] == second and lineup.tray[2] == first
  Click(lineup, 'btn_foe2')
  Click(lineup, 'btn_fight')
  if not hasChanged or not begins() or Duel.record.foe ~= 2 then return false end
  screen():SetSpeed(1)
  screen():SetAuto(false)
  return Happens(function() return pvp:GetHpPercent(0, 1) < 1 or pvp:GetHpPercent(1, 1) < 1 end, 10)
end)

-- The first of the player's own who can cast.
local function findCaster()
  local caster
  Happens(function()
    for number, head in ipairs(screen().heads) do
      if head.state == 'ready' then caster = number return true end
    end
  end, 30)
  return caster
end

add('PVP', function()
  local caster = findCaster()
  if not caster then return false end
  local head, energy = screen().heads[caster], pvp:GetEnergyForAtkSide()
  Click(screen(), 'btn_hero' .. caster)
  if not Happens(function() return head.state ~= 'ready' end, 10) then return false end
  local hasPaid = pvp:GetEnergyForAtkSide() <= energy - head.cost + 1
  Click(screen(), 'btn_pause')
  local before = Duel.SecondsLeft()
  Wait(1)
  local isStill = Duel.SecondsLeft() == before
  Click(screen(), 'btn_pause')
  Click(screen(), 'btn_speed')
  Wait(5)
  Click(screen(), 'btn_skip')
  return hasPaid and isStill and toResult()
end)

add('Replay', function()
  local before, won = readTable(), screen().result.won
  Click(Screens.Result, 'btn_replay')
  if not begins() or not Duel.isWatching then return false end
  Wait(5)
  Click(screen(), 'btn_skip')
  return toResult() and screen().result.won == won and readTable() == before
end)

add('Examples', function()
  Screens.Result:Leave('BattlePVP', 'examples')
  if not Happens(function() return not screen().result end, 10) or not begins() then return false end
  screen():SetSpeed(2)
  if not toResult() then return false end
  Click(Screens.Result, 'btn_close')
  return Tour.Comes('Lineup')
end)

local function goBack()
  Click(screen(), 'btn_pause')
  Click(screen(), 'btn_home')
  return Tour.Comes('Lineup')
end

local function isTaught()
  U.GetCache():RemoveKey('guide')
  Duel.hasCast = nil
  Click(Screens.Lineup, 'btn_close')
  if not Tour.Comes('Main') then return false end
  Go('Lineup')
  if not Tour.Comes('Lineup') or not Tour.Obey('guideFight') or not begins() then return false end
  screen():SetAuto(false)
  for _ = 1, Tries do
    if not Duel.hasCast and not Tour.Obey('guideCast') then return false end
  end
  return Duel.hasCast and Tour.Says(nil) and goBack()
end

-- Does what the guide says. The next time it says nothing.
add('First contest', function()
  Tour.isGuided = true
  local isQuiet = isTaught() and not Guide.Says()
  if isQuiet then
    Click(Screens.Lineup, 'btn_fight')
    isQuiet = begins() and findCaster() ~= nil
    Wait(0.5)
    isQuiet = isQuiet and not Guide.Says() and goBack()
  end
  Tour.isGuided = false
  return isQuiet
end)
