-- The night watch from its beginning to its end, speed and rest.

local U, Kind, Objects = Brenk.UtilLua, Brenk.eUIWidgetName, Brenk.UtilGameObject
local Pauses, Resumes = 617, 618
local MenuMusic, NightMusic = 1001, 1002
local Speeds = 3
local HalfHeight, HalfWidth = 9.2, 16.3     -- of the field, and of what may be seen: where it fits, no finger moves it
local BetweenNights = 0.1   -- seconds, until nothing of the last one is left
local LeafHeight = 2        -- over the store
local bc, proxy = U.GetBattleController(), U.GetBattleProxy()

local screen = require 'Module/BattlePVE/Stands'        -- brings the functions for the stands along
require 'Module/BattlePVE/Ring'                         -- adds those for the ring of choices around one of them
require 'Module/BattlePVE/Top'                          -- adds those for coins, lives and waves
require 'Module/BattlePVE/Hints'                        -- adds those for what the Pot says
require 'Module/BattlePVE/Scenes'                       -- and those for the scenes over a night

function screen:BuildUI()
  Bind(self, [[txt_coin txt_life txt_wave sld_wave btn_speed txt_speed btn_auto txt_auto img_auto btn_pause img_pause txt_hint
    img_jar img_coin img_speaker rect_hint rect_stands rect_ring rect_top rect_lives rect_wave rect_marks rect_paused btn_rest btn_on btn_home txt_on txt_home txt_paused btn_away btn_leave btn_drama
    rect_boss img_boss txt_boss txt_layer sld_boss img_layer img_next rect_said img_said txt_speaker txt_said
    img_morning img_ink img_light]])
  local loader = self.loader
  loader:BindBtn(self.btn_speed_hash, function() self:SetSpeed(self.speed % Speeds + 1) end)
  loader:BindBtn(self.btn_auto_hash, function() self:SetAuto(not self.isAuto) end)
  loader:BindBtn(self.btn_pause_hash, function() self:SetPause(not self.isPaused) end)
  for _, button in ipairs { self.btn_rest_hash, self.btn_on_hash } do loader:BindBtn(button, function() self:SetPause(false) end) end
  loader:BindBtn(self.btn_home_hash, function() self:Leave('Maps') end)
  loader:BindBtn(self.btn_away_hash, function() self:CloseRing() end)
  loader:BindBtn(self.btn_leave_hash, function() self:CloseRing() end)
  loader:BindBtn(self.btn_drama_hash, function() self:OnDramaPressed() end)
  self.choices, self.openStand, self.isPaused = {}, nil, false      -- a new panel shows none of what the last one did
  self.ring = loader:GetGO(Kind.rect_, self.rect_ring_hash):Find('ring')
end

function screen:OnEnter()
  local map = Maps[self.args[1]] or Maps[1]
  local night = {}
  self.map, self.night = map, night
  BringField(self, 'Scene/' .. map.id .. '.motor', 'Maps', function() return self.night == night end)
end

function screen:Begin()
  U.SetFps(30)
  self:FitCamera()
  U.GetMainCam():SetTouch(true)
  Battle.Start(self.map)
  self:MakeStands()
  self:LoadCircle()
  self:BeginTop()
  self:ListenToTaps()
  self:BeginHints()
  self:BeginScenes()
  self:SetSpeed(math.max(1, math.min(Speeds, U.GetCache():GetInt('speed'))))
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
  if Starter.isAway then self:Rest() end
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
  U.GetMainCam():SetCameraParams(0, 20, self.map.cameraZ, 55, 0, 0, 1, 0,
    -HalfWidth, HalfWidth, HalfHeight, -HalfHeight, 7, math.max(HalfHeight, HalfWidth / self.shape))
  if self.openStand then self:PlaceRing() end
end

