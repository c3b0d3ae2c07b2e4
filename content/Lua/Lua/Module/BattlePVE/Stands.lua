-- The stands of the night watch with those who help, and the ring of choices around one of them.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Refused, Built, Upgraded, Sold, Opened = 616, 1211, 1212, 1213, 1214
local Dear, Cheap = '#b4342b', '#2e2622'
local SecondsToLand = 0.5       -- for somebody new, who comes from above
local BeforeRanges = 9500       -- the layer of touches that hears of a tap before those who show ranges
local bc = U.GetBattleController()

-- A place to build on, or the tag of whoever stands there.
local Stand = {}
Stand.__index = Stand

function Stand:BuildUI()
  Bind(self, 'btn_stand btn_tag rect_tag img_paper txt_price img_up img_pip1 img_pip2 img_pip3')
  local function open() self.screen:OpenRing(self.number) end
  self.loader:BindBtn(self.btn_stand_hash, open)
  self.loader:BindBtn(self.btn_tag_hash, open)
end

function Stand:Show()
  local tower, loader, isChoosing = Battle.towers[self.number], self.loader, self.screen.openStand ~= nil
  if tower and not self.isTaken then self.lands = U.GetTime() + SecondsToLand end
  self.isTaken = tower ~= nil
  local price = tower and Towers[tower.id].price[tower.level + 1]
  local canPay = (price or 0) <= Battle.coins
  local hasLanded = tower ~= nil and U.GetTime() >= self.lands
  local look = tower and tower.id .. ' ' .. tower.level .. (canPay and ' ' or '!') .. (isChoosing and '?' or '') .. (hasLanded and '' or '^') or ''
  if look == self.look then return end

  self.look = look
  -- Who stands there is pressed for his trick, unless the player is choosing.
  loader:SetVisible(Kind.btn_, self.btn_stand_hash, tower == nil or isChoosing)
  loader:SetVisible(Kind.rect_, self.rect_tag_hash, hasLanded)
  if not tower then return end
  loader:SetTxt(self.txt_price_hash, price and ('<color=%sff>%d</color>'):format(canPay and Cheap or Dear, price) or '')
  loader:SetVisible(Kind.img_, self.img_up_hash, price ~= nil)
  loader:SetVisible(Kind.img_, self.img_paper_hash, price ~= nil)
  for level = 1, 3 do loader:SetVisible(Kind.img_, self['img_pip' .. level .. '_hash'], level <= tower.level) end
end

-- One of those who can be called, or what can be done with the one who stands there.
local Choice = {}
Choice.__index = Choice

function Choice:BuildUI()
  Bind(self, 'btn_choice img_saucer img_head img_sign img_coin txt_price txt_use')
  self.loader:BindBtn(self.btn_choice_hash, function() self.act() end)
end

function Choice:Show(choice)
  local loader, isDear = self.loader, choice.price > Battle.coins and not choice.isGift
  self.act = function() if isDear then U.GetAudioMgr():PlayAudio(Refused) else choice.act() end end
  loader:SetVisible(Kind.img_, self.img_head_hash, choice.head ~= nil)
  loader:SetVisible(Kind.img_, self.img_saucer_hash, choice.sign ~= nil)
  loader:SetVisible(Kind.img_, self.img_sign_hash, choice.sign ~= nil)
  if choice.head then loader:SetImg(self.img_head_hash, choice.head) end
  if choice.sign then loader:SetImg(self.img_sign_hash, choice.sign) end
  loader:SetTxt(self.txt_price_hash, ('<color=%sff>%d</color>'):format(isDear and Dear or Cheap, choice.price))
  loader:SetTxt(self.txt_use_hash, choice.use)
end

-- Where so many of them stand around the ring.
local Places = {
  [1] = { { 112, 10 } },
  [2] = { { -112, 10 }, { 112, 10 } },
  [3] = { { -128, 4 }, { 0, 116 }, { 128, 4 } },
  [4] = { { -128, -16 }, { -66, 112 }, { 66, 112 }, { 128, -16 } },
  [5] = { { -124, -60 }, { -124, 70 }, { 0, 124 }, { 124, 70 }, { 124, -60 } },
}

local screen = {}

function screen:MakeStands()
  self.stands = {}
  for number in ipairs(self.map.stands) do
    local go = self.loader:AddPrefabChild(Kind.rect_, self.rect_stands_hash, 'UI/BattlePVE/stand.tmpl')
    go.Name = 'stand' .. number
    local stand = setmetatable({ go = go, number = number, screen = self }, Stand)
    self.stands[number] = self.loader:AddUIComponent(go, stand) or stand
  end
end

