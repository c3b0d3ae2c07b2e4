-- A tea contest: its clock, the cups of energy, speed, rest and skipping. It is fought, or watched again.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local pvp = U.GetPVP()
local Scene = 'Scene/9.motor'
local MenuMusic, FightMusic = 1001, 1003
local LastSeconds, CupFull, Begins, Pauses, Resumes = 1231, 1232, 1233, 617, 618
local Late, Ticking = 15, 10            -- seconds before the end
local Cups, Speeds = 5, 2
local Apart = 72                        -- buttons at the top
local AboveWords = 11                   -- the late time on its paper

local screen = require 'Module/BattlePVP/Ending'        -- brings the functions for the end, the helpers and the heads along

function screen:BuildUI()
  Bind(self, [[txt_time img_late txt_late txt_lose rect_top rect_watching txt_watching btn_speed txt_speed btn_auto txt_auto img_auto btn_pause img_pause btn_skip
    img_energy1 img_energy2 img_energy3 img_energy4 img_energy5
    rect_paused txt_paused btn_rest btn_on btn_home txt_on txt_home]])
  local loader = self.loader
  loader:BindBtn(self.btn_speed_hash, function() self:SetSpeed(self.speed % Speeds + 1) end)
  loader:BindBtn(self.btn_auto_hash, function() self:SetAuto(not self.isAuto) end)
  loader:BindBtn(self.btn_pause_hash, function() self:SetPause(not self.isPaused) end)
  loader:BindBtn(self.btn_skip_hash, function() self:Skip() end)
  for _, button in ipairs { self.btn_rest_hash, self.btn_on_hash } do loader:BindBtn(button, function() self:SetPause(false) end) end
  loader:BindBtn(self.btn_home_hash, function() self:Leave('Lineup') end)
  self:BuildHeads()
  self:BuildHelpers()
  self.isPaused = false
end

-- What is fought: nothing said, the player's own contest; 'watch', his last one again; 'examples', the one that shows it all.
function screen:OnEnter()
  local fight = {}
  self.fight, self.result = fight, nil
  BringField(self, Scene, 'Lineup', function() return self.fight == fight end, self.args[1])
end

function screen:Begin(what)
  self.shape = Contests.LookAtTray()
  self.result, self.isOver, self.hasSkipped = nil, false, false
  self:BeginEnding()
  self:StartFight(what)
  self:LayTable()
  self:BeginHeads()
  self:BeginHelpers(what == 'examples')
  self.energy, self.seconds, self.isLate = nil, nil, nil
  self:SetSpeed(math.max(1, math.min(Speeds, U.GetCache():GetInt('contestSpeed'))))
  self:SetAuto(not Duel.isWatching and (what == 'examples' or U.GetCache():GetInt('contestAuto') == 1))
  self:ShowTexts()
  PlayMusic(FightMusic)
  self.hasBegun = true
  Uncover(self)             -- until now the bare table hid everything
  if Duel.record and not Duel.isWatching then Guide.Begin('contest') end
  if self.isPaused then
    self:Freeze(true)       -- the player was quicker than the tray
  elseif Starter.isAway then
    self:SetPause(true)
  end
  local fight = self.fight
  Run(function()
    while self.fight == fight do
      self:Tick()
      Wait(0)
    end
  end)
end

function screen:StartFight(what)
  if what == 'examples' then return Duel.Example() end
  local record = what == 'watch' and Contests.Last() or nil
  if record then Duel.Start(nil, nil, record) else Duel.Start(Contests.Tray(), Contests.Foe()) end
end

-- On the right lies what the rival has brought along. The examples' has borrowed the tea king's things.
function screen:LayTable()
  local foe = Duel.record and Duel.record.foe or 3
  for i = 1, #Trays do
    local things = U.GetSceneGO('ground', 'ground/contest_' .. i)
    if things then things.Active = i == foe end
  end
end

function screen:ShowTexts()
  local loader = self.loader
  loader:SetTxt(self.txt_auto_hash, Say('auto'))
  loader:SetTxt(self.txt_on_hash, Say('goOnFight'))
  loader:SetTxt(self.txt_home_hash, Say('leaveFight'))
  loader:SetTxt(self.txt_paused_hash, Say('paused'))
  loader:SetTxt(self.txt_watching_hash, Say('watching'))
  loader:SetVisible(Kind.rect_, self.rect_watching_hash, Duel.isWatching)
  loader:SetVisible(Kind.btn_, self.btn_auto_hash, not Duel.isWatching)

  -- Who only watches has no button for tricks: the two beside it move up.
  local right = Duel.isWatching and Apart or 0
  U.SetRectLocalPos(loader:GetGO(Kind.btn_, self.btn_speed_hash), -196 + right, -44, 0)
  U.SetRectLocalPos(loader:GetGO(Kind.btn_, self.btn_skip_hash), -268 + right, -44, 0)
end

function screen:Tick()
  local size = U.GetScreenSize()
  if size.x / size.y ~= self.shape and not pvp:IsAnyHalfPausing() and (self.isOver or not self.isEnding) then self.shape = Contests.LookAtTray() end
  if self.isOver or self.hasSkipped then return end
  self:ShowFallen()
  local energy = pvp:GetEnergyForAtkSide()
  if energy ~= self.energy and not self.isDecided then self:ShowEnergy(energy) end
  self:ShowTime(math.ceil(Duel.SecondsLeft()))
  self:ShowHeads(energy)
  self:ShowHelpers()
