-- After a tea contest: who did how much, who was the best, and after a defeat what would have helped.

local U = Brenk.UtilLua
local CastTrick = 5         -- among the events of a record
local FewTricks = 3
local Middle = 1            -- of the front: this place of a tray stands up to most
local HealingCounts = 0.3   -- beside blows: who heals also deals, and at a half she would be the best of every fight
local AtHand = 10           -- whoever reaches further shoots

local function countTricks(record)
  local count = 0
  for _, event in ipairs(record.events) do
    local fighter = event[2] == CastTrick and Duel.fighters[tonumber(event[3])]
    if fighter and fighter.side == 0 then count = count + 1 end
  end
  return count
end

-- The rival whom he should not meet: both shoot, and the rival's tea beats his. In front camps decide little.
local function getBetter(spirit, rivals)
  if spirit.range <= AtHand then return end
  for _, id in ipairs(rivals) do
    local rival = Spirits[id]
    if rival and rival.range > AtHand and Contests.Beats(rival.camp, spirit.camp) then return rival end
  end
end

local function getBeaten(tray, rivals)
  for _, id in ipairs(tray) do
    local rival = Spirits[id] and getBetter(Spirits[id], rivals)
    if rival then return Spirits[id], rival end
  end
end

local function getToughest(isMeant)
  local toughest
  for _, spirit in pairs(Spirits) do
    local lead = toughest and spirit.hp - toughest.hp or 1
    if isMeant(spirit) and (lead > 0 or lead == 0 and spirit.id < toughest.id) then toughest = spirit end
  end
  return toughest
end

-- It goes by the two trays alone, so it is the same after a replay.
local function getAdvice(record, isAuto)
  local tray, rivals, isThere = record.tray, Trays[record.foe].spirits, {}
  for _, id in ipairs(tray) do isThere[id] = true end
  local function isHome(spirit) return not isThere[spirit.id] end
  if Contests.Count(tray) < Contests.most and getToughest(isHome) then return Say('tryMore') end
  if not isAuto and countTricks(record) < FewTricks then return Say('tryTricks') end
  local beaten, rival = getBeaten(tray, rivals)
  -- Nobody is brought who would have to go again: this advice never leads back to an earlier tray.
  local other = beaten and getToughest(function(spirit)
    return isHome(spirit) and spirit.camp ~= beaten.camp and not getBetter(spirit, rivals)
  end)
  if other then
    return Say('tryCamp', Say(rival.name), Say(beaten.name), Say('camp' .. rival.camp), Say('camp' .. beaten.camp), Say(other.name))
  end
  local toughest = getToughest(function(spirit) return isThere[spirit.id] end)
  if tray[Middle] ~= toughest.id then return Say('tryMiddle', Say(toughest.name)) end
  return Say(isAuto and 'tryAgain' or 'trySooner')
end

-- Each of the player's spirits, whoever dealt most first; and the best of them.
local function getRows(dealt, taken, healed)
  local rows, best, most = {}, nil, -1
  for i, id in ipairs(Duel.ids) do
    local spirit = Duel.fighters[id].spirit
    rows[i] = { spirit = spirit, dealt = dealt[spirit.id] or 0, taken = taken[spirit.id] or 0, healed = healed[spirit.id] or 0 }
  end
  table.sort(rows, function(a, b) return a.dealt > b.dealt or a.dealt == b.dealt and a.spirit.id < b.spirit.id end)
  for _, row in ipairs(rows) do
    local worth = row.dealt + HealingCounts * row.healed
    if worth > most then best, most = row.spirit, worth end
  end
  return rows, best
end

-- Asked while everybody is still there.
function GetVerdict(won, isAuto)
  local dealt, healed, taken = {}, {}, {}
  U.GetPVPDamageByCamp(dealt, {}, healed, {}, taken, {})
  local record, isLate = Duel.record, not won and Duel.SecondsLeft() <= 0
  if Duel.isWatching then isAuto = U.GetCache():GetInt('contestAuto') == 1 end            -- as it was fought
  local rows, best = getRows(dealt, taken, healed)
  return { won = won, isLate = isLate, seconds = math.floor(Duel.Seconds()), foe = record and record.foe, rows = rows, best = best,
    advice = not won and record and getAdvice(record, isAuto) or nil }
end
