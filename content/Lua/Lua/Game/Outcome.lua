-- The morning after: how it went, who did the work, who took tea, and who would have kept it.

local U = Brenk.UtilLua
local proxy = U.GetBattleProxy()
local Rows, ShareRows, LeakRows = 6, 5, 3           -- that the result has room for: in all, for helpers, for guests

-- So many lives left light the first lantern, the second and the third.
LivesForLanterns = { 1, 5, 9 }

-- Each kind of tower with its part of the damage in percent, the largest first.
local function getShares(most)
  local sums, total, shares = {}, 0, {}
  for id in pairs(Towers) do
    for stand in ipairs(Battle.map.stands) do
      local damage = proxy.DamageRecord:GetDamageByUniqueId(id * 100 + stand)
      sums[id], total = (sums[id] or 0) + damage, total + damage
    end
  end
  for id, damage in pairs(sums) do
    if damage > 0 then shares[#shares + 1] = { id = id, part = math.floor(damage / total * 100 + 0.5) } end
  end
  table.sort(shares, function(a, b) return a.part > b.part or a.part == b.part and a.id < b.id end)
  while #shares > most do
    local last = table.remove(shares)
    shares[#shares] = { part = shares[#shares].part + last.part }
  end
  local rest = 100
  for _, share in ipairs(shares) do rest = rest - share.part end
  if shares[1] then shares[1].part = shares[1].part + rest end      -- what rounding took
  return shares
end

-- Whom to call against him: the first of his answers who is not there yet, else the last. nil: nobody on this map.
local function answerTo(guest)
  local answer
  for _, id in ipairs(Enemies[guest].answers or {}) do
    if Battle.Choice(id) and (not answer or Battle.HasHelper(answer)) then answer = id end
  end
  return answer
end

-- Whoever has left the battle, and nobody has brought him down. What is left of him has another number, or none.
local function hasGotIn(guest) return (guest.entity.IsStateDead or guest.entity.ID ~= guest.id) and not proxy:IsEntityDead(guest.id) end

-- Each kind of guest with the lives it took, the worst first. Together they are all that were lost.
local function getLeaks()
  local lives, leaks, rest = {}, {}, Battle.map.lives - Battle.Lives()
  for _, guest in ipairs(Battle.guests) do
    if hasGotIn(guest) then
      local taken = math.min(rest, Enemies[guest.kind].lives)       -- the last one may have found fewer than he wanted
      lives[guest.kind], rest = (lives[guest.kind] or 0) + taken, rest - taken
    end
  end
  for kind, count in pairs(lives) do
    local answer = answerTo(kind)
    if count > 0 then leaks[#leaks + 1] = { id = kind, lives = count, answer = answer, hasAnswer = Battle.HasHelper(answer) } end
  end
  table.sort(leaks, function(a, b) return a.lives > b.lives or a.lives == b.lives and a.id < b.id end)
  while #leaks > LeakRows do
    local last = table.remove(leaks)
    leaks[#leaks] = { lives = leaks[#leaks].lives + last.lives }
  end
  return leaks
end

local function getStars(lives)
  local stars = 0
  for _, least in ipairs(LivesForLanterns) do
    if lives >= least then stars = stars + 1 end
  end
  return stars
end

-- Sums the night up, and keeps it when it was won.
function GetOutcome(won)
  local lives, seconds = Battle.Lives(), math.floor(Battle.Seconds())
  local leaks, stars = getLeaks(), won and getStars(lives) or 0
  if won then Progress.Won(Battle.map.id, stars, lives, seconds) end
  return { won = won, map = Battle.map.id, stars = stars, lives = lives, seconds = seconds, wave = math.max(1, Battle.Wave()),
    leaks = leaks, shares = getShares(math.min(ShareRows, Rows - #leaks)) }
end
