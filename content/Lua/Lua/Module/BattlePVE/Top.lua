-- What a night tells its player: coins, lives and waves at the top, the king's bar, and what a fallen guest leaves.

local U, Kind, Objects = Brenk.UtilLua, Brenk.eUIWidgetName, Brenk.UtilGameObject
local Begins = 1206
local GotIn, NearlyLost, LastOne, Coins = 1202, 1204, 1205, 1203
local FewLives = 3
local KingComes = 1208
local NumberSeconds, GainSeconds = 0.3, 0.65
local GainWidth, GainHeight = 62, 24
local SumSeconds, SumWidth, SumDepth = 0.4, 3, 2.5      -- who falls so soon and so near adds his coins to the last ones
local MostFlights, FlightSeconds = 5, 1.08      -- of coins to the purse; more would hide the guests
local Layers = 5                                -- of the king's bar
local bc, proxy = U.GetBattleController(), U.GetBattleProxy()

local screen = require 'Module/BattlePVE/Stands'

function screen:BeginTop()
  self.wave, self.layer, self.coins, self.lives, self.gain = nil, nil, nil, nil, nil
  self.flights, self.flightTime = {}, U.GetTime()
  self:HideBoss()
  self:MakeMarks()
end

-- A flag on the incense stick for each wave.
function screen:MakeMarks()
  self.marks = {}
  local waves = self.map.waves
  self.length = waves[#waves].at + 20
  for _, wave in ipairs(waves) do
    local mark = self.loader:AddPrefabChild(Kind.rect_, self.rect_marks_hash, 'UI/BattlePVE/mark.tmpl')
    self.marks[#self.marks + 1] = mark
    U.SetRectLocalPos(mark, (wave.at / self.length - 0.5) * 260, 14, 0)
  end
end

function screen:ShowNumbers()
  local loader = self.loader
  if self.coins ~= Battle.coins then
    if self.coins then loader:SetTxtNumberAnim(self.txt_coin_hash, Battle.coins, NumberSeconds) else loader:SetTxt(self.txt_coin_hash, Battle.coins) end
    if self.coins and Battle.coins > self.coins then loader:PlayAnimatorByName(Kind.img_, self.img_coin_hash, 'jump') end
    self.coins = Battle.coins
    if self.openStand then self:ShowRing() end
  end
  local lives = Battle.Lives()
  if self.lives ~= lives then
    loader:SetTxt(self.txt_life_hash, lives)
    if self.lives then
      U.GetAudioMgr():PlayAudio(lives == 0 and LastOne or lives <= FewLives and self.lives > FewLives and NearlyLost or GotIn)
      loader:PlayAnimatorByName(Kind.rect_, self.rect_lives_hash, 'lose')
    end
    self.lives = lives
  end
end

function screen:ShowWave()
  local wave = Battle.Wave()
  self.loader:SetSldValue(self.sld_wave_hash, math.min(1, Battle.Seconds() / self.length))
  if wave == self.wave then return end
  if wave > 0 then
    U.GetAudioMgr():PlayAudio(Begins)
    self.loader:PlayAnimatorByName(Kind.rect_, self.rect_wave_hash, 'begin')
    U.PlayAnimator(self.marks[wave], 'burn')
  end
  self.wave = wave
  self.loader:SetTxt(self.txt_wave_hash, Say('wave', math.max(1, wave), #self.map.waves))
end

function screen:HideBoss()
  self.hasBoss = false
  self.loader:SetVisible(Kind.rect_, self.rect_boss_hash, false)
end

function screen:ShowBoss()
  local boss = Battle.Boss()
  local loader = self.loader
  if (boss ~= nil) ~= self.hasBoss then
    self.hasBoss = boss ~= nil
    loader:SetVisible(Kind.rect_, self.rect_boss_hash, self.hasBoss)
    if boss then
      U.GetAudioMgr():PlayAudio(KingComes)
      loader:SetImg(self.img_boss_hash, 'head_' .. boss.ConfigId)
      loader:SetTxt(self.txt_boss_hash, Say(Enemies[boss.ConfigId].name))
    end
  end
  if not boss then return end
  local rest = math.max(0, boss.HpRatio) * Layers
  local layer = math.max(1, math.ceil(rest))
  loader:SetSldValue(self.sld_boss_hash, rest == 0 and 0 or rest - layer + 1)
  if layer == self.layer then return end
  self.layer = layer
  loader:SetTxt(self.txt_layer_hash, '×' .. layer)
  loader:SetImg(self.img_layer_hash, 'fb_boss_blood_' .. layer)
  loader:SetVisible(Kind.img_, self.img_next_hash, layer > 1)
  if layer > 1 then loader:SetImg(self.img_next_hash, 'fb_boss_blood_' .. layer - 1) end
end

local Gain = {}
Gain.__index = Gain
function Gain:BuildUI() Bind(self, 'txt_gain') end

function Gain:Add(coins)
  self.coins, self.time = self.coins + coins, U.GetTime()
  self.loader:SetTxt(self.txt_gain_hash, '+' .. self.coins)
end

-- What a fallen guest leaves, on his body. Numbers leave it its place for one sum, which takes in nobody who falls later.
function screen:ShowGain(guest)
  local at, last, coins = guest.entity.PosCurrent, self.gain, Enemies[guest.kind].coins
  if last and U.GetTime() - last.since < SumSeconds and math.abs(at.x - last.x) < SumWidth and math.abs(at.z - last.z) < SumDepth then
    last:Add(coins)
    last.go.Active = false      -- it pops up once more
    last.go.Active = true
    return
  end

  local go = self.loader:AddPrefabChild(Kind.rect_, self.rect_stands_hash, 'UI/BattlePVE/gain.tmpl')
  local gain = setmetatable({ go = go, x = at.x, z = at.z, coins = 0, since = U.GetTime() }, Gain)
  gain = self.loader:AddUIComponent(go, gain) or gain
  self.gain = gain
  gain:Add(coins)
  bc:PlaceOnBody(go, guest.entity, GainWidth, GainHeight, SumSeconds + GainSeconds)
  Run(function()
    repeat Wait(0) until U.GetTime() - gain.time >= GainSeconds
    if self.gain == gain then self.gain = nil end
    Objects.DestroySelf(go)
  end)
end

-- Once a frame. Coins in the air wait while the battle rests, and so does the dawn after the king's fall.
function screen:TimeFlights()
  local now, flights = U.GetTime(), self.flights
  if proxy.IsPause and not Battle.over then
    local rest = now - self.flightTime
    for i = 1, #flights do flights[i] = flights[i] + rest end
    if Battle.kingFell then Battle.kingFell = Battle.kingFell + rest end
  end
  self.flightTime = now
end

function screen:AreCoinsFlying()
  local now, flights = U.GetTime(), self.flights
  while flights[1] and flights[1] < now do table.remove(flights, 1) end
  return #flights > 0
end

function screen:FlyCoins(id)
  if self:AreCoinsFlying() and #self.flights == MostFlights then return end
  self.flights[#self.flights + 1] = U.GetTime() + FlightSeconds
  bc:FlyEffectByID(id, 'Battle/Pendant/coin.tmpl', self.loader:GetGO(Kind.img_, self.img_coin_hash))
end

On('AttackerDead', function(pair)
  if not screen.hasBegun then return end            -- a battle without this screen
  local guest = Battle.Guest(pair[1])
  if not guest or Enemies[guest.kind].coins == 0 then return end
  screen:FlyCoins(guest.id)
  U.GetAudioMgr():PlayAudio(Coins)
  screen:ShowGain(guest)
end)
