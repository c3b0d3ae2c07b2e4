-- The heads below a tea contest: each shows whether his trick can be cast, and if not, why.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local pvp = U.GetPVP()
local Ready, Refused = 1207, 616
local Apart, Height = 112, 68
local Steps = 50            -- of a shade that sinks

-- How a head looks: its colour and how much of it is seen.
local Looks = {
  ready   = { 255, 255, 255, alpha = 1 },
  cooling = { 255, 255, 255, alpha = 1 },
  resting = { 255, 255, 255, alpha = 1 },       -- there is nothing to press
  poor    = { 140, 134, 128, alpha = 1 },
  gone    = { 140, 134, 128, alpha = 0.45 },
}

local Head = {}
Head.__index = Head

function Head:BuildUI() Bind(self, 'img_halo img_head img_cd txt_cd txt_cost sld_hp') end

-- Somebody new: the panel may have served a fight before.
function Head:Begin(id, number, count)
  local fighter = Duel.fighters[id]
  self.id, self.station, self.skill = id, fighter.station, pvp:GetActiveSkill(id)
  self.cost, self.state, self.seconds, self.shade, self.hp = self.skill.CastEnergyCost, nil, nil, nil, nil
  self.loader:SetImg(self.img_head_hash, 'head_' .. fighter.spirit.id)
  self.loader:SetTxt(self.txt_cost_hash, self.cost)
  U.SetRectLocalPos(self.go, (number - (count + 1) / 2) * Apart, Height, 0)
end

function Head:Show(energy, isDecided)
  local hp = pvp:GetHpPercent(0, self.station)
  if hp ~= self.hp then
    self.hp = hp
    self.loader:SetSldValue(self.sld_hp_hash, hp)
  end

  local seconds = hp > 0 and not isDecided and self.skill.CurCDSeconds or 0
  self:ShowState(hp <= 0 and 'gone' or isDecided and 'resting' or seconds > 0 and 'cooling' or energy < self.cost and 'poor'
    or Duel.isWatching and 'resting' or 'ready')
  if seconds > 0 then self:ShowTime(seconds) end
end

function Head:ShowState(state)
  if state == self.state then return end
  local loader, look, isCooling = self.loader, Looks[state], state == 'cooling'
  if state == 'ready' and self.state then
    U.GetAudioMgr():PlayAudio(Ready)
    loader:PlayAnimatorByName(Kind.img_, self.img_head_hash, 'ready')
  elseif isCooling and (self.state == 'ready' or self.state == 'resting') then
    loader:PlayAnimatorByName(Kind.img_, self.img_head_hash, 'cast')
  end
  self.state, self.seconds, self.shade = state, nil, nil
  loader:SetVisible(Kind.img_, self.img_halo_hash, state == 'ready')
  loader:SetVisible(Kind.img_, self.img_cd_hash, isCooling)
  loader:SetVisible(Kind.txt_, self.txt_cd_hash, isCooling)
  loader:SetColor32(Kind.img_, self.img_head_hash, unpack(look))
  loader:SetAlpha(Kind.img_, self.img_head_hash, look.alpha)
end

function Head:ShowTime(seconds)
  local whole, shade = math.ceil(seconds), math.ceil(math.max(0, 1 - self.skill.CurCDPercent) * Steps)
  if whole ~= self.seconds then
    self.seconds = whole
    self.loader:SetTxt(self.txt_cd_hash, whole)
  end
  if shade ~= self.shade then
    self.shade = shade
    self.loader:SetImgFillAmount(self.img_cd_hash, shade / Steps)
  end
end

local screen = {}
local Heads = 5
local Patience = 2          -- seconds that a press waits for its moment

function screen:BuildHeads()
  self.all, self.heads = {}, {}
  for i = 1, Heads do
    Bind(self, 'btn_hero' .. i)
    local go = self.loader:GetGO(Kind.btn_, self['btn_hero' .. i .. '_hash'])
    local head = setmetatable({ go = go }, Head)
    self.all[i] = self.loader:AddUIComponent(go, head) or head
    self.loader:BindBtn(self['btn_hero' .. i .. '_hash'], function() self:Press(i) end)
  end
end

function screen:BeginHeads()
  self.heads = {}
  for i, head in ipairs(self.all) do
    head.go.Active = Duel.ids[i] ~= nil
    head.deadline = nil
    if Duel.ids[i] then
      self.heads[i] = head
      head:Begin(Duel.ids[i], i, #Duel.ids)
    end
  end
end

-- A trick that only a walk or somebody else's trick keeps from being cast comes at the first chance.
function screen:Press(number)
  local head = self.heads[number]
  if not head or Duel.isWatching or self.isPaused or self.isDecided then return end
  if Duel.Cast(number) then return end
  if head.state == 'gone' then return U.GetAudioMgr():PlayAudio(Refused) end
  if head.state ~= 'ready' then U.GetAudioMgr():PlayAudio(Refused) end
  head.deadline = U.GetTime() + Patience
end

function screen:ShowHeads(energy)
  for number, head in ipairs(self.heads) do
    head:Show(energy, self.isDecided)
    if head.deadline and (U.GetTime() > head.deadline or Duel.Cast(number)) then head.deadline = nil end
  end
end

return screen
