-- What the guide teaches in the first contest.

local U = Brenk.UtilLua

local function screen() return Screens.BattlePVP end

local function getReady()
  for place, head in ipairs(screen().heads) do
    if head.state == 'ready' then return place end
  end
end

local press = { says = 'guideCast', point = function(sign) return sign:PointAtButton('BattlePVP', 'btn_hero' .. getReady()) end }

local cast = { name = 'cast',
  isLearnt = function() return Duel.hasCast end,
  isLate = function(since) return since and U.GetTime() > since + 10 end,
  next = function() return getReady() and press end }

return { lessons = { cast }, now = U.GetTime,
  isAway = function() return screen().isPaused or screen().isAuto or screen().isOver or screen().hasSkipped end }
