-- What the guide teaches in the first night.

local U = Brenk.UtilLua
local Battler = 2                                       -- a way to search
local Pot, Stove, Whisk, Beetle = 1001, 1002, 1003, 2002
local FirstStand = 5                                    -- where the first helper is called
local HandSeconds = 1.3
local Above = 60                                        -- the bubble leaves the lane free
local Soon = 10                                         -- seconds until guests come who are nearly here
local guide, proxy = U.GetGuideMgr(), U.GetBattleProxy()

local function screen() return Screens.BattlePVE end
local function isLate(seconds) return Battle.Seconds() > seconds and not screen().openStand end

local function pointAtChoice(sign, number)
  return sign:PointAt(screen().choices[number], 'btn_choice', screen().ringLeft, screen().ringRight)
end

local stand = { says = 'guideStand', point = function(sign) return sign:PointAt(screen().stands[FirstStand], 'btn_stand') end }
local stove = { says = 'guideStove', point = function(sign) return pointAtChoice(sign, Battle.Choice(Stove)) end }

local build = { name = 'build',
  isLearnt = function()
    for place in pairs(Battle.towers) do
      if place ~= Battle.map.first.stand then return true end
    end
  end,
  isLate = function() return isLate(40) end,
  next = function()
    -- A map may do without the Stove or the stand, and so does the lesson.
    if not Battle.Choice(Stove) or not screen().stands[FirstStand] or Battle.towers[FirstStand] then return end
    local open = screen().openStand
    if not open then return Battle.Seconds() >= 1 and stand end
    return not Battle.towers[open] and Battle.coins >= Towers[Stove].price[1] and stove
  end }

-- The Pot, when her trick is ready, and the first guest whom it reaches.
local function getPotAndGuest()
  local pot = Battle.towers[Battle.map.first.stand]
  pot = pot and pot.id == Pot and pot.entity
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

local function canRise(tower) return (Towers[tower.id].price[tower.level + 1] or math.huge) <= Battle.coins end

-- Beetles are here or near, and nobody has an answer to them: the coins are for the Whisk.
local function isSaving()
  if not Battle.Choice(Whisk) or Battle.HasHelper(Whisk) then return false end
  local now = Battle.Seconds()
  for _, guest in ipairs(Battle.guests) do
    local wait = guest.kind == Beetle and guest.frame / 30 - now or math.huge
    if wait < Soon and (wait > 0 or Battle.IsOnField(guest.id)) then return true end
  end
  return false
end

-- Whoever had hurt the guests most when the lesson began: it stays with him.
local best, bestPlace

local function getRising()
  if best and Battle.towers[bestPlace] == best then return canRise(best) and bestPlace end
  local most = -1
  best = nil
  for place in ipairs(Battle.map.stands) do
    local tower = Battle.towers[place]
    local damage = tower and proxy.DamageRecord:GetDamageByUniqueId(tower.entity.UniqueId) or -1
    if damage > most then best, bestPlace, most = tower, place, damage end
  end
  return best and canRise(best) and bestPlace
end

local tag = { says = 'guideTag', point = function(sign) return sign:PointAt(screen().stands[bestPlace], 'btn_tag') end }
local better = { says = 'guideBetter', point = function(sign) return pointAtChoice(sign, 1) end }

local rise = { name = 'rise',
  isLearnt = function()
    for _, tower in pairs(Battle.towers) do
      if tower.level > 1 then return true end
    end
  end,
  isLate = function() return isLate(135) end,
  next = function()
    if Battle.Seconds() < 70 or isSaving() then return end
    local open = screen().openStand
    if not open then return getRising() and tag end
    return Battle.towers[open] and canRise(Battle.towers[open]) and better
  end }

-- Where they stand on the screen.
local function getHelpers()
  local places = {}
  for place in pairs(Battle.towers) do places[#places + 1] = screen().stands[place].go.LocalPosition end
  return places
end

return { lessons = { build, trick, rise }, now = Battle.Seconds, getHelpers = getHelpers,
  isAiming = function() return screen().isAiming end,
  isAway = function() return screen().isPaused or screen().isAuto or screen().scene end }
