-- After a battle that was won, what is left flies to its counter.

local U, Objects = Brenk.UtilLua, Brenk.UtilGameObject
local Template = 'Battle/Pendant/leaves.tmpl'       -- a module that calls this loads it beforehand

-- So many leaves fly from a point of the scene to a part of the screen; done is called when all are there.
function FlyLeaves(loader, from, target, count, done)
  local leaves = loader:ClonePrefab(Template)
  U.SetPos(leaves, from[1], from[2], from[3])
  U.ShowDropFxWithCallBack(leaves, target, count, function()
    Objects.DestroySelf(leaves)
    done()
  end)
end
