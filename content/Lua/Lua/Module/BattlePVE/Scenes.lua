-- The scenes that are played over a night. The night waits for them.

local U, Kind, Objects = Brenk.UtilLua, Brenk.eUIWidgetName, Brenk.UtilGameObject
local PotSpeaks = 1218
local ReadingSeconds = 4
local SecondsBeforeBoss = 2
local Sides, Least = 96, 300     -- of the bubble around its line
local InkFalls = 0.25           -- seconds
local LatestBegin = 3           -- seconds after which nobody waits for a scene any more
local bc = U.GetBattleController()

local screen = require 'Module/BattlePVE/Stands'

-- By map, with the lines that are said, in their order. Those without a speaker are the hero's. A morning melts into light.
local Scenes = {
  [3] = {
    king = { { speaker = 2006, key = 'kingClaims' }, { key = 'heroAnswers', seconds = 3 } },
    dawn = { isMorning = true },
  },
}

-- The order in which they stand in a scene.
local Friends = { 1001, 1002, 1003, 1004, 1005 }

function screen:BeginScenes()
  self.scene, self.playedScenes, self.bossFrame = nil, {}, Battle.boss and Battle.boss.frame
  for _, sheet in ipairs { self.img_morning_hash, self.img_ink_hash, self.img_light_hash } do self.loader:SetVisible(Kind.img_, sheet, false) end
end

-- The Pot, or whoever stands on the first stand that is taken.
local function findHero()
  local hero
  for stand in ipairs(Battle.map.stands) do
    local tower = Battle.towers[stand]
    if tower and tower.id == Friends[1] then return stand, tower.id end
    if tower and not hero then hero = stand end
  end
  return hero, hero and Battle.towers[hero].id
end

-- The hero has his own place.
local function chooseFriends(hero)
  local isThere = {}
  for _, tower in pairs(Battle.towers) do isThere[tower.id] = tower.id ~= hero end
  U.ClearHideNodes()
  for number, id in ipairs(Friends) do
    if not isThere[id] then U.AddHideNodes(number - 1) end
  end
end

-- A veil that is to lift lies over everything at once.
local function cover(sheet)
  screen.loader:SetAlpha(Kind.img_, sheet, 1)
  screen.loader:SetVisible(Kind.img_, sheet, true)
end

local function liftInk()
  cover(screen.img_ink_hash)
  Objects.PlayAnimByName(screen.loader:GetGO(Kind.img_, screen.img_ink_hash), 'lift')
end

-- The night stands still while the ink falls. The scene itself holds it, too.
local function release(scene)
  if scene.isHeld then bc:ResumeBattle() end
  scene.isHeld = false
end

-- While the ink falls the scene is loaded. Below the ink its stage is set, for which the night has to move.
local function begin(scene, name)
  local start, isLoaded = U.GetTime(), false
  local function isLate() return U.GetTime() - start > LatestBegin end
  screen.loader:LoadResource('Battle/CutScene/' .. name .. '.tmpl', function() isLoaded = true end)
  repeat
    Wait(0)
    if screen.scene ~= scene then return end
  until scene.isSkipped or isLoaded and U.GetTime() - start >= InkFalls or isLate()
  if scene.isSkipped then return screen:GoOn() end

  local stand, hero = findHero()
  scene.hero, start = hero, U.GetTime()
  chooseFriends(hero)
  release(scene)
  Battle.PlayScene(name, stand)
  repeat
    Wait(0)
    if screen.scene ~= scene then return end
  until screen.isAiming or isLate()
  if not screen.isAiming then return screen:GoOn() end
  if scene.isSkipped then return U.SkipCutScene() end
  scene.isOn = true
  liftInk()
end

-- True when a scene plays or begins now. Each is played once in a night.
function screen:PlayScene(name)
  if self.scene then return true end
  local lines = (Scenes[self.map.id] or {})[name]
  if not lines or self.playedScenes[name] then return false end
  local scene = { lines = lines, isHeld = true }
  self.playedScenes[name], self.scene = true, scene
  self:CloseRing()
  U.CastRangeOnClickCancelRect()
  self:ShowHint(nil)
  bc:PauseBattle()
  SoftenMusic(true)
  self.loader:SetVisible(Kind.btn_, self.btn_drama_hash, true)
  self.loader:SetVisible(Kind.img_, self.img_ink_hash, true)
  Run(function() begin(scene, name) end)
  return true
