-- What the player has reached. It is kept between starts.

local U = Brenk.UtilLua

Progress = {}

-- The best night on a map: stars, lives, seconds. 0 stars: not won yet.
function Progress.Best(map)
  local stars, lives, seconds = U.GetCache():GetStr('map' .. map):match('(%d+) (%d+) (%d+)')
  return tonumber(stars) or 0, tonumber(lives) or 0, tonumber(seconds) or 0
end

-- A night was won: it is kept when it was the best one there.
function Progress.Won(map, stars, lives, seconds)
  local _, bestLives, bestSeconds = Progress.Best(map)
  if lives > bestLives or lives == bestLives and seconds < bestSeconds then
    U.GetCache():SaveStr('map' .. map, ('%d %d %d'):format(stars, lives, seconds))
  end
end

function Progress.IsOpen(map) return map == 1 or Progress.Best(map - 1) > 0 end
function Progress.IsContestOpen() return Progress.Best(1) > 0 end

-- The map to go on with: the last one that is open.
function Progress.NextMap()
  local last
  for map = 1, #Maps do
    if Progress.IsOpen(map) then last = map end
  end
  return last
end
