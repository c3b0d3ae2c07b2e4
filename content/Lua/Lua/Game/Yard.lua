-- The yard at night, where guests walk by: what one sees as long as there is no title.

local U, Objects = Brenk.UtilLua, Brenk.UtilGameObject

local lane = {
  Vector3(-17, 0, 6), Vector3(-6, 0, 6), Vector3(-6, 0, -1), Vector3(4, 0, -1), Vector3(4, 0, 5), Vector3(11, 0, 5),
  Vector3(11, 0, -5),
}

-- From end to end, again and again.
local function walk(guest, speed, delay)
  Objects.PlayAnimByName(guest, 'run')
  guest.Position = lane[1]
  Wait(delay)
  while true do
    for i = 2, #lane do
      local from, way, began = lane[i - 1], lane[i] - lane[i - 1], U.GetTime()
      local length = math.abs(way.x) + math.abs(way.z)
      guest:Find('turn').LocalEuler = Vector3(0, math.deg(math.atan2(way.x, way.z)), 0)
      local share = 0
      while share < 1 do
        Wait(0)
        share = math.min((U.GetTime() - began) * speed / length, 1)
        guest.Position = from + way * share
      end
    end
  end
end

function ShowYard()
  U.LoadGo('Scene/yard.tmpl', function(yard)
    Run(function() walk(yard:Find('grub1'), 2.6, 0) end)
    Run(function() walk(yard:Find('grub2'), 2.6, 0.8) end)
    Run(function() walk(yard:Find('beetle'), 1.5, 2) end)
    Run(function() walk(yard:Find('damp'), 1.7, 5) end)
    U.HideNativeView()
  end)
end
