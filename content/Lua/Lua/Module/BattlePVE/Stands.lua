-- The stands of the night watch with those who help.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Built = 1211
local ReachSeconds = 2
local BeforeRanges = 9500       -- the layer of touches that hears of a tap before those who show ranges
local bc = U.GetBattleController()

local screen = {}

local Light, Dark = { 255, 255, 255 }, { 158, 148, 134 }     -- paper of a price that can be paid, and of one that is too dear
local BesideArrow = 10

-- A place to build on, or the tag of whoever stands there: with the price of his next level, or with the coin for which he goes home.
local Stand = {}
Stand.__index = Stand

function Stand:BuildUI()
  Bind(self, 'btn_stand btn_tag rect_tag img_paper txt_price img_up img_coin img_pip1 img_pip2 img_pip3')
  self.price = self.loader:GetGO(Kind.txt_, self.txt_price_hash)
  local function open() self.screen:OpenRing(self.number) end
  self.loader:BindBtn(self.btn_stand_hash, open)
  self.loader:BindBtn(self.btn_tag_hash, open)
end

function Stand:Show()
  local tower, open = Battle.towers[self.number], self.screen.openStand
  local price = tower and Towers[tower.id].price[tower.level + 1]
  local canPay, isChoosing = price ~= nil and price <= Battle.coins, open ~= nil
  local hasTag = tower ~= nil and not tower.isComing and open ~= self.number      -- in its ring the cross is there
  if tower == self.tower and canPay == self.canPay and isChoosing == self.isChoosing and hasTag == self.hasTag then return end

  self.tower, self.canPay, self.isChoosing, self.hasTag = tower, canPay, isChoosing, hasTag
  local loader = self.loader
  -- Who stands there is pressed for his trick, unless the player is choosing.
  loader:SetVisible(Kind.btn_, self.btn_stand_hash, tower == nil or isChoosing)
  loader:SetVisible(Kind.rect_, self.rect_tag_hash, hasTag)
  if not hasTag then return end
  loader:SetTxt(self.txt_price_hash, price or '')
  U.SetRectLocalPos(self.price, canPay and BesideArrow or 0, 0, 0)
  loader:SetVisible(Kind.img_, self.img_up_hash, canPay)
  loader:SetVisible(Kind.img_, self.img_coin_hash, price == nil)
  loader:SetColor32(Kind.img_, self.img_paper_hash, unpack(canPay and Light or Dark))
  for level = 1, 3 do loader:SetVisible(Kind.img_, self['img_pip' .. level .. '_hash'], level <= tower.level) end
end

function screen:MakeStands()
  self.stands = {}
  for number in ipairs(self.map.stands) do
    local go = self.loader:AddPrefabChild(Kind.rect_, self.rect_stands_hash, 'UI/BattlePVE/stand.tmpl')
    go.Name = 'stand' .. number
    local stand = setmetatable({ go = go, number = number, screen = self }, Stand)
    self.stands[number] = self.loader:AddUIComponent(go, stand) or stand
  end
end

-- Whom the player has called is heard when he lands, and shows for a moment how far he reaches.
On('TowerLanded', function(id)
  if not screen.hasBegun then return end
  for stand, tower in pairs(Battle.towers) do
    if tower.entity.ID == id then
      tower.isComing = false
      if tower.isCalled then
        U.GetAudioMgr():PlayAudio(Built)
        screen:ShowReach(stand, tower)
      end
    end
  end
end)

function screen:ShowReach(stand, tower)
  local function isThere() return Battle.towers[stand] == tower and not Battle.over and not self.openStand end
  if not isThere() then return end
  bc:ShowRange(tower.entity)
  Run(function()
    Wait(ReachSeconds)
    if isThere() then bc:ShowRange(nil) end
  end)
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
