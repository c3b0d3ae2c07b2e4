-- What is filmed: a map, when in its night, who stands there (stand, kind, level), how strong the guests are, and the camera:
-- x and z of what it looks at, and half the height that it sees. It stands still, or the film would be twice as large.

local U = Brenk.UtilLua
local Shots = {
  yard = { map = 1, at = 110, frames = 80, strength = 1.7, camera = { -4.8, 1.4, 5.4 },
    towers = { { 1, 1001, 2 }, { 2, 1003, 1 }, { 3, 1002, 1 }, { 4, 1003, 2 }, { 5, 1002, 2 }, { 6, 1001, 2 }, { 8, 1001, 1 } } },
  terraces = { map = 2, at = 169, frames = 80, strength = 2, camera = { -6, 0.5, 6.4 },
    towers = { { 1, 1001, 1 }, { 2, 1002, 1 }, { 3, 1004, 2 }, { 4, 1003, 2 }, { 5, 1001, 3 }, { 6, 1002, 2 }, { 7, 1004, 2 }, { 8, 1003, 3 }, { 9, 1001, 2 } } },
  tree = { map = 3, at = 157, frames = 80, strength = 2, camera = { -2.2, 0.3, 6.2 },
    towers = { { 1, 1001, 2 }, { 2, 1002, 1 }, { 3, 1004, 2 }, { 4, 1003, 3 }, { 5, 1005, 2 }, { 6, 1001, 3 }, { 7, 1004, 2 }, { 8, 1002, 3 } } },
}

-- All as it is played, in English: its 9th picture is that of the README.
Shots.picture = setmetatable({ camera = false }, { __index = Shots.tree })

-- In the yard all kinds come mixed.
Maps[1].waves[5].groups = {}
for i, kind in ipairs { 2001, 2002, 2003, 2001 } do
  Maps[1].waves[5].groups[i] = { line = 1, enemy = kind, count = 6, gap = 4, delay = i }
end

local shot, screen
Film = {}

function Film.Begin(name)
  shot = Shots[name]
  Maps[shot.map].hpFactor = shot.strength
  SetLanguage('en')
  U.OpenFacade('BattlePVE', false, shot.map)
end

local function setUp()
  screen = Screens.BattlePVE
  Guide.End('night')
  for _, tower in ipairs(shot.towers) do
    local stand, kind, level = unpack(tower)
    if Battle.towers[stand] then Battle.Sell(stand) end
    Battle.Place(kind, stand, level)
    Battle.towers[stand].entity.NeedShowTotalDamage = not shot.camera       -- it has a word in it
  end
  U.GetBattleProxy().IsShowKillBubble = not shot.camera
  screen:SetAuto(false)
  screen:SetSpeed(3)
end

-- The time until then passes quickly, and the tricks are saved up for the first picture.
function Film.IsReady()
  if not Screens or not Screens.BattlePVE or not Screens.BattlePVE.hasBegun then return false end
  if not screen then setUp() end
  if Battle.Seconds() < shot.at then return false end
  screen:SetSpeed(1)
  screen:SetAuto(true)
  return true
end

function Film.Frames() return shot.frames end

-- True when it has one of its own: then the screen with its words has to go.
function Film.TakeCamera()
  if not shot.camera then return false end
  local x, z, half = unpack(shot.camera)
  U.GetMainCam():SetCameraParams(x, 20, z - 14, 55, 0, 0, 1, 0, -30, 30, 30, -30, half, half)
  return true
end
