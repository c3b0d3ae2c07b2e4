-- The night watch: coins, lives and waves, speed and rest.

local U, Kind, Objects = Brenk.UtilLua, Brenk.eUIWidgetName, Brenk.UtilGameObject
local Begins = 1206
local GotIn, NearlyLost, LastOne, Coins = 1202, 1204, 1205, 1203
local KingComes, Pauses, Resumes = 1208, 617, 618
local MenuMusic, NightMusic = 1001, 1002
local Speeds = 3
local NumberSeconds, GainSeconds = 0.3, 0.65
local MostFlights, FlightSeconds = 5, 1.5       -- of coins to the purse; more would hide the guests
local HalfHeight, HalfWidth = 9.2, 16.3     -- of the field
local BetweenNights = 0.1   -- seconds, until nothing of the last one is left
local LeafHeight = 2        -- over the store
local bc, proxy = U.GetBattleController(), U.GetBattleProxy()

local screen = require 'Module/BattlePVE/Stands'        -- brings the functions for the stands along
require 'Module/BattlePVE/Hints'                        -- adds those for what the Pot says
require 'Module/BattlePVE/Scenes'                       -- and those for the scenes over a night

function screen:BuildUI()
  Bind(self, [[txt_coin txt_life txt_wave sld_wave btn_speed txt_speed btn_auto txt_auto img_auto btn_pause img_pause txt_hint
    img_jar img_coin img_speaker rect_hint rect_stands rect_ring rect_top rect_lives rect_wave rect_marks rect_paused btn_rest btn_on btn_home txt_on txt_home txt_paused btn_away btn_leave btn_drama
    rect_boss img_boss txt_boss txt_layer sld_boss img_layer img_next]])
  local loader = self.loader
  loader:BindBtn(self.btn_speed_hash, function() self:SetSpeed(self.speed % Speeds + 1) end)
  loader:BindBtn(self.btn_auto_hash, function() self:SetAuto(not self.isAuto) end)
  loader:BindBtn(self.btn_pause_hash, function() self:SetPause(not self.isPaused) end)
  for _, button in ipairs { self.btn_rest_hash, self.btn_on_hash } do loader:BindBtn(button, function() self:SetPause(false) end) end
  loader:BindBtn(self.btn_home_hash, function() self:Leave('Maps') end)
  loader:BindBtn(self.btn_away_hash, function() self:CloseRing() end)
  loader:BindBtn(self.btn_leave_hash, function() self:CloseRing() end)
  loader:BindBtn(self.btn_drama_hash, function() self:OnDramaPressed() end)
  self.choices, self.openStand, self.isPaused, self.isUncovered = {}, nil, false, false      -- a new panel shows none of what the last one did
  self.ring = loader:GetGO(Kind.rect_, self.rect_ring_hash):Find('ring')
end

function screen:OnEnter()
  local map = Maps[self.args[1] or 1]
  local night = {}
  self.map, self.night, self.wave, self.layer = map, night, 0, nil
  U.HideNativeView()
  self.loader:LoadResource('Scene/' .. map.id .. '.motor', function()
    if self.night == night then self:Begin() end
  end)
end

function screen:Begin()
  U.SetFps(30)
  self:FitCamera()
  U.GetMainCam():SetTouch(true)
  Battle.Start(self.map)
  self.coins, self.lives, self.flights = nil, nil, {}
  self:MakeStands()
  self:MakeMarks()
  self:ListenToTaps()
  self:BeginHints()
  self:BeginScenes()
  self:SetSpeed(math.max(1, U.GetCache():GetInt('speed')))
  self:SetAuto(U.GetCache():GetInt('auto') == 1)
  self.loader:SetTxt(self.txt_auto_hash, Say('auto'))
  self.loader:SetTxt(self.txt_on_hash, Say('goOn'))
  self.loader:SetTxt(self.txt_home_hash, Say('goHome'))
  self.loader:SetTxt(self.txt_paused_hash, Say('paused'))
  PlayMusic(NightMusic)
  self.hasBegun = true
  Uncover(self)             -- until now the sky hid everything
  if self.map.id == 1 then Guide.Begin('night') end
  if self.isPaused then bc:PauseBattle() end        -- the player was quicker than the map
  local night = self.night
  Run(function()
    while self.night == night do
      self:Tick()
      Wait(0)
    end
  end)
