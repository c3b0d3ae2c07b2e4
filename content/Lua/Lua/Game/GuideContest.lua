-- What the guide teaches in the first contest.

local U = Brenk.UtilLua

local function screen() return Screens.BattlePVP end

local Above = 200               -- the bubble leaves the heads free
local last

-- The same one for as long as he is ready.
local function getReady()
  local heads = screen().heads
  if last and heads[last] and heads[last].state == 'ready' then return last end
  last = nil
  for place, head in ipairs(heads) do
    if head.state == 'ready' then last = last or place end
  end
  return last
end

local press = { says = 'guideCast', point = function(sign) return sign:PointAtButton('BattlePVP', 'btn_hero' .. getReady(), Above) end }

local cast = { name = 'cast',
  isLearnt = function() return Duel.hasCast end,
  isLate = function(since) return since and U.GetTime() > since + 10 end,
  next = function() return getReady() and press end }

return { lessons = { cast }, now = U.GetTime,
  isAway = function() return screen().isPaused or screen().isAuto or screen().isOver or screen().hasSkipped end }