function screen:Tick()
  local size = U.GetScreenSize()
  if size.x / size.y ~= self.shape then self:FitCamera() end
  self:TimeFlights()
  if Battle.over then return end
  for number, place in ipairs(self.map.stands) do
    U.SetUIPosByWorldPos(self.stands[number].go, place[1], 0, place[2])
    self.stands[number]:Show()
  end
  self:ShowCircle()
  self:HushHelper()
  self:ShowNumbers()
  self:ShowWave()
  self:ShowBoss()
  self:CheckScenes()
  if not self.scene then self:GiveHints() end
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

function screen:SetPause(isPaused, isSilent)
  if isPaused == self.isPaused then return end
  if isPaused and (self.scene or self.hasBegun and Battle.over) then return end     -- the night waits for a scene anyway
  if self.openStand then self:CloseRing() end
  self.isPaused = isPaused
  if isPaused then bc:PauseBattle() else bc:ResumeBattle() end
  if isPaused then                                          -- nothing hangs where the slip comes
    U.CloseFacade('NoTargetTip')
    for _, tower in pairs(Battle.towers) do bc:ClearBubbleByID(tower.entity.ID) end
  end
  if not isSilent then U.GetAudioMgr():PlayAudio(isPaused and Pauses or Resumes) end
  SoftenMusic(isPaused)
  self.loader:SetImg(self.img_pause_hash, isPaused and 'sign_play' or 'sign_pause')
  self.loader:SetVisible(Kind.rect_, self.rect_paused_hash, isPaused)
end

-- The player looks elsewhere.
function screen:Rest()
  if self.night then self:SetPause(true) end
end

function screen:Back()
  if self.scene then
    self:SkipScene()
  elseif self.isAiming then
    U.CastRangeOnClickCancelRect()
  elseif self.openStand then
    self:CloseRing()
  elseif self.hasBegun then
    self:SetPause(not self.isPaused)
  else
    U.OpenFacade('Maps', false)     -- a garden that has to be downloaded may never come
  end
end

-- The end.

function screen:OnBattleOver()
  Guide.End('night')
  self:ShowNumbers()        -- the last guest pays, too
  self:CloseRing()
  self:ShowHint(nil)
  self:EndScene()
  self:HideBoss()
end

-- A leaf for each life that is left flies from the store to the jar.
function screen:BringLeaves(done)
  EndMusic(true)            -- so early that the sheet hangs still at its last chord
  self:BringMorning()
  local path = self.map.lines[1]
  local goal = path[#path]
  FlyLeaves(self.loader, { goal[1], LeafHeight, goal[2] }, self.loader:GetGO(Kind.img_, self.img_jar_hash), Battle.Lives(), done)
end

-- To another screen, or to another night: the sky closes over this one and opens over that.
function screen:Leave(name, map)
  if name ~= 'BattlePVE' then return Go(name, map) end
  local last = self.night
  PullUp(self, function()
    if self.night ~= last then return end           -- the player has left
    self:EndNight(map ~= self.map.id and 'Scene/' .. self.map.id .. '.motor')
    local next = {}
    self.args, self.night = { map }, next
    Wait(BetweenNights)
    if self.night == next then self:OnEnter() end
  end)
end

function screen:OnExit()
  self:EndNight('Scene/' .. self.map.id .. '.motor')
  U.SetFps(60)
  PlayMusic(MenuMusic)
end

function screen:EndNight(scene)
  self:SetPause(false, true)        -- it does not go on
  self:CloseRing()
  self:ShowHint(nil)
  self:EndScene()
  self.night = nil
  if self.hasBegun then self:ClearField() end
  Run(function()
    Wait(0)                 -- whoever closes this may still be telling about the battle
    Battle.End()
    if scene then U.ReleaseScene(scene) end
  end)
end

function screen:ClearField()
  if self.isAiming then self:HideTop(false) end
  self.hasBegun = false
  Guide.End('night')
  self:StopListening()
  self:DropCircle()
  for _, stand in ipairs(self.stands) do Objects.DestroySelf(stand.go) end
  for _, mark in ipairs(self.marks) do Objects.DestroySelf(mark) end
end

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