end

-- The whole width of the field is seen in any window; what a narrow one has more in height shows more of the garden.
function screen:FitCamera()
  local size = U.GetScreenSize()
  self.shape = size.x / size.y
  U.GetMainCam():SetCameraParams(0, 20, self.map.cameraZ, 55, 0, 0, 1, 0, -17, 17, 10, -10, 7, math.max(HalfHeight, HalfWidth / self.shape))
end

local Gain = {}
Gain.__index = Gain
function Gain:BuildUI() Bind(self, 'txt_gain') end

-- What a fallen guest leaves, over the place where he fell.
function screen:ShowGain(id)
  local guest = Battle.Guest(id)
  if not guest or Enemies[guest.kind].coins == 0 then return end

  local go, at = self.loader:AddPrefabChild(Kind.rect_, self.rect_stands_hash, 'UI/BattlePVE/gain.tmpl'), guest.entity.PosCurrent
  local gain = setmetatable({}, Gain)
  gain = self.loader:AddUIComponent(go, gain) or gain
  gain.loader:SetTxt(gain.txt_gain_hash, '+' .. Enemies[guest.kind].coins)
  U.SetUIPosByWorldPos(go, at.x, at.y, at.z)
  Run(function()
    Wait(GainSeconds)
    Objects.DestroySelf(go)
  end)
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

function screen:Tick()
  local size = U.GetScreenSize()
  if size.x / size.y ~= self.shape then self:FitCamera() end
  if Battle.over then return end
  for number, place in ipairs(self.map.stands) do
    U.SetUIPosByWorldPos(self.stands[number].go, place[1], 0, place[2])
    self.stands[number]:Show()
  end
  self:ShowNumbers()
  self:ShowWave()
  self:ShowBoss()
  self:CheckScenes()
  if not self.scene then self:GiveHints() end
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
      U.GetAudioMgr():PlayAudio(lives == 0 and LastOne or lives == 3 and NearlyLost or GotIn)
      loader:PlayAnimatorByName(Kind.rect_, self.rect_lives_hash, 'lose')
    end
    self.lives = lives
  end
end

