-- Everybody who was there, alive on the result's picture.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Template = 'UI/Result/group.tmpl'
local Places = 5                -- the first, in front, is the best one's
local BetweenLeaps, Leap = 0.15, 0.9

local screen = {}

-- By their numbers, the best first; the folder holds their models.
function screen:ShowGroup(folder, ids)
  local paths, group = { Template }, {}
  for place = 1, math.min(#ids, Places) do paths[place + 1] = ('%s/%d.tmpl'):format(folder, ids[place]) end
  self.group = group
  self.loader:LoadResources(paths, function()
    if self.group ~= group then return end          -- the sheet has gone
    local stage = self.loader:AddPrefabChildByOriPos(Kind.rect_, self.rect_group_hash, Template):Find('stage')
    for number = 2, #paths do
      if self.loader:GetPrefab(paths[number]) then        -- somebody new may have no model yet
        local place = stage:Find('place' .. #group + 1)
        self.loader:AddPrefabChildByParent(place, paths[number])
        place.Active = true
        group[#group + 1] = place
      end
    end
  end)
end

-- One after the other they leap for joy, or hang their heads.
function screen:MoveGroup(won)
  local group = self.group
  for place, one in ipairs(group) do
    Run(function()
      Wait(BetweenLeaps * (place - 1))
      if self.group ~= group then return end
      U.PlayAnimatorInChild(one, won and 'act' or 'stun')
      Wait(Leap)
      if won and self.group == group then U.PlayAnimatorInChild(one, 'stand') end
    end)
  end
end

return screen