-- The ring around a stand.

function screen:OpenRing(stand)
  if Battle.over or self.isPaused then return end
  if self.openStand == stand then return self:CloseRing() end
  self.openStand = stand
  self.loader:SetVisible(Kind.btn_, self.btn_away_hash, true)
  self.loader:SetVisible(Kind.rect_, self.rect_ring_hash, true)
  self:ShowRing()
  local place = self.map.stands[stand]
  U.SetUIPosByWorldPos(self.ring, place[1], 0, place[2])
  self:KeepRingOnScreen()
  U.GetAudioMgr():PlayAudio(Opened)
  bc:ShowRange(Battle.towers[stand] and Battle.towers[stand].entity)
end

function screen:ShowRing()
  local stand = self.openStand
  local tower = Battle.towers[stand]
  self:ShowChoices(tower and self:GetWork(stand, tower) or self:GetFriends(stand))
end

function screen:KeepRingOnScreen()
  local at, size, edge, top = self.ring.LocalPosition, U.GetScreenSize(), 202, 264      -- below the coins
  U.SetLocalPos(self.ring, math.max(edge - size.x / 2, math.min(size.x / 2 - edge, at.x)), math.max(100 - size.y / 2, math.min(size.y / 2 - top, at.y)), 0)
end

function screen:CloseRing()
  self.openStand = nil
  self.loader:SetVisible(Kind.btn_, self.btn_away_hash, false)
  self.loader:SetVisible(Kind.rect_, self.rect_ring_hash, false)
  bc:ShowRange(nil)
end

function screen:ShowChoices(choices)
  for i = #self.choices + 1, #choices do
    local go = self.loader:AddPrefabChildByParent(self.ring, 'UI/BattlePVE/choice.tmpl')
    go.Name = 'choice' .. i
    local choice = setmetatable({ go = go }, Choice)
    self.choices[i] = self.loader:AddUIComponent(go, choice) or choice
  end
  for i, shown in ipairs(self.choices) do
    shown.go.Active = choices[i] ~= nil
    if choices[i] then
      local place = Places[#choices][i]
      U.SetRectLocalPos(shown.go, place[1], place[2], 0)
      shown:Show(choices[i])
    end
  end
end

function screen:GetFriends(stand)
  local choices = {}
  for i, id in ipairs(self.map.towers) do
    choices[i] = { head = 'head_' .. id, price = Towers[id].price[1], use = Say('use' .. id), act = function()
      local isBuilt = Battle.Build(id, stand)
      self:CloseRing()
      if not isBuilt then return end
      U.GetAudioMgr():PlayAudio(Built)
      self:ShowReach(stand)
    end }
  end
  return choices
end

-- How far somebody new reaches, for a moment after he has landed.
function screen:ShowReach(stand)
  local tower, night = Battle.towers[stand], self.night
  local function isThere() return self.night == night and not Battle.over and Battle.towers[stand] == tower and not self.openStand end
  Run(function()
    Wait(SecondsToLand)
    if isThere() then bc:ShowRange(tower.entity) end
    Wait(2)
    if isThere() then bc:ShowRange(nil) end
  end)
end

function screen:GetWork(stand, tower)
  local price = Towers[tower.id].price[tower.level + 1]
  local sell = { sign = 'coin', price = Battle.Worth(stand), use = Say('sell'), isGift = true, act = function()
    self:FlyCoins(tower.entity.ID)
    Battle.Sell(stand)
    U.GetAudioMgr():PlayAudio(Sold)
    self:CloseRing()
  end }
  local upgrade = price and { sign = 'sign_up', price = price, use = Say('upgrade'), act = function()
    if Battle.Upgrade(stand) then U.GetAudioMgr():PlayAudio(Upgraded) end
    self:CloseRing()
  end }
  return upgrade and { upgrade, sell } or { sell }
end

-- A tap on a tower opens its ring, too, unless it was meant for the trick.
function screen:ListenToTaps()
  self.taps = U.CreateTouchLayer(BeforeRanges, { OnTap = function(_, picked)
    local place = U.GetPos(picked)
    for stand, tower in pairs(Battle.towers) do
      local at, entity = self.map.stands[stand], tower.entity
      local isMeant = math.abs(place.x - at[1]) + math.abs(place.z - at[2]) < 0.1
      if isMeant and entity.CurEnergy < entity.MaxEnergy and self.aimEnd ~= U.GetTime() then self:OpenRing(stand) end
    end
    return false            -- it shows how far it reaches
  end })
  U.AddTouchLayer(self.taps)
end

function screen:StopListening() U.RemoveTouchLayer(self.taps) end

return screen
