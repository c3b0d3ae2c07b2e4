-- The ring of choices around a stand: whom to call there, or what to do with the one who is there.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Refused, Upgraded, Sold, Opened = 616, 1212, 1213, 1214
local AboveGround = 0.4         -- of the circle that shows how far somebody would reach
local bc = U.GetBattleController()

local screen = require 'Module/BattlePVE/Stands'

-- Red when it is too dear.
local function writePrice(price, canPay) return ('<color=%sff>%d</color>'):format(canPay and '#2e2622' or '#b4342b', price) end

-- One of those who can be called, or what can be done with the one who stands there.
local Choice = {}
Choice.__index = Choice

function Choice:BuildUI()
  Bind(self, 'btn_choice img_saucer img_head img_sign img_coin txt_price txt_use')
  self.loader:BindBtn(self.btn_choice_hash, function() self.act() end)
  self.touch = self.loader:GetDropItem(Kind.btn_, self.btn_choice_hash)
end

function Choice:IsUnderPointer() return self.touch.IsInside end

function Choice:Show(choice)
  local loader, isDear = self.loader, choice.price > Battle.coins and not choice.isGift
  self.act = function() if isDear then U.GetAudioMgr():PlayAudio(Refused) else choice.act() end end
  loader:SetVisible(Kind.img_, self.img_head_hash, choice.head ~= nil)
  loader:SetVisible(Kind.img_, self.img_saucer_hash, choice.sign ~= nil)
  loader:SetVisible(Kind.img_, self.img_sign_hash, choice.sign ~= nil)
  if choice.head then loader:SetImg(self.img_head_hash, choice.head) end
  if choice.sign then loader:SetImg(self.img_sign_hash, choice.sign) end
  loader:SetTxt(self.txt_price_hash, writePrice(choice.price, not isDear))
  loader:SetTxt(self.txt_use_hash, choice.use)
end

local Width, Height = 132, 128          -- of one of them, with some air
local Top, Bottom = 76, 100             -- of the screen, that the ring leaves free
local SumHeight, SumWidth = 30, 260     -- of what a trick has done, below the waves
local Aside = 24                        -- so far it may move from its stand

-- Where so many of them stand around the ring.
local Places = {
  [1] = { { 116, 10 } },
  [2] = { { -116, 10 }, { 116, 10 } },
  [3] = { { -128, 4 }, { 0, 116 }, { 128, 4 } },
  [4] = { { -128, -16 }, { -66, 112 }, { 66, 112 }, { 128, -16 } },
  [5] = { { -124, -60 }, { -124, 70 }, { 0, 124 }, { 124, 70 }, { 124, -60 } },
}
local Off = 127                         -- so far above or below its stand a single one is at the edge

-- The ring around a stand.

function screen:OpenRing(stand)
  if Battle.over or self.isPaused then return end
  if self.openStand == stand then return self:CloseRing() end
  self.openStand = stand
  U.CloseFacade('NoTargetTip')      -- a choice may come where it hangs
  self.loader:SetVisible(Kind.btn_, self.btn_away_hash, true)
  self.loader:SetVisible(Kind.rect_, self.rect_ring_hash, true)
  self.meant = 1
  self:ShowRing()
  U.GetAudioMgr():PlayAudio(Opened)
  bc:ShowRange(Battle.towers[stand] and Battle.towers[stand].entity)
end

function screen:ShowRing()
  local stand = self.openStand
  local tower = Battle.towers[stand]
  self:ShowChoices(tower and self:GetWork(stand, tower) or self:GetFriends(stand))
  self:PlaceRing()
end

-- It stays around its stand. Where one side has no room, both choices of a row stand on the other one, the first of them next
-- to the stand, and where the coins are too near, all of them change from above to below. A single one would lie there where
-- "Upgrade" was a tap ago, so it hangs above, or below where others are above.
function screen:PlaceRing()
  local stand, size, places = self.map.stands[self.openStand], U.GetScreenSize(), Places[self.shown]
  U.SetUIPosByWorldPos(self.ring, stand[1], 0, stand[2])
  local at, side, highest = self.ring.LocalPosition, (size.x - Width) / 2, 0
  if #places == 1 and math.abs(at.x) + places[1][1] > side then
    local isBelow = at.y < 0 and at.y - Off - Height / 2 > -size.y / 2
    places = { { 0, isBelow and -Off or Off } }
  end
  for _, place in ipairs(places) do highest = math.max(highest, place[2]) end
  local top = Top + (math.abs(at.x) < (SumWidth + Width) / 2 and SumHeight or 0)
  local tooHigh = math.max(0, at.y + highest + Height / 2 + top - size.y / 2)
  local turn = tooHigh > Aside and -1 or 1
  local x, y = math.max(-side, math.min(side, at.x)), turn == 1 and at.y - tooHigh or at.y
  U.SetLocalPos(self.ring, x, math.max(Bottom - size.y / 2, y), 0)
  self.ringLeft, self.ringRight = x, x
  for i, place in ipairs(places) do
    local beside, way = place[1], math.abs(place[1])
    local beyond = beside > 0 and Width or 0
    if x - way < -side then beside = way + beyond elseif x + way > side then beside = -way - beyond end
    U.SetRectLocalPos(self.choices[i].go, beside, turn * place[2], 0)
    self.ringLeft, self.ringRight = math.min(self.ringLeft, x + beside - Width / 2), math.max(self.ringRight, x + beside + Width / 2)
  end
end

-- Once a frame: what he says would hang where "Send home" is.
function screen:HushHelper()
  local tower = Battle.towers[self.openStand]
  if tower then bc:ClearBubbleByID(tower.entity.ID) end
end

function screen:CloseRing()
  self.openStand = nil
  self.loader:SetVisible(Kind.btn_, self.btn_away_hash, false)
  self.loader:SetVisible(Kind.rect_, self.rect_ring_hash, false)
  self:ShowCircle()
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
    if choices[i] then shown:Show(choices[i]) end
  end
  self.shown = #choices
end

-- How far somebody would reach from there: the first one, then whoever is under the pointer.

function screen:LoadCircle()
  local night = self.night
  U.LoadGo('Battle/Pendant/TowerSkillRange.tmpl', function(go)
    if self.night ~= night then return U.UnLoadGo(go) end
    self.circle, go.Active = go, false
  end)
end

function screen:DropCircle()
  if self.circle then U.UnLoadGo(self.circle) end
  self.circle = nil
end

-- Once a frame.
function screen:ShowCircle()
  if not self.circle then return end
  local stand = self.openStand
  local isFree = stand and not Battle.towers[stand]
  self.circle.Active = isFree == true
  if not isFree then return end
  for number in ipairs(self.map.towers) do
    if self.choices[number]:IsUnderPointer() then self.meant = number end
  end
  local place, helper = self.map.stands[stand], Towers[self.map.towers[self.meant]]
  U.SetPos(self.circle, place[1], AboveGround, place[2])
  U.SetSkillRangeScale(self.circle, Skills[helper.normal[1]].attackRange, 0)
end

function screen:GetFriends(stand)
  local choices = {}
  for i, id in ipairs(self.map.towers) do
    choices[i] = { head = 'head_' .. id, price = Towers[id].price[1], use = Say('use' .. id), act = function()
      if Battle.Build(id, stand) then Battle.towers[stand].isCalled = true end
      self:CloseRing()
    end }
  end
  return choices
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
