-- A night watch: sets up a map, builds and sells towers, pays for guests, and says when it is over.

local U = Brenk.UtilLua
local bc, proxy = U.GetBattleController(), U.GetBattleProxy()

local FramesPerSecond = 30
local Lanes = 3                 -- side by side on every line; guests take them in turn
local SoldFor = 0.6
local SecondsToShowOff = 15     -- that a tower has nobody to shoot at
local BossBar = 3
local Lands = 12                -- frames until a helper who is called has landed and may throw
local KingBursts = 3.1          -- seconds from his fall until the dawn may begin: his smoke has gone, and the jar has spoken
local FlagHeight = 2.9
local Normal = 1                -- in a battle of type 2 guests who have got through begin anew
local MostGuests = 1000         -- in a night, with all who are called
local JarBreaks = 0.6           -- seconds that its sound has for itself

Battle = { towers = {} }

-- Which jar the guests are after, by map.
CfgNumPath = {}
for id in pairs(Maps) do CfgNumPath[id] = { flag = 1 } end

local function setUpField(map)
  bc:SetMap(map.id)
  bc:SetIsShowEndPoint(true)
  for line, points in ipairs(map.lines) do
    for _, p in ipairs(points) do bc:AddAttackPath(line, p[1], 0, p[2]) end
    proxy:AddBirthPoint(points[1][1], 0, points[1][2])
  end
  local goal = map.lines[1][#map.lines[1]]
  bc:AddWall(map.lives, map.lineIds, 1)
  bc:AddEndPoint(1, goal[1], 0, goal[2], map.lives)
end

local function expect(guest, kind, frame)
  local row = { id = guest.ID, kind = kind, frame = frame, entity = guest }
  Battle.guests[#Battle.guests + 1] = row
  if Enemies[kind].bar == BossBar then Battle.boss = row end
end

local function setUpWaves(map)
  for _, wave in ipairs(map.waves) do
    for _, group in ipairs(wave.groups) do
      for i = 0, group.count - 1 do
        local seconds = wave.at + (group.delay or 0) + i * group.gap
        local guest, frame = Battle.Enemy(group.enemy, 100), math.floor(seconds * FramesPerSecond)
        bc:SetEnemyData(guest, frame, group.line, i % Lanes, nil)
        expect(guest, group.enemy, frame)
      end
    end
  end
end

-- These stay from battle to battle unless somebody sets them.
local function setUpRules()
  proxy.IsCanSetFire, proxy.IsShowKillBubble, proxy.InstanceGetEnergy = true, true, false
  proxy.AttackCountCutDamage, proxy.KillAllMonsterAtFrame, proxy.IsForceNoCrit, proxy.FlagHpOffset = 0, 0, false, FlagHeight
  proxy.IsWin, proxy.IsAutoFight, bc.Type = false, false, Normal
  proxy:SetSpeed(1)
  bc:SetTowerKillBubbles(Battle.Lines({ 'handsOff', 'leaveTea', 'weAreClosed' }, '', 2, 1))  -- after the big ones only, and not over their smoke
end

-- Lines for speech bubbles; whoever speaks says one of them. Without an icon they stand in the middle.
function Battle.Lines(keys, icon, seconds, delay)
  local lines = bc:GetBubbleData()
  for _, key in ipairs(keys) do
    local line = bc:GetBubbleDataUnit()
    line.text, line.duration, line.icon, line.scaleX = Say(key), seconds, icon, 1
    line.poxXText, line.widthText, line.offsetY, line.delay = icon == '' and 0 or 24, 140, 24, delay or 0
    lines:AddBubbleData(line)
  end
  return lines
end

function Battle.Start(map)
  bc:Clear()
  bc:Init()
  Battle.map, Battle.coins, Battle.towers, Battle.over = map, map.coins, {}, false
  Battle.guests, Battle.boss, Battle.result, Battle.kingFell = {}, nil, nil, nil
  setUpField(map)
  Battle.Place(map.first.tower, map.first.stand, 1)
  setUpWaves(map)
  setUpRules()
  bc:StartBattle()
end

local Endless = 2147483647      -- health that no map and no wave changes; the bar counts what was taken

function Battle.Enemy(id, hpPercent)
  local data, enemy = Enemies[id], bc:GetEnemy(id)
  enemy.ViewAssetPath, enemy.Name, enemy.Height = 'Battle/Role/' .. id .. '.tmpl', data.name, data.height or 0
  enemy:InitHp(data.hp == Endless and Endless or math.min(Endless, math.ceil(data.hp * Battle.map.hpFactor * hpPercent / 100)))
  enemy.PhysicalDefense, enemy.MagicDefense, enemy.AttackType, enemy.DefenseType = data.phyDef, data.magDef, 1, data.defenseType
  enemy.ConsumeLife, enemy.Energy, enemy.HpBarType = data.lives, data.energy, data.bar
  enemy.HurtAudioId, enemy.DeadAudioId = data.hurtSound or 0, data.deadSound
  enemy:SetColliderSize(1.6, 1.8, 1.6, enemy.Height, 0.5)
  enemy:SetMoveSpeed(data.speed)
  if data.skill then bc:AddNormalSkill(enemy, data.skill, 1, -1, -1) end
  return enemy
end

local Underneath = '6'         -- the part of a model that the others stand on

-- How a tower comes to its stand.
local FromAbove, Renewed, ThroughScene = 1, 3, 4

-- Puts a tower on a stand, free of charge.
function Battle.Place(id, stand, level, showUp, yaw)
  local data, place = Towers[id], Battle.map.stands[stand]
  local tower = bc:GetTower(id, place[1], 0, place[2], data.damageType)
  tower.ViewAssetPath = 'Battle/Constellation/' .. id .. '.tmpl'
  tower.PhysicalAttack, tower.AttackType, tower.DefenseType = data.attack[level], data.attackType, 1
  tower.AttackSpeed, tower.EnergyRecovorPerFrame = data.speed, 0.1      -- before the skills, which take their timing from it
  tower.TowerIndex, tower.UniqueId, tower.astro, tower.ShowUp = stand, id * 100 + stand, 1, showUp or FromAbove
  tower.idleToActFrame = SecondsToShowOff
  if level > 1 then tower:AddDecoration(Underneath, 'Battle/Deco/saucer' .. level .. '.tmpl') end
  tower:InitHp(1)
  tower:SetColliderSize(2.2, 2.6, 2.2, 0, 0.9)
  bc:AddSkillById(tower, data.normal[level], 1)
  bc:AddSkillById(tower, data.trick, 1)
  if level > 1 then bc:SetSkillRange(tower, data.normal[level], 0.5 * (level - 1)) end
  if yaw then tower.BodyYaw = yaw end
  local throw = tower.NormalSkill
  if throw and tower.ShowUp == FromAbove then throw.CurrentWaitFrame = proxy.Datas.FrameCount + Lands - throw.CalcWaitFrame end
  bc:AddEntity(tower)
  Battle.towers[stand] = { id = id, level = level, entity = tower, isComing = tower.ShowUp == FromAbove }
end

local function pay(price)
  if not price or price > Battle.coins then return false end
  Battle.coins = Battle.coins - price
  return true
end

-- False: the stand is taken, or there are too few coins.
function Battle.Build(id, stand)
  if Battle.towers[stand] or not pay(Towers[id].price[1]) then return false end
  Battle.Place(id, stand, 1)
  return true
end

-- Whoever stands there comes anew, keeps his energy and looks where he looked.
local function renew(stand, level, showUp)
  local old = Battle.towers[stand]
  local energy, yaw = old.entity.CurEnergy, old.entity.BodyYaw
  bc:RemoveTowerByIndex(stand)
  Battle.Place(old.id, stand, level, showUp, yaw)
  local new = Battle.towers[stand].entity
  new.CurEnergy = energy
  new:TakeOver(old.entity)
end

function Battle.Upgrade(stand)
  local old = Battle.towers[stand]
  if not old or not pay(Towers[old.id].price[old.level + 1]) then return false end
  renew(stand, old.level + 1, Renewed)
  return true
end

-- Plays a scene over the battle, with whoever stands there as its hero, if anybody does.
function Battle.PlayScene(name, stand)
  proxy.CutSceneResName = 'Battle/CutScene/' .. name .. '.tmpl'
  if stand then renew(stand, Battle.towers[stand].level, ThroughScene) else U.PlayCutScene() end
end

-- What a tower brings when it goes.
function Battle.Worth(stand)
  local tower, paid = Battle.towers[stand], 0
  for level = 1, tower.level do paid = paid + Towers[tower.id].price[level] end
  return math.floor(paid * SoldFor)
end

function Battle.Sell(stand)
  local tower, place = Battle.towers[stand], Battle.map.stands[stand]
  Battle.coins = Battle.coins + Battle.Worth(stand)
  bc:RemoveTowerByIndex(stand)

  -- What he has thrown goes on, in the name of one who has his place but never comes onto the field.
  bc:GetTower(tower.id, place[1], 0, place[2], 1):TakeOver(tower.entity)
  Battle.towers[stand] = nil
end

-- Whether one of his kind stands somewhere.
function Battle.HasHelper(id)
  for _, tower in pairs(Battle.towers) do
    if tower.id == id then return true end
  end
  return false
end

-- Which choice of the ring calls him; nil: nobody can call him on this map.
function Battle.Choice(id)
  for number, helper in ipairs(Battle.map.towers) do
    if helper == id then return number end
  end
end

function Battle.Guest(id)
  for _, guest in ipairs(Battle.guests) do
    if guest.id == id then return guest end
  end
end

-- The one with a bar of its own, while it is on the field.
function Battle.Boss()
  local boss = Battle.boss
  return boss and Battle.IsOnField(boss.id) and boss.entity or nil
end

function Battle.IsOnField(id) return proxy:IsEntityInBattle(id) and not proxy:IsEntityDead(id) end
function Battle.Lives() return proxy.Datas.comWallHP.CurHP end
function Battle.Seconds() return proxy.Datas.FrameCount / FramesPerSecond end

-- The last wave that has begun; 0 before the first.
function Battle.Wave()
  local seconds, wave = Battle.Seconds(), 0
  for number, next in ipairs(Battle.map.waves) do if next.at <= seconds then wave = number end end
  return wave
end

-- Only who has been killed pays.
U.AddLuaListener(1, U.GetHash('MonsterDeadEvent'), function(id)
  Battle.coins = Battle.coins + Enemies[id].coins
  if Enemies[id].bar == BossBar then Battle.kingFell = U.GetTime() end
end)

-- Somebody calls for a guest, who is put on his way. After so many nobody comes any more: a guest who leaves others of his own
-- kind behind when he falls would fill the field, and the night would never end.
local function call(kind, hpPercent, send)
  if #Battle.guests >= MostGuests then return end
  local guest = Battle.Enemy(kind, hpPercent)
  send(guest)
  expect(guest, kind, proxy.Datas.FrameCount)
end

-- A boss calls for guests.
On('BattleBossSummon', function(summon)
  call(summon.MonsterId, summon.HpPercent, function(guest)
    guest:SetPosition(summon.SummonPos.x, 0, summon.SummonPos.z)
    bc:SetAttackPathForBossSummon(guest, summon)
    bc:AddDelayEntity(guest)
  end)
end)

-- So does a skill, by its row of CfgSummon. Where that knows no place for them, they walk on from whoever calls.
On('BattleEnemySummon', function(summon)
  local row = summon.Config
  for i = 1, summon.Count do
    call(row.monster, row.hpPercent > 0 and row.hpPercent or 100, function(guest)
      guest:SetPosition(summon.SummonPos.x, 0, summon.SummonPos.z)
      bc:SetAttackPathInSummonLine(guest, summon)
      bc:SetAttackPathInSummonAngle(guest, summon, i)
    end)
  end
end)

-- Where a bullet has come down, one climbs out of it.
On('BattleBulletSpawnEnemy', function(bullet)
  call(bullet.monsterID, 100, function(guest)
    guest:SetPosition(bullet.pos.x, 0, bullet.pos.z)
    bc:SetAttackPathInSpawnBullet(guest, bullet)
    bc:AddDelayEntity(guest)
  end)
end)

-- Comes in every frame once nobody is left.
On('BattleCheckEnd', function()
  local lost = proxy.Datas.comWallHP:IsEnd()
  if Battle.over or not lost and not proxy.IsAttackAllDead then return end
  if not lost and Battle.kingFell and U.GetTime() - Battle.kingFell < KingBursts then return end
  local screen = Screens and Screens.BattlePVE
  if not lost and screen and screen.hasBegun and screen:PlayScene('dawn') then return end     -- it comes again after the scene
  Battle.over, proxy.IsWin = true, not lost
  Battle.result = GetOutcome(not lost)
  U.Dispatch(1, U.GetHash('BattleEndBattle'))
  if not screen or not screen.hasBegun then return end

  screen:OnBattleOver()
  local night = screen.night
  local function show()
    Run(function()
      repeat Wait(0) until not screen:AreCoinsFlying()
      if screen.night ~= night then return end      -- the player has left
      screen:SetPause(false)
      U.OpenFacade('Result', false)
    end)
  end
  if not lost then return screen:BringLeaves(show) end
  U.PlayLoserAnim(show)
  Run(function()
    Wait(JarBreaks)
    if screen.night == night then EndMusic(false) end
  end)
end)

-- Nothing of it is left for the next one.
function Battle.End()
  bc:EndBattle()
  bc:Clear()
  Battle.towers, Battle.boss, Battle.result = {}, nil, nil
end
