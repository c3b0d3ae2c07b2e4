-- A tea contest: sets two trays of spirits against each other, writes down every cast, and plays a contest again.
-- Nothing here needs a screen.

local U = Brenk.UtilLua
local pvp = U.GetPVP()

local Stations = 6
local Time = 2700               -- frames; tricks do not count
local LastSeed = 9998
local LongestRecord = 200000    -- letters; a contest writes a few hundred
local CritK1, DodgeK2 = 202, 203
local Attack, RefineLevel = 4, 208
local Scale = 1.6

Duel = {
  rules = 3,                    -- counts up whenever the same record would play differently
  hash = 'd647895299c0845d',    -- of a small contest by these rules; a test says when it changes
  limit = Time / 30,            -- seconds: whoever has not won by then loses
  ids = {},                     -- the player's spirits, in the order of his tray
  fighters = {},                -- by id: everybody's spirit, side and station
}

local function dress(id, spirit, skills)
  pvp:SetRoleConfigId(id, spirit.id)
  pvp:SetRoleName(id, Say(spirit.name))
  pvp:SetRoleIcon(id, 'head_' .. spirit.id)
  pvp:SetRoleResPath(id, 'Battle/Role/' .. spirit.id .. '.tmpl')
  pvp:SetRoleSearchRange(id, 0)
  pvp:SetRoleScaleAndBoss(id, Scale, false)
  pvp:SetRolePhyDef(id, spirit.phyDef)
  pvp:SetRoleMagDef(id, spirit.magDef)
  pvp:SetDataByID(id, CritK1, 1700)
  pvp:SetDataByID(id, DodgeK2, 1840)
  for _, skill in ipairs(skills) do pvp:AddSkill(id, skill) end
end

