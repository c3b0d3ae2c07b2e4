-- Whoever a page is about lives on it. There is one living model for the whole book: it moves to the open page.

local Kind = Brenk.eUIWidgetName
local Living = 'UI/Gallery/living.tmpl'
local Homes = { [1002] = 'fire', [1003] = 'bamboo', [1004] = 'pond', [1005] = 'gate',
  [2002] = 'bamboo', [2003] = 'pond', [2004] = 'gate', [2005] = 'fire', [2006] = 'tree' }
local page = {}

-- The place where somebody lives: whoever is new, in the yard.
function page.PlaceOf(id) return 'place_' .. (Homes[id] or 'yard') end

function page:BringLiving()
  self.living, self.home, self.inhabitant = nil, nil, nil         -- this table outlives its screen
  self.loader:LoadResource(Living, function()
    self.living = self.loader:AddPrefabChildByOriPos(Kind.rect_, self.rect_units_hash, Living)
    self:House(self.home)
  end)
end

-- Moves to a page; without one it is put away.
function page:House(home)
  self.home = home
  if not self.living then return end
  self.living.Active = home ~= nil
  if not home then return end
  if self.inhabitant then self.inhabitant.Active = false end
  self.inhabitant = self.living:Find('stage/units/' .. home.unit.id)
  if self.inhabitant then self.inhabitant.Active = true end
  self.living:SetParent(home.loader:GetGO(Kind.rect_, home.rect_living_hash), false)
end

return page
