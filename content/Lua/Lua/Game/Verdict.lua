-- After a tea contest: who did how much, who was the best, and after a defeat what would have helped.

local U = Brenk.UtilLua
local CastTrick = 5         -- among the events of a record
local FewTricks = 3
local Front = 3             -- the first places of a tray
local Rock, Jasmine, Cake = 3001, 3005, 3006
local HealingCounts = 0.3   -- beside blows: who heals also deals, and at a half she would be the best of every fight
local AtHand = 10           -- whoever reaches no further belongs in front

-- Who is taken along against a camp, and is of the camp that beats it. Advice names nobody whom the game has no longer.
local Answers = { [1] = { 3004, 3005 }, [2] = { 3002 }, [3] = { 3003 }, [4] = { 3001, 3006 } }

local function has(tray, spirit, last)
  for place = 1, last or #tray do
    if tray[place] == spirit then return true end
  end
  return false
end

local function countTricks(record)
  local count = 0
  for _, event in ipairs(record.events) do
    local fighter = event[2] == CastTrick and Duel.fighters[tonumber(event[3])]
    if fighter and fighter.side == 0 then count = count + 1 end
  end
  return count
end

-- The rival who did most, when that was a third of it all, and who would be the right one against him.
local function getWorst(tray, dealt)
  local total, most, worst = 0, 0, nil
  for id, amount in pairs(dealt) do
    total = total + amount
    if amount > most then most, worst = amount, Spirits[id] end
  end
  if most * 3 < total then return end
  for _, answer in ipairs(worst and Answers[worst.camp] or {}) do
    if Spirits[answer] and not has(tray, answer) then return worst, Spirits[answer] end
  end
end

-- The toughest of those who stand behind and belong in front, and who makes room for him.
local function getMisplaced(tray)
  local front, behind
  for place, id in ipairs(tray) do
    local spirit = Spirits[id]
    local isInFront, belongsInFront = place <= Front, spirit and spirit.range <= AtHand
    if spirit and isInFront and not belongsInFront then behind = behind or spirit end
    if spirit and belongsInFront and not isInFront and (not front or spirit.hp > front.hp) then front = spirit end
  end
  if behind then return front, behind end
end

local function getAdvice(record, dealtByRivals, isAuto, isLate)
  local tray = record.tray
  if Contests.Count(tray) < Contests.most then return Say('tryMore') end
  if not isAuto and countTricks(record) < FewTricks then return Say('tryTricks') end
  if isLate then return Say('tryAttack') end
  if Spirits[Rock] and Spirits[Cake] and not has(tray, Rock, Front) and not has(tray, Cake, Front) then return Say('tryFront') end
  local front, behind = getMisplaced(tray)
  if front then return Say('trySwap', Say(front.name), Say(behind.name)) end
  local worst, answer = getWorst(tray, dealtByRivals)
  if worst then
    return Say('tryCamp', Say(worst.name), Say(answer.name), Say('camp' .. answer.camp), Say('camp' .. worst.camp))
  end
  if Spirits[Jasmine] and not has(tray, Jasmine) then return Say('tryHealer') end
  return Say(isAuto and 'tryYourself' or 'tryWaiting')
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
  local dealt, healed, taken, theirs = {}, {}, {}, {}
  U.GetPVPDamageByCamp(dealt, theirs, healed, {}, taken, {})
  local record, isLate = Duel.record, not won and Duel.SecondsLeft() <= 0
  if Duel.isWatching then isAuto = U.GetCache():GetInt('contestAuto') == 1 end            -- as it was fought
  local rows, best = getRows(dealt, taken, healed)
  return { won = won, isLate = isLate, seconds = math.floor(Duel.Seconds()), foe = record and record.foe, rows = rows, best = best,
    advice = not won and record and getAdvice(record, theirs, isAuto, isLate) or nil }
end