end

-- The player has seen enough, maybe before it has begun.
function screen:SkipScene()
  if self.scene.isOn then U.SkipCutScene() else self.scene.isSkipped = true end
end

function screen:EndScene()
  local scene = self.scene
  if not scene then return end
  self.scene = nil
  release(scene)
  SoftenMusic(false)
  U.ClearHideNodes()
  self.loader:SetVisible(Kind.btn_, self.btn_drama_hash, false)
  self.loader:SetVisible(Kind.rect_, self.rect_said_hash, false)
  U.SetRenderSettings()         -- a morning has brought its own light
end

-- The night after a scene, played or not, comes out from behind its veil. Whoever looked away meanwhile finds it waiting.
function screen:GoOn()
  local scene = self.scene
  self:EndScene()
  if scene and scene.isOn and scene.lines.isMorning then
    self.loader:SetVisible(Kind.img_, self.img_ink_hash, false)
    cover(self.img_light_hash)
  elseif scene then
    liftInk()
  end
  if Starter.isAway then self:Rest() end
end

-- The night is won: its field lies in the first light.
function screen:BringMorning() self.loader:SetVisible(Kind.img_, self.img_morning_hash, true) end

-- Before the one with a bar of his own comes.
function screen:CheckScenes()
  if self.bossFrame and not self.isPaused and Battle.Seconds() >= self.bossFrame / 30 - SecondsBeforeBoss then self:PlayScene('king') end
end

function screen:WriteSaid(speaker, line)
  local loader = self.loader
  loader:SetVisible(Kind.rect_, self.rect_said_hash, true)      -- only what is there can be measured
  loader:SetImg(self.img_said_hash, 'head_' .. speaker)
  loader:SetTxt(self.txt_speaker_hash, Say((Towers[speaker] or Enemies[speaker]).name))
  loader:SetTxt(self.txt_said_hash, line)
  loader:SetWidth(Kind.rect_, self.rect_said_hash, math.max(Least, loader:GetPreferredWidth(Kind.txt_, self.txt_said_hash) + Sides))
end

local function showLine(scene, speaker, key, seconds, isDialogue)
  local line = { isDialogue = isDialogue }
  scene.line = line
  screen:WriteSaid(speaker, Say(key))
  U.GetAudioMgr():PlayAudio(Enemies[speaker] and Enemies[speaker].hurtSound or PotSpeaks)
  SoftenMusic(false)
  Run(function()
    Wait(seconds)
    if screen.scene == scene and scene.line == line then screen:EndLine() end
  end)
end

function screen:EndLine()
  local line = self.scene.line
  self.scene.line = nil
  self.loader:SetVisible(Kind.rect_, self.rect_said_hash, false)
  if line.isDialogue then bc:CutScene1DramaCallBack() end
end

-- A press anywhere.
function screen:OnDramaPressed()
  if self.scene and self.scene.line and self.scene.line.isDialogue then self:EndLine() end
end

-- What nobody says is left out.
On('CutSceneWaitDrama', function(number)
  local scene = screen.scene
  local line = scene and scene.lines[number]
  local speaker = line and (line.speaker or scene.hero)
  if Towers[speaker] or Enemies[speaker] then return showLine(scene, speaker, line.key, line.seconds or ReadingSeconds, true) end
  if speaker then U.LogNormal('Scenes.lua: there is no speaker ' .. speaker .. ' for "' .. line.key .. '".') end
  bc:CutScene1DramaCallBack()
end)

On('ShowLineTip', function(key, seconds)
  if screen.scene then showLine(screen.scene, screen.scene.hero or Friends[1], key, seconds, false) end
end)

OnView('FinishCutScene', function()
  if screen.hasBegun then screen:GoOn() end
end)
