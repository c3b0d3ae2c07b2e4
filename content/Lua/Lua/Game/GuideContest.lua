-- What the guide teaches in the first contest.

local U = Brenk.UtilLua
local pvp = U.GetPVP()

local function screen() return Screens.BattlePVP end

local Above = 200               -- the bubble leaves the heads free
local last

-- A press works at once: nobody shows off a trick, and he is not on his way.
local function isReady(place)
  local head = screen().heads[place]
  return head and head.state == 'ready' and pvp:IsCanCastActiveSkillByRoleId(head.id)
end

-- The same one for as long as he is ready.
local function getReady()
  if last and isReady(last) then return last end
  last = nil
  for place in ipairs(screen().heads) do
    if isReady(place) then last = last or place end
  end
  return last
end

local press = { says = 'guideCast', point = function(sign) return sign:PointAtButton('BattlePVP', 'btn_hero' .. getReady(), Above) end }

local cast = { name = 'cast',
  isLearnt = function() return Duel.hasCast end,
  isLate = function(since) return since and U.GetTime() > since + 10 end,
  next = function() return getReady() and press end }

return { lessons = { cast }, now = U.GetTime,
  isAway = function() return screen().isPaused or screen().isAuto or screen().isDecided or screen().hasSkipped end }
