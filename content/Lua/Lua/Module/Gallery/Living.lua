-- Whoever a page is about lives on it. The book has one living picture, which moves to the open page.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Living = 'UI/Gallery/living.tmpl'
local Aside = 150                    -- degrees: towards the reader, but for 30. Units show only a part of their turn
local Turns = { [1001] = 66 }        -- so that the Pot's spout is seen
local Sizes = { [2001] = 1.3, [2006] = 0.62 }
local Homes = { [1002] = 'fire', [1003] = 'bamboo', [1004] = 'pond', [1005] = 'gate',
  [2002] = 'bamboo', [2003] = 'pond', [2004] = 'gate', [2005] = 'fire', [2006] = 'tree' }
local page = {}

-- The place where somebody lives: whoever is new, in the yard.
function page.PlaceOf(id) return 'place_' .. (Homes[id] or 'yard') end

local function modelOf(id) return ('Battle/%s/%d.tmpl'):format(Towers[id] and 'Constellation' or 'Role', id) end

function page:BringLiving()
  self.living, self.models, self.home = nil, {}, nil         -- this table outlives its screen
  local paths = { Living }
  for _, units in ipairs { Towers, Enemies } do
    for id in pairs(units) do paths[#paths + 1] = modelOf(id) end
  end
  self.loader:LoadResources(paths, function()
    self.living = self.loader:AddPrefabChildByOriPos(Kind.rect_, self.rect_units_hash, Living)
    self:House(self.home)
  end)
end

-- Moves to a page; without one it is put away.
function page:House(home)
  self.home = home
  local living, models = self.living, self.models
  if not living then return end
  living.Active = home ~= nil
  if not home then return end
  local id, stones = home.unit.id, living:Find('stage/stones')
  if not models[id] and self.loader:GetPrefab(modelOf(id)) then       -- somebody new may have no model yet
    models[id] = self.loader:AddPrefabChildByParent(stones, modelOf(id))
  end
  for other, model in pairs(models) do model.Active = other == id end
  local size = Sizes[id] or 1
  U.SetLocalScale(stones, size, size, size)
  U.SetLocalEulerAngles(stones, 0, Turns[id] or Aside, 0)
  living:SetParent(home.loader:GetGO(Kind.rect_, home.rect_living_hash), false)
end

return page
