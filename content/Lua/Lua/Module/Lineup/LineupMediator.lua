-- Before a tea contest: who stands where on the tray, and against whom.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local pvp = U.GetPVP()
local Refused, Chosen, Lifted, Landed, Begins = 616, 612, 1217, 1211, 1233
local Near = 56             -- so far from its middle a saucer is still meant
local Places = 6
local Apart, Row = 162, 1136          -- of the slips; as wide as all of them may be
local NoteSeconds = 3
local Flight = 0.22
local BetweenFoes = 0.04
local Settled = 0.45        -- seconds until everything lies where it belongs

local Paper, Used, Whole, Pale = { 255, 255, 255 }, { 185, 172, 152 }, 1, 0.6
local Left = 0.3            -- how much is seen of a head where it was lifted

local Slip = {}
Slip.__index = Slip
function Slip:BuildUI()
  Bind(self, 'empty_pull btn_spirit img_paper img_head txt_name txt_trick')
  local loader, screen = self.loader, self.screen
  loader:BindBtn(self.btn_spirit_hash, function() screen:Click(self) end)
  local function below(point) return U.GetMainCam():GetEyesightPos(point) end
  loader:BindImgDrag(self.empty_pull_hash,
    function(point) screen:Pull(self, below(point)) end,
    function(point) screen:Drag(below(point), self) end,
    function(point) screen:LetGo(below(point), self) end)
end

function Slip:Show(isOnTray, isHeld)
  local loader, name = self.loader, Say(self.spirit.name)
  loader:SetImg(self.img_head_hash, 'head_' .. self.spirit.id)
  loader:SetTxt(self.txt_name_hash, isOnTray and name or '<b>' .. name .. '</b>')
  loader:SetTxt(self.txt_trick_hash, SayIfAny('trick' .. self.spirit.id))
  loader:SetColor32(Kind.img_, self.img_paper_hash, unpack(isOnTray and Used or Paper))
  loader:SetAlpha(Kind.img_, self.img_head_hash, isHeld and Left or isOnTray and Pale or Whole)
  U.SetRectLocalPos(self.go, self.x, isOnTray and 0 or 8, 0)
end

-- He is glad to be there.
local function nod(view, widget) view.loader:PlayAnimatorByName(Kind.img_, view[widget .. '_hash'], 'ready') end

local screen = {}

function screen:BuildUI()
  Bind(self, [[btn_close btn_replay btn_fight txt_mine txt_theirs txt_front txt_theirFront txt_camps txt_fight txt_replay
    rect_mine rect_spirits img_home rect_finger img_finger rect_note txt_note]])
  for i = 1, Places do Bind(self, ('rect_slot%d img_slot%d img_foe%d'):format(i, i, i)) end
  local loader = self.loader
  loader:BindBtn(self.btn_close_hash, function() self:Back() end)
  loader:BindBtn(self.btn_replay_hash, function() self:Watch() end)
  loader:BindBtn(self.btn_fight_hash, function() self:Fight() end)
  for foe = 1, #Trays do
    Bind(self, ('btn_foe%d txt_foe%d img_foe%don'):format(foe, foe, foe))
    if self:HasSlip(foe) then
      loader:SetVisible(Kind.btn_, self['btn_foe' .. foe .. '_hash'], true)
      loader:BindBtn(self['btn_foe' .. foe .. '_hash'], function() self:Choose(foe) end)
    end
  end
  self.finger = loader:GetGO(Kind.rect_, self.rect_finger_hash)
  self:MakeSlips()
end

-- Whether the template has a slip for this rival. The others come when those before them are beaten.
function screen:HasSlip(foe)
  return self['btn_foe' .. foe .. '_hash'] and self['txt_foe' .. foe .. '_hash'] and self['img_foe' .. foe .. 'on_hash']
end

