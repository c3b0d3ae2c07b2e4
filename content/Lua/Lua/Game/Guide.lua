-- Leads through the first night: points at one thing after another and lets the player do it. Whatever he does instead
-- works as if there were no guide. What he has learnt, or was shown long enough, is kept and never comes again.

local U, Kind, State = Brenk.UtilLua, Brenk.eUIWidgetName, Brenk.Guide.eGuideState
local Path, Battler = 0, 2                              -- ways to search
local guide, proxy = U.GetGuideMgr(), U.GetBattleProxy()
local Sign = require 'Game/GuideSign'

Guide = {}                                              -- its methods are called by the game

local sign                                              -- once it is loaded
local lessons, shown = nil, {}                          -- of this battle; when each of them first showed something
local step                                              -- what is shown now

-- The first night.

local Stove = 1002
local RingWidth, HandSeconds = 190, 1.3
local function screen() return Screens.BattlePVE end
local function isLate(seconds) return Battle.Seconds() > seconds and not screen().openStand end

-- Points at a widget. left, right: what else must not be covered.
local function pointAt(view, widget, left, right)
  local go = view.loader:GetGO(Kind.btn_, view[widget .. '_hash'])
  if not guide:_doSearching(U.GetGOFullPath(go), Path, '', '') then return false end
  guide:_doUITarget()
  guide:_doUINormal(0, 0, true)
  sign:Place(left, right)
  return true
end

local function pointAtChoice(number)
  local x = screen().ring.LocalPosition.x
  return pointAt(screen().choices[number], 'btn_choice', x - RingWidth, x + RingWidth)
end

local stand = { says = 'guideStand', point = function() return pointAt(screen().stands[5], 'btn_stand') end }

local stove = { says = 'guideStove', point = function()
  for number, id in ipairs(Battle.map.towers) do
    if id == Stove then return pointAtChoice(number) end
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

function drag.point()
  local pot, guest = getPotAndGuest()
  if not guide:_doSearching('Scene/Entity/' .. pot.ID, Battler, '', '') then return false end
  if drag.pot ~= pot.ID then
    guide:_doSceneTarget()
    drag.pot = pot.ID
  end
  guide:_setTouchSize(120, 130)
  guide:_doSceneNormal(0, 50)
  sign:Place()
  sign:PointTo(guest.PosCurrent)
  if drag.guest ~= guest.ID or U.GetTime() > drag.again then
    drag.guest, drag.again = guest.ID, U.GetTime() + HandSeconds        -- he walks on, and the hand follows him
    guide:SetAppointedGuideAttrID(guest.ID)
    guide:TryDoFingerAnim(sign.hand)
  end
  return true
end

local trick = { name = 'trick',
  isLearnt = function() return false end,               -- a cast tells it
  isLate = function() return shown.trick and Battle.Seconds() > shown.trick + 20 end,
  next = function() return not screen().openStand and getPotAndGuest() and drag end }

local function getRising()
  for place, tower in pairs(Battle.towers) do
    local price = Towers[tower.id].price[tower.level + 1]
    if price and price <= Battle.coins then return place end
  end
end

local tag = { says = 'guideTag', point = function() return pointAt(screen().stands[getRising()], 'btn_tag') end }
local better = { says = 'guideBetter', point = function() return pointAtChoice(1) end }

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

local Courses = { night = { build, trick, rise } }

-- What was learnt.

local function isKept(name) return (U.GetCache():GetStr('guide') .. ' '):find(' ' .. name .. ' ', 1, true) ~= nil end

local function keep(lesson)
  if not isKept(lesson.name) then U.GetCache():SaveStr('guide', U.GetCache():GetStr('guide') .. ' ' .. lesson.name) end
  for place, other in ipairs(lessons or {}) do
    if other == lesson then return table.remove(lessons, place) end
  end
end

-- The course of a battle.

-- For each battle anew: other scripts may have taken the guide in the meantime.
local function load()
  local root, course = guide:Init(Guide), lessons
  sign = nil
  guide:SetBgRaycast(false)
  guide:SetBgAlpha(0)
  guide:SetActiveRoot(false)
  U.LoadGo('UI/Guide/guide.tmpl', function(go)
    if lessons ~= course then return U.UnLoadGo(go) end
    go:SetParent(root, false)
    guide:SetActiveRoot(true)                           -- only what is switched on is built at once
    sign = U.AddUIComponent(go, setmetatable({}, Sign))
    guide:SetActiveRoot(false)
  end)
end

local function stop()
  if not step then return end
  step, drag.pot, drag.guest = nil, nil, nil
  guide:_clearSceneTarget()
  guide:_clearCurrentUIDepth()
  guide:ClearAppointedGuidePos()
  guide:SetAppointedGuideAttrID(-1)
  guide:_doStop()
  guide:SetGuideState(State.Stop)
end

local function begin(next, lesson)
  stop()
  step = next
  guide:SetGuideState(State.Step)
  sign:Say(next.says, not shown[next])
  sign.arrow.Active = next.isBattler == true
  shown[next], shown[lesson.name] = true, shown[lesson.name] or Battle.Seconds()
end

-- The first of the lessons that has something to show now.
local function choose()
  for place = #lessons, 1, -1 do
    local lesson = lessons[place]
    if lesson.isLearnt() or lesson.isLate() then keep(lesson) end
  end
  for _, lesson in ipairs(lessons) do
    local next = lesson.next()
    if next then return next, lesson end
  end
end

-- Once a frame.
local function tick()
  if not sign or screen().isAiming then return end
  local next, lesson
  if not (screen().isPaused or screen().isAuto) then next, lesson = choose() end
  if not next then return stop() end
  if next ~= step then begin(next, lesson) end
  guide:SetActiveRoot(next.point())
end

function Guide.Begin(course)
  Guide.End()
  if not GameSettings.IsStartGuide or Tour.IsOn() and not Tour.isGuided then return end
  local left = {}
  for _, lesson in ipairs(Courses[course]) do
    if not isKept(lesson.name) then left[#left + 1] = lesson end
  end
  if #left == 0 then return end
  lessons, shown = left, {}
  load()
  Run(function()
    while lessons == left do
      tick()
      Wait(0)
    end
  end)
end

-- The battle is over, or the player has left it.
function Guide.End()
  stop()
  for place = #(lessons or {}), 1, -1 do
    if shown[lessons[place].name] then keep(lessons[place]) end
  end
  lessons = nil
end

function Guide.Skip()
  stop()
  while lessons and lessons[1] do keep(lessons[1]) end
end

-- The key of what it says now.
function Guide.Says() return step and step.says end

-- A trick is being aimed, in a darkness of its own, or no longer.
function Guide.OnAim(isAiming)
  if not step then return end
  sign.dark.Active = not isAiming
  if isAiming then guide:_clearSceneTarget() else drag.pot = nil end
end

On('GuideEventOver', function() keep(trick) end)
On('GuideTouch', function() if step and not step.isBattler then guide:_doUITouch() end end)

-- What the game's side of the guide calls.

function Guide:_btnJump() guide:SetActiveRoot(false) end
function Guide:_logError(text) U.LogNormal(text) end
function Guide:ToNextGroup() Guide.Skip() end
