-- Takes the game over when everything is loaded.

local U = Brenk.UtilLua

Starter = {}

-- kind: 0 the game, 3 and 4 the editors of its battles.
function Starter.Init(kind)
  U.SetFps(60)
  U.AddLuaTime(StepRoutines)
  print('The tea house is open.')
  ShowYard()
end

function Starter.Pause(paused) end
function Starter.Quit() end
function Starter.CSToLua(type, text) end