function screen:ShowWave()
  local wave = Battle.Wave()
  self.loader:SetSldValue(self.sld_wave_hash, math.min(1, Battle.Seconds() / self.length))
  if wave == self.wave and wave > 0 then return end
  if wave > 0 then
    U.GetAudioMgr():PlayAudio(Begins)
    self.loader:PlayAnimatorByName(Kind.rect_, self.rect_wave_hash, 'begin')
    U.PlayAnimator(self.marks[wave], 'burn')
  end
  self.wave = wave
  self.loader:SetTxt(self.txt_wave_hash, Say('wave', math.max(1, wave), #self.map.waves))
end

local Layers = 5

function screen:HideBoss()
  self.hasBoss = false
  self.loader:SetVisible(Kind.rect_, self.rect_boss_hash, false)
end

function screen:ShowBoss()
  local boss = Battle.Boss()
  local loader = self.loader
  if (boss ~= nil) ~= (self.hasBoss == true) then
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

-- Speed, help and rest.

-- What was chosen holds for the next nights, too.
function screen:SetSpeed(speed)
  self.speed = speed
  U.GetCache():SaveInt('speed', speed)
  proxy:SetSpeed(speed)
  self.loader:SetTxt(self.txt_speed_hash, '×' .. speed)
end

function screen:SetAuto(isAuto)
  self.isAuto, proxy.IsAutoFight = isAuto, isAuto
  U.GetCache():SaveInt('auto', isAuto and 1 or 0)
  self.loader:SetVisible(Kind.img_, self.img_auto_hash, isAuto)
end

function screen:SetPause(isPaused)
  if isPaused == self.isPaused then return end
  if isPaused and (self.scene or self.hasBegun and Battle.over) then return end     -- the night waits for a scene anyway
  if self.openStand then self:CloseRing() end
  self.isPaused = isPaused
  if isPaused then bc:PauseBattle() else bc:ResumeBattle() end
  U.GetAudioMgr():PlayAudio(isPaused and Pauses or Resumes)
  SoftenMusic(isPaused)
  self.loader:SetImg(self.img_pause_hash, isPaused and 'sign_play' or 'sign_pause')
  self.loader:SetVisible(Kind.rect_, self.rect_paused_hash, isPaused)
end

-- The player looks elsewhere.
function screen:Rest()
  if self.night then self:SetPause(true) end
end

function screen:Back()
  if self.isAiming then
    U.CastRangeOnClickCancelRect()
  elseif self.openStand then
    self:CloseRing()
  elseif self.hasBegun then
    self:SetPause(not self.isPaused)
  end
end

-- The end.

function screen:OnBattleOver()
  Guide.End('night')
  self:CloseRing()
  self:ShowHint(nil)
  self:EndScene()
  self:HideBoss()
end

-- A leaf for each life that is left flies from the store to the jar.
function screen:BringLeaves(done)
  EndMusic(true)
  local path = self.map.lines[1]
  local goal = path[#path]
  FlyLeaves(self.loader, { goal[1], LeafHeight, goal[2] }, self.loader:GetGO(Kind.img_, self.img_jar_hash), Battle.Lives(), done)
end

-- To another screen, or to another night. The same map stays where it is.
function screen:Leave(name, map)
  if name ~= 'BattlePVE' then return Go(name, map) end
  if map ~= self.map.id then
    return PullUp(self, function()
      U.CloseFacade(name)
      Wait(BetweenNights)
      U.OpenFacade(name, false, map)
    end)
  end
  self:EndNight()
  Run(function()
    Wait(BetweenNights)
    if not self.night then self:OnEnter() end
  end)
end

function screen:OnExit()
  self:EndNight('Scene/' .. self.map.id .. '.motor')
  U.SetFps(60)
  PlayMusic(MenuMusic)
end

function screen:EndNight(scene)
  self:SetPause(false)
  self:CloseRing()
  self:ShowHint(nil)
  self:EndScene()
  self.night = nil
  if not self.hasBegun then return end
  if self.isAiming then self:HideTop(false) end
  self.hasBegun = false
  Guide.End('night')
  self:StopListening()
  for _, stand in ipairs(self.stands) do Objects.DestroySelf(stand.go) end
  for _, mark in ipairs(self.marks) do Objects.DestroySelf(mark) end
  Run(function()
    Wait(0)                 -- whoever closes this may still be telling about the battle
    Battle.End()
    if scene then U.ReleaseScene(scene) end
  end)
end

function screen:FlyCoins(id)
  local now, flights = U.GetTime(), self.flights
  while flights[1] and flights[1] < now do table.remove(flights, 1) end
  if #flights == MostFlights then return end
  flights[#flights + 1] = now + FlightSeconds
  bc:FlyEffectByID(id, 'Battle/Pendant/coin.tmpl', self.loader:GetGO(Kind.img_, self.img_coin_hash))
end

On('AttackerDead', function(pair)
  if not screen.hasBegun then return end            -- a battle without this screen
  screen:FlyCoins(pair[1])
  U.GetAudioMgr():PlayAudio(Coins)
  screen:ShowGain(pair[1])
end)

-- While a trick is aimed or a scene plays.
function screen:HideTop(isHidden)
  self.isAiming, self.aimEnd = isHidden, U.GetTime()
  SoftenMusic(isHidden)
  Guide.OnAim(isHidden)
  self.loader:SetVisible(Kind.rect_, self.rect_top_hash, not isHidden)
  self.loader:SetVisible(Kind.rect_, self.rect_stands_hash, not isHidden)
end

OnView('HideTopRightUI', function(isHidden)
  if screen.hasBegun then screen:HideTop(isHidden) end
end)

Module('BattlePVE', 'UI/BattlePVE/BattlePVEPanel.tmpl', screen)
