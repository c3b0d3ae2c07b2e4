-- After a battle that was won, what is left flies to its counter.

local U, Objects = Brenk.UtilLua, Brenk.UtilGameObject
local Small = 'Battle/Pendant/leaves.tmpl'          -- a module that calls this loads its template beforehand

-- So many leaves fly from a point of the scene to a part of the screen; done is called when all are there.
function FlyLeaves(loader, from, target, count, done, template)
  local leaves = loader:ClonePrefab(template or Small)
  U.SetPos(leaves, from[1], from[2], from[3])
  U.ShowDropFxWithCallBack(leaves, target, count, function()
    Objects.DestroySelf(leaves)
    done()
  end)
end