-- The order gives the ids that records speak of: never change it. others: skills in place of their own, by spirit.
local function setUp(side, tray, factor, others)
  for station = 1, Stations do
    local spirit = Spirits[tray[station]]
    if spirit then
      local hp, attack = math.floor(spirit.hp * factor), math.floor(spirit.attack * factor)
      local id = pvp:AddGenerals(station, side, attack, 0, 0, 160, 300, 0, hp, hp, 0, spirit.damageType, 0, spirit.camp, 1)
      dress(id, spirit, (others and others[spirit.id] or spirit).skills)
      Duel.fighters[id] = { spirit = spirit, side = side, station = station }
      if side == 0 then Duel.ids[#Duel.ids + 1] = id end
    end
  end
end

local function clear(record, isWatching, seed)
  U.SetFps(30)
  pvp:Clear()
  pvp:SetAutoFight(false)
  Duel.record, Duel.isWatching, Duel.ids, Duel.fighters, Duel.won = record, isWatching, {}, {}, nil
  pvp:SetRndSeed(seed)
  pvp:SetMaxTime(Time)
end

-- tray: a spirit or 0 for each station, or nil for the ready-made one; foe: a row of Trays. With a record that one is
-- played again. Without a seed no two contests are alike.
function Duel.Start(tray, foe, record, seed)
  local r = record or { seed = seed or math.random(1, LastSeed), tray = tray or Trays[0].spirits, foe = foe, events = {} }
  clear(r, record ~= nil, r.seed)
  setUp(0, r.tray, 1)
  setUp(1, Trays[r.foe].spirits, Trays[r.foe].factor)
  if record then
    for _, event in ipairs(r.events) do pvp:AddBattleEvent(event[1], event[2], event[3]) end
  end
  pvp:Start(Duel.isWatching)
end

-- How long it has lasted, without the tricks, and what is left. Both stop at the last blow; without one nothing is left.
function Duel.Seconds() return (Time - pvp:GetFramesLeftToDecide()) / 30 end
function Duel.SecondsLeft() return pvp:GetFramesLeftToDecide() / 30 end

-- One of the player's spirits does his trick. False: he cannot now.
function Duel.Cast(number)
  local id = Duel.ids[number]
  if Duel.isWatching or not id or not pvp:IsCanCastActiveSkillByRoleId(id) then return false end
  pvp:CastHeroActiveSkill(id)
  Duel.hasCast = true
  return true
end

On('PVPBattleEvent', function(frame, unit)
  if Duel.record and not Duel.isWatching then table.insert(Duel.record.events, { frame, unit.Type, unit.Argument }) end
end)

-- Everybody stays until the next one begins.
On('PVPBattleEnd', function(result)
  Duel.won = result == 1
  if Duel.OnEnd then Duel.OnEnd(Duel.won) end
end)

local function sign() return ContestSign .. Duel.rules end

-- A record as a text that can be kept. Without its last sign it was cut short.
function Duel.Write(record)
  local events = {}
  for i, event in ipairs(record.events) do events[i] = table.concat(event, ':') end
  return table.concat({ sign(), record.seed, record.foe, table.concat(record.tray, ','), table.concat(events, ','), '' }, ';')
end

local function whole(text, least, most)
  local number = text:match('^%d+$') and tonumber(text)
  return number and number >= least and number <= most and number or nil
end

-- A spirit or 0 for each station, or nil.
function Duel.ReadTray(text)
  local tray, isThere = {}, {}
  for part in text:gmatch('[^,]+') do
    local id = whole(part, 0, 1e6)
    if not id or id > 0 and (not Spirits[id] or isThere[id]) then return nil end
    isThere[id], tray[#tray + 1] = true, id
  end
  return #tray == Stations and tray or nil
end

-- The record, or nil and a sentence that says why there is none.
function Duel.Read(text)
  if #text > LongestRecord then return nil, Say('brokenRecord') end
  local signed, seed, foe, tray, events = text:match('^([^;]*);([^;]*);([^;]*);([^;]*);([^;]*);$')
  if not signed then return nil, Say('brokenRecord') end
  if signed ~= sign() then return nil, Say('otherRules') end

  local record = { seed = whole(seed, 1, LastSeed), foe = whole(foe, 1, #Trays), tray = Duel.ReadTray(tray), events = {} }
  if not (record.seed and record.foe and record.tray) then return nil, Say('brokenRecord') end
  for event in events:gmatch('[^,]+') do
    local frame, kind, argument = event:match('^(%d+):(%d+):([%d_-]+)$')
    frame, kind = frame and whole(frame, 1, 1e6), kind and whole(kind, 1, 99)
    if not (frame and kind) then return nil, Say('brokenRecord') end
    table.insert(record.events, { frame, kind, argument })
  end
  return record
end

-- Plays such a text. Gives nothing, or the sentence that says why it can't be played.
function Duel.Watch(text)
  local record, why = Duel.Read(text)
  if record then Duel.Start(nil, nil, record) end
  return why
end

-- What the six spirits don't need is seen here: doubles, knocks, bombs, lids, fear, and help from beside the field.
local Example = { seed = 36, foe = 3, artifact = 30036, elf = 30037, god = 30038, reserve = 3006, station = 3, aura = 521,
  talker = 3005 }

local function addHelpers(side)
  local spirit, where = Spirits[Example.reserve], side == 0 and -1 or 1
  local id = pvp:AddReserveRole(Example.station, side, spirit.attack, 0, 0, 160, 300, 0, spirit.hp, spirit.hp, 0,
    spirit.damageType, 0, spirit.camp, 1, Example.aura, Example.aura)
  dress(id, spirit, Examples[spirit.id].skills)
  pvp:ShowReserveModel(id, where * 15, 0, -14.5, 1.2, 1.2, 1.2, 0, -where * 90, 0)

  local artifact, elf = pvp:AddArtifactSkill(Example.artifact, side, spirit.attack), pvp:AddElfSkill(side, Example.elf)
  pvp:SetRoleIcon(artifact, '30019')
  pvp:SetDataByID(artifact, RefineLevel, 5)
  pvp:SetRoleIcon(elf, '30039')
  pvp:SetDataByID(elf, Attack, spirit.attack)
end

local function talk(id)
  local lines = Battle.Lines({ 'teaFirst', 'letMeBlow', 'noSneezing' }, 'head_' .. Duel.fighters[id].spirit.id, 3)
  pvp:SetRoleRandomBubble(id, lines, 8)
end

Duel.elf = Example.elf

-- It can be watched, but keeps no record.
function Duel.Example()
  clear(nil, false, Example.seed)
  setUp(0, Trays[0].spirits, 1, Examples)
  setUp(1, (Trays[Example.foe] or Trays[#Trays]).spirits, 1, Examples)
  addHelpers(0)
  addHelpers(1)
  pvp:AddGodSkill(Example.god)
  for _, id in ipairs(Duel.ids) do
    if Duel.fighters[id].spirit.id == Example.talker then talk(id) end
  end
  pvp:Start(false)
  pvp:SetAutoFight(true)
end