end

-- Cups fill one by one and are drunk together.
function screen:ShowEnergy(energy)
  local loader, before = self.loader, self.energy
  for cup = 1, Cups do
    local hash = self['img_energy' .. cup .. '_hash']
    loader:SetImg(hash, cup <= energy and 'cup_full' or 'cup_empty')
    if before and (cup <= energy) ~= (cup <= before) then
      loader:PlayAnimatorByName(Kind.img_, hash, cup <= energy and 'fill' or 'drink')
    end
  end
  if before and energy > before then U.GetAudioMgr():PlayAudio(CupFull) end
  self.energy = energy
end

-- The last seconds stand on paper, with what will happen then. Once the fight is decided, it won't.
function screen:ShowTime(seconds)
  local isUp, isLate = seconds == 0, seconds <= Late and not self.isDecided
  if seconds == self.seconds and isLate == self.isLate then return end
  local loader, isOnPaper = self.loader, isLate or isUp
  loader:SetVisible(Kind.img_, self.img_late_hash, isOnPaper)
  loader:SetVisible(Kind.txt_, self.txt_time_hash, not isOnPaper)
  loader:SetTxt(isOnPaper and self.txt_late_hash or self.txt_time_hash, isUp and Say('timeIsUp') or ('%d:%02d'):format(seconds / 60, seconds % 60))
  loader:SetTxt(self.txt_lose_hash, isUp and '' or Say('thenLost'))
  U.SetRectLocalPos(loader:GetGO(Kind.txt_, self.txt_late_hash), 0, isUp and 0 or AboveWords, 0)
  if isLate and seconds <= Ticking and self.seconds then
    U.GetAudioMgr():PlayAudio(LastSeconds)
    loader:PlayAnimatorByName(Kind.txt_, self.txt_late_hash, 'beat')
  end
  self.seconds, self.isLate = seconds, isLate
end

-- Speed, help, rest and the short way to the end. What was chosen holds for the next contests, too.

function screen:SetSpeed(speed)
  self.speed = speed
  U.GetCache():SaveInt('contestSpeed', speed)
  while pvp:GetBattleSpeed() < speed do pvp:AddSpeed() end
  while pvp:GetBattleSpeed() > speed do pvp:DelSpeed() end
  self.loader:SetTxt(self.txt_speed_hash, '×' .. speed)
end

function screen:SetAuto(isAuto)
  self.isAuto = isAuto
  pvp:SetAutoFight(isAuto)
  if Duel.record and not Duel.isWatching then U.GetCache():SaveInt('contestAuto', isAuto and 1 or 0) end
  self.loader:SetVisible(Kind.img_, self.img_auto_hash, isAuto)
end

function screen:SetPause(isPaused, isSilent)
  if isPaused == self.isPaused or isPaused and (self.isClosing or self.isOver or self.hasSkipped) then return end
  self.isPaused = isPaused
  if self.hasBegun then self:Freeze(isPaused) end
  if not isSilent then U.GetAudioMgr():PlayAudio(isPaused and Pauses or Resumes) end
  SoftenMusic(isPaused)
  self.loader:SetImg(self.img_pause_hash, isPaused and 'sign_play' or 'sign_pause')
  self.loader:SetVisible(Kind.rect_, self.rect_paused_hash, isPaused)
end

function screen:Freeze(isFrozen)
  if isFrozen then pvp:Pause() end
  pvp:PauseAllRender(isFrozen)
  if not isFrozen then pvp:Resume() end
end

function screen:Skip()
  if not self.hasBegun or self.isOver or self.hasSkipped then return end
  self:SetPause(false, true)
  self.hasSkipped = pvp:Skip() or self.isClosing
end

-- The player looks elsewhere.
function screen:Rest()
  if self.fight then self:SetPause(true) end
end

function screen:Back()
  if self.hasBegun then return self:SetPause(not self.isPaused) end
  U.OpenFacade('Lineup', false)     -- a table that has to be downloaded may never come
end

-- To another screen, or to another contest, which is laid out below the bare table.
function screen:Leave(name, what)
  if name ~= 'BattlePVP' then return Go(name, what) end
  local last = self.fight
  PullUp(self, function()
    if self.fight ~= last then return end           -- the player has left
    self:EndFight()
    if what ~= 'watch' then U.GetAudioMgr():PlayAudio(Begins) end
    self.args, self.fight = { what }, {}
    Begin(self, 'Lineup', what)
  end)
end

function screen:OnExit()
  self:EndFight()
  U.SetFps(60)
  PlayMusic(MenuMusic)
  Run(function()
    Wait(0)                 -- whoever closes this may still be telling about the contest
    if self.fight then return end
    pvp:Clear()
    U.ReleaseScene(Scene)
  end)
end

function screen:EndFight()
  self:SetPause(false, true)        -- it does not go on
  self:Hush()
  self.fight, self.result, self.hasBegun = nil, nil, false
  Guide.End('contest')
end

Module('BattlePVP', 'UI/BattlePVP/BattlePVPPanel.tmpl', screen)
