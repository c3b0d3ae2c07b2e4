-- The maps of the night watch, each on a card of its own.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Refused = 616
local Gap = 0.06            -- seconds that a card comes after its left neighbour

local Card = {}
Card.__index = Card

function Card:BuildUI()
  Bind(self, [[btn_go btn_again btn_lock img_map img_star1 img_star2 img_star3 img_light1 img_light2 img_light3
    txt_name txt_best txt_go txt_again txt_lock rect_lock]])
  local function start() Go('BattlePVE', self.map) end
  self.loader:BindBtn(self.btn_go_hash, start)
  self.loader:BindBtn(self.btn_again_hash, start)
  self.loader:BindBtn(self.btn_lock_hash, function()
    U.GetAudioMgr():PlayAudio(Refused)
    U.PlayAnimator(self.gameObject, 'shake')
  end)
end

function Card:Show(map)
  local loader, isOpen, isNext = self.loader, Progress.IsOpen(map), map == Progress.NextMap()
  local stars, lives, seconds = Progress.Best(map)
  self.map = map

  loader:SetImg(self.img_map_hash, 'map_' .. map)
  loader:SetAlpha(Kind.img_, self.img_map_hash, isOpen and 1 or 0.55)
  for i = 1, 3 do
    loader:SetImg(self['img_star' .. i .. '_hash'], i <= stars and 'lamp_on' or 'lamp_off')
    loader:SetVisible(Kind.img_, self['img_light' .. i .. '_hash'], i <= stars)
  end

  local name = Say(Maps[map].name)
  loader:SetTxt(self.txt_name_hash, isOpen and name or '<color=#6b5a4c>' .. name .. '</color>')
  loader:SetTxt(self.txt_best_hash, stars > 0 and Say('bestNight', lives, seconds / 60, seconds % 60) or '')
  loader:SetTxt(self.txt_go_hash, Say('guardIt'))
  loader:SetTxt(self.txt_again_hash, Say('guardIt'))
  loader:SetTxt(self.txt_lock_hash, isOpen and '' or Say('opensAfter', Say(Maps[map - 1].name)))

  loader:SetVisible(Kind.btn_, self.btn_go_hash, isOpen and isNext)
  loader:SetVisible(Kind.btn_, self.btn_again_hash, isOpen and not isNext)
  loader:SetVisible(Kind.rect_, self.rect_lock_hash, not isOpen)
end

local screen = {}

function screen:BuildUI()
  Bind(self, 'btn_close txt_title grid_map')
  self.loader:BindBtn(self.btn_close_hash, function() self:Back() end)

  local cards = {}
  self.cards = {}           -- by their maps
  self.loader:SetGrid(self.grid_map_hash, 'UI/Maps/card.tmpl', function(child)
    cards[child] = setmetatable({ gameObject = child }, Card)
    self.loader:AddUIComponent(child, cards[child])
  end, function(child, index)
    local card = cards[child]
    self.cards[index + 1] = card
    if card.visit ~= self.visit then
      card.visit = self.visit
      U.PlayAnimator(child, 'up')       -- it may still hang there from the last visit
      Run(function()
        Wait(index * Gap)
        U.PlayAnimator(child, 'open')
      end)
    end
    card:Show(index + 1)
  end, 1)
end

function screen:Back() Go('Main') end

function screen:OnEnter()
  self.visit = (self.visit or 0) + 1
  self.loader:SetTxt(self.txt_title_hash, Say('whereTonight'))
  self.loader:SetGridCount(self.grid_map_hash, #Maps, true)
end

Module('Maps', 'UI/Maps/MapsPanel.tmpl', screen)
