-- The scenes that are played over a night. The night waits for them.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Speaks = 1218
local ReadingSeconds = 4
local SecondsBeforeBoss = 2
local Sides, Least = 96, 300     -- of the bubble around its line
local LatestBegin = 3           -- seconds after which nobody waits for a scene any more
local bc = U.GetBattleController()

local screen = require 'Module/BattlePVE/Stands'

-- By map, with the lines that are said, in their order. Those without a speaker are the hero's.
local Scenes = {
  [3] = {
    king = { { speaker = 2006, key = 'kingClaims' }, { key = 'heroAnswers' } },
    dawn = {},
  },
}

-- The order in which they stand in a scene.
local Friends = { 1001, 1002, 1003, 1004, 1005 }

function screen:BeginScenes()
  self.scene, self.playedScenes, self.bossFrame = nil, {}, Battle.boss and Battle.boss.frame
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

-- True when a scene plays or begins now. Each is played once in a night.
function screen:PlayScene(name)
  if self.scene then return true end
  local lines, night = (Scenes[self.map.id] or {})[name], self.night
  if not lines or self.playedScenes[name] then return false end
  self.playedScenes[name], self.scene = true, { lines = lines }
  self:CloseRing()
  U.CastRangeOnClickCancelRect()
  self:ShowHint(nil)
  self.loader:SetVisible(Kind.btn_, self.btn_drama_hash, true)
  local scene = self.scene
  Run(function()
    Wait(0)                     -- whoever tells about the battle has to finish first
    if self.night ~= night or self.scene ~= scene then return end
    local stand, hero = findHero()
    scene.hero = hero
    chooseFriends(hero)
    Battle.PlayScene(name, stand)
    Wait(LatestBegin)
    if self.scene == scene and not self.isAiming then self:EndScene() end
  end)
  return true
end

function screen:EndScene()
  if not self.scene then return end
  self.scene = nil
  U.ClearHideNodes()
  self.loader:SetVisible(Kind.btn_, self.btn_drama_hash, false)
  self.loader:SetVisible(Kind.rect_, self.rect_said_hash, false)
  U.SetRenderSettings()         -- a morning has brought its own light
end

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
  U.GetAudioMgr():PlayAudio(Speaks)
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

On('CutSceneWaitDrama', function(number)
  local scene = screen.scene
  local line = scene and scene.lines[number]
  local speaker = line and (line.speaker or scene.hero)
  if not speaker then return bc:CutScene1DramaCallBack() end
  showLine(scene, speaker, line.key, ReadingSeconds, true)
end)

On('ShowLineTip', function(key, seconds)
  if screen.scene then showLine(screen.scene, screen.scene.hero or Friends[1], key, seconds, false) end
end)

OnView('FinishCutScene', function()
  if not screen.hasBegun then return end
  screen:EndScene()
  if Starter.isAway then screen:Rest() end
end)
