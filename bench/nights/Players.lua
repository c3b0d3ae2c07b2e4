-- Ways to play a night, for measuring whether the maps are fair. Each player has a turn every half second.

local Pot, Stove, Whisk, Lid, Lamp = 1001, 1002, 1003, 1004, 1005
local Grub, Beetle, Damp, Moth, Rat, Mould = 2001, 2002, 2003, 2004, 2005, 2006

-- Who is good against whom, the best first.
local Answers = {
  [Grub] = { Stove, Lid, Whisk }, [Beetle] = { Whisk, Stove }, [Damp] = { Stove, Pot, Lid },
  [Moth] = { Lid, Pot, Whisk }, [Rat] = { Whisk, Pot, Stove }, [Mould] = { Pot, Stove, Whisk },
}

local Kinds = 3                 -- that a sensible player wants to have
local EnoughTowers = 5          -- before he improves them
local Foresight = 28            -- seconds
local Slowest = 3               -- seconds until he has done what he wants to
local GoodEnough = 0.85         -- of the best view of the path
local TopLevel = 3

local function oneOf(list) return list[math.random(#list)] end

-- How many guests a kind will meet on each line, by their health.
local function crowds(kind)
  local sums = {}
  for _, wave in ipairs(Battle.map.waves) do
    for _, group in ipairs(wave.groups) do
      local enemy = Enemies[group.enemy]
      if bit.band(Towers[kind].attackType, enemy.defenseType) ~= 0 then sums[group.line] = (sums[group.line] or 0) + group.count * enemy.hp end
    end
  end
  return sums
end

-- How much of the path a kind can see from a stand; what many walk on counts more.
local function sight(stand, kind)
  local place, range, sum = Battle.map.stands[stand], Towers[kind].range, 0
  for line, crowd in pairs(crowds(kind)) do
    local points = Battle.map.lines[line]
    for i = 2, #points do
      local a, b = points[i - 1], points[i]
      local length = math.sqrt((b[1] - a[1]) ^ 2 + (b[2] - a[2]) ^ 2)
      for way = 0.5, length do
        local x, z = a[1] + (b[1] - a[1]) * way / length, a[2] + (b[2] - a[2]) * way / length
        if (x - place[1]) ^ 2 + (z - place[2]) ^ 2 < range ^ 2 then sum = sum + crowd end
      end
    end
  end
  return sum
end

-- One of the good stands that are free.
local function freeStand(kind)
  local best, seen, good = 0, {}, {}
  for stand in ipairs(Battle.map.stands) do
    if not Battle.towers[stand] then
      seen[stand] = sight(stand, kind)
      best = math.max(best, seen[stand])
    end
  end
  for stand, length in pairs(seen) do if length >= best * GoodEnough then good[#good + 1] = stand end end
  table.sort(good)
  return #good > 0 and oneOf(good) or nil
end

local function isOffered(kind)
  for _, id in ipairs(Battle.map.towers) do if id == kind then return true end end
end

-- The kinds on offer that are good against a guest, the best first.
local function answersTo(enemy)
  local good = {}
  for _, kind in ipairs(Answers[enemy]) do
    if isOffered(kind) then good[#good + 1], good[kind] = kind, true end
  end
  return good
end

local function count()
  local towers, kinds, has = 0, 0, {}
  for _, tower in pairs(Battle.towers) do
    towers = towers + 1
    if not has[tower.id] then has[tower.id], kinds = true, kinds + 1 end
  end
  return towers, kinds, has
end

local function strength(group) return group.count * Enemies[group.enemy].hp end

-- The groups that come soon, the hardest of each wave first.
local function whoComes()
  local now, groups = Battle.Seconds(), {}
  for _, wave in ipairs(Battle.map.waves) do
    if wave.at > now - 5 and wave.at < now + Foresight then
      local first = #groups + 1
      for _, group in ipairs(wave.groups) do
        local place = first
        while groups[place] and strength(groups[place]) >= strength(group) do place = place + 1 end
        table.insert(groups, place, group)
      end
    end
  end
  return groups
end

local function build(kind)
  local stand = freeStand(kind)
  return stand and { price = Towers[kind].price[1], run = function() return Battle.Build(kind, stand) end } or nil
end

-- The lowest of these kinds, and of equal ones the one that sees most.
local function improve(kinds)
  local best, bestLevel, bestSight
  for stand = 1, #Battle.map.stands do
    local tower = Battle.towers[stand]
    if tower and tower.level < TopLevel and kinds[tower.id] then
      local seen = sight(stand, tower.id)
      if seen > 0 and (not best or tower.level < bestLevel or tower.level == bestLevel and seen > bestSight) then
        best, bestLevel, bestSight = stand, tower.level, seen
      end
    end
  end
  return best and { price = Towers[Battle.towers[best].id].price[bestLevel + 1], run = function() return Battle.Upgrade(best) end } or nil
end

-- Three kinds where they see most, the answer to a wave before it comes, then upgrades.
local function sensible(first)
  local hasFirst = first == nil
  return function()
    if not hasFirst then
      hasFirst = true
      return build(first)
    end
    local towers, kinds, has = count()
    local answers, most = { Pot, [Pot] = true }, 0
    for _, group in ipairs(whoComes()) do
      local good = answersTo(group.enemy)
      if not has[good[1]] then return build(good[1]) end
      if strength(group) > most then answers, most = good, strength(group) end
    end
    if kinds < Kinds then
      for _, kind in ipairs({ Stove, Whisk, Lid }) do
        if isOffered(kind) and not has[kind] then return build(kind) end
      end
    end
    return towers < EnoughTowers and build(answers[1]) or improve(answers) or build(answers[1]) or improve(has)
  end
end

local function alone(kind)
  return function()
    local towers = count()
    return (towers < 4 or math.random() < 0.4) and build(kind) or improve({ [kind] = true }) or build(kind) or improve({ [Pot] = true })
  end
end

local function random()
  local stand = math.random(#Battle.map.stands)
  local tower = Battle.towers[stand]
  if not tower then
    local kind = oneOf(Battle.map.towers)
    return { price = Towers[kind].price[1], run = function() return Battle.Build(kind, stand) end }
  end
  return tower.level < TopLevel and { price = Towers[tower.id].price[tower.level + 1], run = function() return Battle.Upgrade(stand) end } or nil
end

local Ways = { idle = function() return function() end end, sensible = sensible, alone = alone, random = function() return random end }
local plan, wish, wave, patience

function BeginNight(map, way, kind, seed)
  math.randomseed(seed)
  Battle.Start(Maps[map])
  plan, wish, wave, patience = Ways[way](kind), nil, 0, 0
end

-- Saves for what he wants, and thinks again when another wave begins.
function Turn()
  if Battle.Wave() ~= wave then wish, wave = nil, Battle.Wave() end
  if not wish then
    wish, patience = plan(), math.random() * Slowest
    return
  end
  if wish.price > Battle.coins then return end
  patience = patience - 0.5
  if patience > 0 then return end
  wish.run()
  wish = nil
end
