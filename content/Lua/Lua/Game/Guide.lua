-- Leads through the first night and the first contest: points at one thing after another and lets the player do it.
-- Whatever he does instead works as if there were no guide. What he has learnt, or was shown long enough, is kept and
-- never comes again.

local U, State = Brenk.UtilLua, Brenk.Guide.eGuideState
local guide = U.GetGuideMgr()
local Sign = require 'Game/GuideSign'
local Courses = { night = require 'Game/GuideNight', lineup = require 'Game/GuideLineup', contest = require 'Game/GuideContest' }

Guide = {}                                              -- its methods are called by the game

local sign                                              -- once it is loaded
local course, lessons                                   -- of this battle; those that are left
local shown = {}                                        -- when each of them first showed something
local step                                              -- what is shown now

-- What was learnt.

local function isKept(name) return (U.GetCache():GetStr('guide') .. ' '):find(' ' .. name .. ' ', 1, true) ~= nil end

local function keep(name)
  if not isKept(name) then U.GetCache():SaveStr('guide', U.GetCache():GetStr('guide') .. ' ' .. name) end
  for place, lesson in ipairs(lessons or {}) do
    if lesson.name == name then return table.remove(lessons, place) end
  end
end

-- For each battle anew: other scripts may have taken the guide in the meantime.
local function load()
  local root, mine = guide:Init(Guide), lessons
  sign = nil
  guide:SetBgRaycast(false)
  guide:SetBgAlpha(0)
  guide:SetActiveRoot(false)
  U.LoadGo('UI/Guide/guide.tmpl', function(go)
    if lessons ~= mine then return U.UnLoadGo(go) end
    go:SetParent(root, false)
    guide:SetActiveRoot(true)                           -- only what is switched on is built at once
    sign = U.AddUIComponent(go, setmetatable({}, Sign))
    guide:SetActiveRoot(false)
  end)
end

local function stop()
  if not step then return end
  if step.rest then step.rest() end
  step = nil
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
  sign.getHelpers = course.getHelpers
  sign:Say(next.says, not shown[next])
  sign.arrow.Active = next.isBattler == true
  shown[next], shown[lesson.name] = true, shown[lesson.name] or course.now()
end

-- The first of the lessons that has something to show now.
local function choose()
  for place = #lessons, 1, -1 do
    local lesson = lessons[place]
    if lesson.isLearnt() or lesson.isLate(shown[lesson.name]) then keep(lesson.name) end
  end
  for _, lesson in ipairs(lessons) do
    local next = lesson.next()
    if next then return next, lesson end
  end
end

-- Once a frame.
local function tick()
  if not sign or course.isAiming and course.isAiming() then return end
  local next, lesson
  if not course.isAway() then next, lesson = choose() end
  if not next then return stop() end
  if next ~= step then begin(next, lesson) end
  guide:SetActiveRoot(next.point(sign))
end

function Guide.Begin(name)
  if course then Guide.End(course) end
  if not GameSettings.IsStartGuide or Tour.IsOn() and not Tour.isGuided then return end
  local left = {}
  for _, lesson in ipairs(Courses[name].lessons) do
    if not isKept(lesson.name) then left[#left + 1] = lesson end
  end
  if #left == 0 then return end
  course, lessons, shown = Courses[name], left, {}
  load()
  Run(function()
    while lessons == left do
      tick()
      Wait(0)
    end
  end)
end

-- The battle is over, or the player has left it.
function Guide.End(name)
  if course ~= name and course ~= Courses[name] then return end
  stop()
  for place = #(lessons or {}), 1, -1 do
    if shown[lessons[place].name] then keep(lessons[place].name) end
  end
  course, lessons = nil, nil
end

-- Also before the guide has come to it.
Guide.Learn = keep

-- Whoever knows it before a battle knows it in there, too.
function Guide.Skip()
  stop()
  while lessons and lessons[1] do keep(lessons[1].name) end
  local battle = course and Courses[course.battle]
  for _, lesson in ipairs(battle and battle.lessons or {}) do keep(lesson.name) end
end

-- The key of what it says now.
function Guide.Says() return step and step.says end

-- A trick is being aimed, in a darkness of its own, or no longer.
function Guide.OnAim(isAiming)
  if not step then return end
  sign.dark.Active = not isAiming
  if isAiming then guide:_clearSceneTarget() elseif step.rest then step.rest() end
end

-- A trick was cast.
On('GuideEventOver', function() Guide.Learn('trick') end)
On('GuideTouch', function() if step and not step.isBattler then guide:_doUITouch() end end)

-- What the game's side of the guide calls.

function Guide:_btnJump() guide:SetActiveRoot(false) end
function Guide:_logError(text) U.LogNormal(text) end
function Guide:ToNextGroup() Guide.Skip() end
