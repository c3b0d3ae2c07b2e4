-- Names the game's scripts in the order they run in: one after the other, a few in each frame.

local U = Brenk.UtilLua

U.AddRequire('Data/Numbers')
U.AddRequire('Game/Notify')
U.AddRequire('Game/Battle')
U.AddRequire('Game/Yard')
U.FinishRequire(0)