function screen:MakeSlips()
  self.slips = {}
  local ids = {}
  for id in pairs(Spirits) do ids[#ids + 1] = id end
  table.sort(ids)
  local size = math.min(1, Row / (Apart * #ids))
  for number, id in ipairs(ids) do
    local go = self.loader:AddPrefabChild(Kind.rect_, self.rect_spirits_hash, 'UI/Lineup/spirit.tmpl')
    local slip = setmetatable({ go = go, x = (number - (#ids + 1) / 2) * Apart * size, spirit = Spirits[id], screen = self }, Slip)
    U.SetLocalScale(go, size, size, 1)
    self.slips[id] = self.loader:AddUIComponent(go, slip) or slip
  end
end

-- The table comes up before the night of the title, and sinks again.
screen.exits = { Main = 'sink' }
function screen:Back()
  Guide.End('lineup')
  Go('Main')
end

function screen:OnEnter()
  self.tray, self.foe, self.held = Contests.Tray(), Contests.Foe(), nil
  Contests.LookAtTray()
  pvp:InitTeamEdit()
  self.isOpen = true
  self.loader:SetVisible(Kind.img_, self.img_home_hash, false)
  self.loader:PlayAnimByName(self.from == 'Main' and 'rise' or 'open')
  self.loader:SetVisible(Kind.btn_, self.btn_replay_hash, Contests.HasLast())
  for label, text in pairs { txt_mine = 'myTray', txt_front = 'front', txt_theirFront = 'front', txt_camps = 'campsBeat', txt_replay = 'lastFight' } do
    self.loader:SetTxt(self[label .. '_hash'], Say(text))
  end
  self.loader:SetTxt(self.txt_fight_hash, Say('beginFight', Duel.limit / 60, Duel.limit % 60))
  self:ShowTray()
  self:ShowFoe()
  Run(function()
    Wait(Settled)
    if self.isOpen then Guide.Begin('lineup') end
  end)
end

function screen:OnExit()
  Guide.End('lineup')
  self:Drop()
  self.isOpen = false
  pvp:ClearTeamEdit()
end

function screen:ShowTray()
  local isOnTray, held = {}, self.held or {}
  for place, id in ipairs(self.tray) do
    isOnTray[id] = true
    self:ShowHead('img_slot' .. place, id, held.place == place and Left or Whole)
  end
  for id, slip in pairs(self.slips) do slip:Show(isOnTray[id], held.slip == slip) end
  self:ShowLanding(nil)
end

function screen:ShowHead(widget, id, alpha)
  local loader, hash = self.loader, self[widget .. '_hash']
  loader:SetVisible(Kind.img_, hash, id > 0)
  if id == 0 then return end
  loader:SetImg(hash, 'head_' .. id)
  loader:SetAlpha(Kind.img_, hash, alpha or 1)
end

-- A stroke of light round the saucer on which somebody would land: below the finger, or for the next slip that is pressed.
function screen:ShowLanding(place)
  place = place or not self.held and Contests.Count(self.tray) < Contests.most and self:FirstEmpty()
  for i = 1, Places do
    self:Saucer(i):Find('landing').Active = i == place
  end
end

function screen:FirstEmpty()
  for place, id in ipairs(self.tray) do
    if id == 0 then return place end
  end
end

-- Their tray and how strong they are: one can plan against them.

function screen:Choose(foe)
  local isNew = foe ~= self.foe
  if isNew then U.GetAudioMgr():PlayAudio(Chosen) end
  self.foe = foe
  Contests.KeepFoe(foe)
  self:ShowFoe()
  if isNew then self:BringFoes() end
end

-- They come one after the other.
function screen:BringFoes()
  local foe, spirits = self.foe, Trays[self.foe].spirits
  for place in ipairs(spirits) do self:ShowHead('img_foe' .. place, 0) end
  Run(function()
    for place, id in ipairs(spirits) do
      if self.foe ~= foe or not self.isOpen then return end
      if id > 0 then
        self:ShowHead('img_foe' .. place, id)
        nod(self, 'img_foe' .. place)
        Wait(BetweenFoes)
      end
    end
  end)
end

function screen:ShowFoe()
  local loader = self.loader
  for foe, tray in ipairs(Trays) do
    if self:HasSlip(foe) then
      local name = Say(tray.name)
      loader:SetVisible(Kind.img_, self['img_foe' .. foe .. 'on_hash'], foe == self.foe)
      loader:SetTxt(self['txt_foe' .. foe .. '_hash'], foe == self.foe and '<color=#ffc46bff>' .. name .. '</color>' or name)
    end
  end
  local theirs = Trays[self.foe]
  loader:SetTxt(self.txt_theirs_hash, Say('theirTray', Say(theirs.name)))
  for place, id in ipairs(theirs.spirits) do self:ShowHead('img_foe' .. place, id) end
end

-- Moving somebody.

function screen:Click(slip)
  if self.held then return self:Drop() end
  for place, id in ipairs(self.tray) do
    if id == slip.spirit.id then return self:TakeOff(place) end
  end
  if Contests.Count(self.tray) >= Contests.most then return self:Refuse('tooMany', slip.go) end
  local place = self:FirstEmpty()
  self.tray[place] = slip.spirit.id
  self:Keep()
  self:Land(slip.go, place)
end

-- He flies home to his slip, from his saucer or from where he was let go.
function screen:TakeOff(place, from)
  local id = self.tray[place]
  if Contests.Count(self.tray) < 2 then return self:Refuse('tooFew', self.slips[id].go) end
  self.tray[place] = 0
  U.GetAudioMgr():PlayAudio(Chosen)
  self:Keep()
  self:FlyHome(id, from or self:Saucer(place))
end

function screen:Keep()
  Contests.KeepTray(self.tray)
  self:ShowTray()
end

function screen:Saucer(place) return self.loader:GetGO(Kind.rect_, self['rect_slot' .. place .. '_hash']) end

-- His head flies to its saucer, above all others.
function screen:Land(from, place)
  local head = self.loader:GetGO(Kind.img_, self['img_slot' .. place .. '_hash'])
  self.loader:ReParent(Kind.rect_, self['rect_slot' .. place .. '_hash'])
  U.SetPosByGO(head, from)
  U.PlayMoveTween(head, self:Saucer(place), Flight, function() if self.isOpen then nod(self, 'img_slot' .. place) end end)
  U.GetAudioMgr():PlayAudio(Landed)
end

function screen:FlyHome(id, from)
  local home, slip = self.loader:GetGO(Kind.img_, self.img_home_hash), self.slips[id]
  U.KillTween(self.flight)
  self:ShowHead('img_home', id)
  slip.loader:SetAlpha(Kind.img_, slip.img_head_hash, Left)
  U.SetPosByGO(home, from)
  self.flight = U.PlayMoveTween(home, slip.go, Flight, function()
    if not self.isOpen then return end
    home.Active = false
    self:ShowTray()
    nod(slip, 'img_head')
  end)
end

function screen:Refuse(why, slip)
  U.GetAudioMgr():PlayAudio(Refused)
  if slip then U.PlayAnimator(slip, 'shake') end
  self:Tell(Say(why))
end

function screen:Tell(sentence)
  local turn = {}
  self.note = turn
  self.loader:SetTxt(self.txt_note_hash, sentence)
  self.loader:SetVisible(Kind.rect_, self.rect_note_hash, true)
  Run(function()
    Wait(NoteSeconds)
    if self.note == turn and self.isOpen then self.loader:SetVisible(Kind.rect_, self.rect_note_hash, false) end
  end)
end

-- A finger on the tray, or one that has pulled somebody from the row below. It is told where on the ground of the fight it
-- is; below it lies a saucer, or none. Only one finger moves somebody: with a second one, whoever is held drops where he was.

function screen:PlaceBelow(point)
  U.SetUIPosByWorldPos(self.finger, point.x, point.y, point.z)
  local at, tray = self.finger.LocalPosition, self.loader:GetGO(Kind.rect_, self.rect_mine_hash).LocalPosition
  for place = 1, Places do
    local saucer = self:Saucer(place).LocalPosition
    local x, y = tray.x + saucer.x - at.x, tray.y + saucer.y - at.y
    if x * x + y * y < Near * Near then return place end
  end
end

function screen:Lift(point)
  if self.held then return self:Drop() end
  local place = self:PlaceBelow(point)
  if not place or self.tray[place] == 0 then return end
  pvp:SetEditDragMode(true)
  self:Hold({ id = self.tray[place], place = place }, place)
end

-- He may stand on the tray already.
function screen:Pull(slip, point)
  if self.held then return self:Drop() end
  local held = { id = slip.spirit.id, slip = slip }
  for place, id in ipairs(self.tray) do
    if id == held.id then held.place = place end
  end
  self:Hold(held, self:PlaceBelow(point))
end

function screen:Hold(held, place)
  self.held = held
  U.GetAudioMgr():PlayAudio(Lifted)
  self:ShowHead('img_finger', held.id)
  self:ShowTray()
  self:ShowLanding(place)
end

-- Whoever was pulled from below follows the finger on his slip, others the one on the tray.
function screen:HeldBy(slip)
  local held = self.held
  return held and held.slip == slip and held or nil
end

function screen:Drag(point, slip)
  local held = self:HeldBy(slip)
  if not held then return end
  local place = self:PlaceBelow(point)
  held.hasLeft = held.hasLeft or place ~= held.place
  self:ShowLanding(place)
end

-- Two change places, or a new one takes the place of whoever stood there. Whoever is let go beside the tray leaves it, and so
-- does one who was only pressed; who was pulled from below goes back there.
function screen:LetGo(point, slip)
  local held, to = self:HeldBy(slip), self:PlaceBelow(point)
  if not held then return end
  self:Drop()
  if to and to ~= held.place then return self:Put(held, to) end
  if not held.slip and not (to and held.hasLeft) then self:TakeOff(held.place, self.finger) end
end

function screen:Put(held, place)
  local before = self.tray[place]
  if not held.place and before == 0 and Contests.Count(self.tray) >= Contests.most then return self:Refuse('tooMany', held.slip.go) end
  self.tray[place] = held.id
  if held.place then self.tray[held.place] = before end
  U.GetAudioMgr():PlayAudio(Landed)
  self:Keep()
  nod(self, 'img_slot' .. place)
  if before == 0 then return end
  if held.place then self:Land(self:Saucer(place), held.place) else self:FlyHome(before, self:Saucer(place)) end
end

-- Nobody is held any more, and nobody has moved.
function screen:Drop()
  if not self.held then return end
  self.held = nil
  pvp:SetEditDragMode(false)
  self.loader:SetVisible(Kind.img_, self.img_finger_hash, false)
  self:ShowTray()
end

-- The player looks elsewhere.
function screen:Rest() self:Drop() end

OnView('PVPTouchStartEvent', function(point) if screen.isOpen then screen:Lift(point) end end)
OnView('PVPEditDragEvent', function(_, point) if screen.isOpen then screen:Drag(point) end end)
OnView('PVPEditDragEnd', function(point, isCutOff)
  if not screen.isOpen then return end
  if isCutOff then screen:Drop() else screen:LetGo(point) end
end)

-- To the fight.

function screen:Fight()
  Guide.Learn('fight')
  U.GetAudioMgr():PlayAudio(Begins)
  Go('BattlePVP')
end

function screen:Watch()
  local record, why = Contests.Last()
  if not record then
    U.GetAudioMgr():PlayAudio(Refused)
    return self:Tell(why)
  end
  Go('BattlePVP', 'watch')
end

Module('Lineup', 'UI/Lineup/LineupPanel.tmpl', screen)
