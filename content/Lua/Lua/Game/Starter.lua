-- Takes the game over when everything is loaded.

local U = Brenk.UtilLua
local MenuMusic = 1001

Starter = {}

-- kind: 0 the game, 3 and 4 the editors of its battles.
function Starter.Init(kind)
  U.SetFps(60)
  U.LoadShader()
  U.GetQuality():SetQualityLevel(U.GetQuality():GetQualityLevel())    -- fits everything else to it
  U.AddLuaTime(StepRoutines)
  GameSettings.IsReleaseViewImmediately = true
  print('The tea house is open.')
  SetMuted(IsMuted())
  PlayMusic(MenuMusic)
  if U.GetCache():GetInt('tour') == 1 then Tour.Start() else U.OpenFacade('Main', false) end
end

function Starter.Pause(paused) end
function Starter.Quit() end
function Starter.CSToLua(type, text) end
