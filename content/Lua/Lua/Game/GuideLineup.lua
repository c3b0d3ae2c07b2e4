-- What the guide teaches before the first contest. Whoever presses anything else knows his way.

local U = Brenk.UtilLua
local click

local function lastClick() return U.GetFrameCount() - U.FrameCountUntilTheLastClick() end

local begin = { says = 'guideFight', point = function(sign) return sign:PointAtButton('Lineup', 'btn_fight') end }

local fight = { name = 'fight',
  isLearnt = function() return false end,
  isLate = function(since)
    if not since then click = lastClick() end
    return lastClick() ~= click
  end,
  next = function() return begin end }

return { lessons = { fight }, battle = 'contest', now = U.GetTime, isAway = function() return false end }
