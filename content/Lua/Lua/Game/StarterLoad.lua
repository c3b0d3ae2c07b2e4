-- Names the game's scripts in the order they run in: one after the other, a few in each frame.

local U = Brenk.UtilLua

U.AddRequire('Data/Text')
U.AddRequire('Data/NightText')
U.AddRequire('Data/ContestText')
U.AddRequire('Data/ExampleText')
U.AddRequire('Data/Numbers')
U.AddRequire('Game/Notify')
U.AddRequire('Game/Module')
U.AddRequire('Game/Sound')
U.AddRequire('Game/Progress')
U.AddRequire('Game/Leaves')
U.AddRequire('Game/Battle')
U.AddRequire('Game/Outcome')
U.AddRequire('Game/Duel')
U.AddRequire('Game/Contests')
U.AddRequire('Game/Verdict')
U.AddRequire('Game/Tour')
U.AddRequire('Game/NightTour')
U.AddRequire('Game/ContestTour')
U.AddRequire('Game/ExampleTour')
U.FinishRequire(0)
