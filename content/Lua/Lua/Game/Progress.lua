-- What the player has reached. It is kept between starts.

local U = Brenk.UtilLua

-- The numbers of a table's rows from 1 on. Where one was taken out, the next one follows all the same.
function InOrder(rows)
  local order = {}
  for id in pairs(rows) do
    if id > 0 then order[#order + 1] = id end
  end
  table.sort(order)
  return order
end

-- Who comes so many places after somebody, or before him, if anybody does.
function Neighbour(order, id, step)
  for place, other in ipairs(order) do
    if other == id then return order[place + step] end
  end
end

Progress = {
  maps = InOrder(Maps),
  hasBook = true,       -- whether the book tells about helpers and guests already
}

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

-- The map that has to be won before this one opens; nil: none.
function Progress.Before(map) return Neighbour(Progress.maps, map, -1) end
function Progress.After(map) return Neighbour(Progress.maps, map, 1) end

function Progress.IsOpen(map)
  local before = Progress.Before(map)
  return not before or Progress.Best(before) > 0
end

function Progress.IsContestOpen() return Progress.Best(Progress.maps[1]) > 0 end

-- The map to go on with: the last one that is open.
function Progress.NextMap()
  local last
  for _, map in ipairs(Progress.maps) do
    if Progress.IsOpen(map) then last = map end
  end
  return last
end
