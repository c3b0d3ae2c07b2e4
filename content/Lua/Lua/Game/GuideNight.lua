-- What the guide teaches in the first night.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Battler = 2                                       -- a way to search
local Stove = 1002
local HandSeconds = 1.3
local Above = 60                                        -- the bubble leaves the lane free
local guide = U.GetGuideMgr()

local function screen() return Screens.BattlePVE end
local function isLate(seconds) return Battle.Seconds() > seconds and not screen().openStand end

local function pointAtChoice(sign, number)
  return sign:PointAt(screen().choices[number], 'btn_choice', screen().ringLeft, screen().ringRight)
end

local stand = { says = 'guideStand', point = function(sign) return sign:PointAt(screen().stands[5], 'btn_stand') end }

local stove = { says = 'guideStove', point = function(sign)
  for number, id in ipairs(Battle.map.towers) do
    if id == Stove then return pointAtChoice(sign, number) end
  end
end }

local build = { name = 'build',
  isLearnt = function()
    for place in pairs(Battle.towers) do
      if place ~= Battle.map.first.stand then return true end
    end
  end,
  isLate = function() return isLate(40) end,
  next = function()
    local open = screen().openStand
    if not open then return Battle.Seconds() >= 1 and stand end
    return not Battle.towers[open] and Battle.coins >= Towers[Stove].price[1] and stove
  end }

-- The Pot, when her trick is ready, and the first guest whom it reaches.
local function getPotAndGuest()
  local pot = Battle.towers[Battle.map.first.stand]
  pot = pot and pot.entity
  if not pot or pot.CurEnergy < pot.MaxEnergy or not pot.CurActiveSkill then return end
  local reach, from = pot.CurActiveSkill:CastPreviewRange(), pot.PosCurrent
  for _, guest in ipairs(Battle.guests) do
    if Battle.IsOnField(guest.id) then
      local at = guest.entity.PosCurrent
      if (at.x - from.x) ^ 2 + (at.z - from.z) ^ 2 < reach ^ 2 then return pot, guest.entity end
    end
  end
end

local drag = { says = 'guideTrick', isBattler = true }

-- The sign is gone, or was covered: all of it is done anew.
function drag.rest() drag.pot, drag.guest = nil, nil end

function drag.point(sign)
  local pot, guest = getPotAndGuest()
  if not guide:_doSearching('Scene/Entity/' .. pot.ID, Battler, '', '') then return false end
  if drag.pot ~= pot.ID then
    guide:_doSceneTarget()
    drag.pot = pot.ID
  end
  guide:_setTouchSize(120, 130)
  guide:_doSceneNormal(0, 50)
  sign:Place(nil, nil, Above, U.GetRectLocalPos(guest.PosCurrent, Motor.Camera.Main))
  sign:PointTo(guest.PosCurrent)
  if drag.guest ~= guest.ID or U.GetTime() > drag.again then
    drag.guest, drag.again = guest.ID, U.GetTime() + HandSeconds        -- he walks on, and the hand follows him
    guide:SetAppointedGuideAttrID(guest.ID)             -- for the way that the hand takes
    guide:TryDoFingerAnim(sign.hand)
    guide:SetAppointedGuideAttrID(-1)                   -- any other guest counts as well
  end
  return true
end

local trick = { name = 'trick',
  isLearnt = function() return false end,               -- a cast tells it
  isLate = function(since) return since and Battle.Seconds() > since + 20 end,
  next = function() return not screen().openStand and getPotAndGuest() and drag end }

local function getRising()
  for place, tower in pairs(Battle.towers) do
    local price = Towers[tower.id].price[tower.level + 1]
    if price and price <= Battle.coins then return place end
  end
end

local tag = { says = 'guideTag', point = function(sign) return sign:PointAt(screen().stands[getRising()], 'btn_tag') end }
local better = { says = 'guideBetter', point = function(sign) return pointAtChoice(sign, 1) end }

local rise = { name = 'rise',
  isLearnt = function()
    for _, tower in pairs(Battle.towers) do
      if tower.level > 1 then return true end
    end
  end,
  isLate = function() return isLate(110) end,
  next = function()
    if Battle.Seconds() < 70 then return end
    local open = screen().openStand
    if not open then return getRising() and tag end
    local tower = Battle.towers[open]
    return tower and (Towers[tower.id].price[tower.level + 1] or math.huge) <= Battle.coins and better
  end }

-- Where they stand on the screen.
local function getHelpers()
  local places = {}
  for place in pairs(Battle.towers) do places[#places + 1] = screen().stands[place].go.LocalPosition end
  return places
end

return { lessons = { build, trick, rise }, now = Battle.Seconds, getHelpers = getHelpers,
  isAiming = function() return screen().isAiming end,
  isAway = function() return screen().isPaused or screen().isAuto end }
