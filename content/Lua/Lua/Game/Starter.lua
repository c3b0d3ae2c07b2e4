-- Takes the game over when everything is loaded.

local U = Brenk.UtilLua
local MenuMusic = 1001

Starter = {}

-- kind: 0 the game, 3 and 4 the editors of its battles.
function Starter.Init(kind)
  math.randomseed(tonumber(U.GetCurTime()))         -- or each start would bring the same contests
  U.SetFps(60)
  U.LoadShader()
  U.GetQuality():SetQualityLevel(U.GetQuality():GetQualityLevel())    -- fits everything else to it
  U.AddLuaTime(StepRoutines)
  GameSettings.IsReleaseViewImmediately = true
  print('The tea house is open.')
  SetMuted(IsMuted())
  PlayMusic(MenuMusic)
  if U.GetCache():GetInt('tour') == 1 then return Tour.Start() end
  U.OpenFacade(U.GetCache():GetInt('examples') == 1 and 'Examples' or 'Main', false)
end

-- Whoever turns to another window finds his battle where he left it, and holds nobody on the tray any more. A battle that
-- begins meanwhile asks isAway.
local function rest()
  for _, name in ipairs { 'BattlePVE', 'BattlePVP', 'Lineup' } do
    if Screens[name] then Screens[name]:Rest() end
  end
end

-- A window that is seen again may still lie behind another one.
local isHidden, isBehind = false, false

local function look()
  Starter.isAway = isHidden or isBehind
  if Starter.isAway then rest() end
end

function Starter.Pause(isPaused)
  isHidden = isPaused
  look()
end

function Starter.Focus(hasFocus)
  isBehind = not hasFocus
  look()
end

-- The player wants to go back. True: there is nothing behind this, he wants to leave the game.
Starter.Back = StepBack

function Starter.Quit() end

-- The game itself wants a module to open or to close.
local Open, Close = 1, 2
function Starter.CSToLua(type, text)
  if type == Open then
    U.OpenFacade(text, false)
  elseif type == Close and Shown() == text then
    U.OpenFacade('Main', false)         -- takes its place: behind a full screen there is nothing
  elseif type == Close then
    U.CloseFacade(text)
  end
end
