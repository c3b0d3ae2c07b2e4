-- Examples of what moves: panels that come in, tweeners of templates, and what can be dragged.

local U, Kind, Tool, Motion = Brenk.UtilLua, Brenk.eUIWidgetName, Brenk.ViewTool, AnimationMgr
local Rounds = 3
local Guests = {}
for id in pairs(Enemies) do Guests[#Guests + 1] = id end
table.sort(Guests)
local screen = {}

-- Panels -----------------------------------------------------------------------------------------

function screen:BuildPanel()
  Bind(self, 'rect_stage img_cup img_fade img_card img_mark sld_exp txt_rounds txt_ended btn_again txt_again btn_script txt_script')
  local loader = self.loader
  loader:SetImg(self.img_card_hash, 'head_1001')
  loader:BindBtn(self.btn_again_hash, function() self:ComeIn() end)
  loader:BindBtn(self.btn_script_hash, function() self:MoveCard() end)
  self:Say('again', 'comeIn')
  self:Say('script', 'script')
end

-- The parts of a panel begin to move when it is switched on.
function screen:ComeIn()
  local loader, stage, round = self.loader, self.loader:GetGO(Kind.rect_, self.rect_stage_hash), 0
  stage.Active = false
  loader:SetTxt(self.txt_ended_hash, '')
  U.SetRectLocalPos(loader:GetGO(Kind.img_, self.img_cup_hash), -240, 40, 0)
  U.AddAnimationCallback(stage, function() self:Say('ended', 'ended') end)
  loader:CallAnimSliderStar(Kind.sld_, self.sld_exp_hash, Rounds, 0.5, 0.25, function()
    round = round + 1
    self:Say('rounds', 'rounds', round)
  end)
  stage.Active = true
  loader:AnimImgAlphaStart(Kind.img_, self.img_fade_hash, 0.2)
end

function screen:MoveCard()
  local card, mark = self.loader:GetGO(Kind.img_, self.img_card_hash), self.loader:GetGO(Kind.img_, self.img_mark_hash)
  local home, one, small = Vector2(-200, -160), Vector3(1, 1, 1), Vector3(0.5, 0.5, 1)
  Motion.LocalScaleUI(card, small, one, 0.3, function()
    Motion.LocalEulerUI(card, Vector3(0, 0, 0), Vector3(0, 0, 360), 0.4, function()
      Motion.FollowTarget(card, mark, 0.4, function()
        Motion.FadeImage(card, 1, 0.3, 0.2, function()
          Motion.FadeImage(card, 0.3, 1, 0.2, nil)
          Motion.LocalMoveToAnchorUI(card, home, 0.4, nil)
        end)
      end)
    end)
  end)
end

-- Tweeners ---------------------------------------------------------------------------------------

function screen:BuildTween()
  Bind(self, 'txt_print txt_white img_white btn_turn txt_turn btn_grow txt_grow')
  local loader, isGray = self.loader, false
  loader:SetImg(self.img_white_hash, 'head_1002')
  loader:AddGrayText(self.txt_white_hash)
  loader:BindBtn(self.btn_turn_hash, function()
    isGray = not isGray
    loader:SetGray(Kind.img_, self.img_white_hash, isGray)
    loader:SetGray(Kind.txt_, self.txt_white_hash, isGray)
  end)
  self:Say('print', 'print')
  self:Say('white', 'grayText')
  self:Say('turn', 'grayIt')
  self:Say('grow', 'grow')
end

-- Drags ------------------------------------------------------------------------------------------

function screen:BuildDrag()
  Bind(self, 'txt_nested btn_tiny txt_tiny txt_pull img_pull img_lift txt_touch')
  local loader, pressed = self.loader, 0
  loader:BindBtn(self.btn_tiny_hash, function()
    pressed = pressed + 1
    self:Say('nested', 'tinyPressed', pressed)
  end)
  Tool.AddDragScrollViewItem(loader:GetGO(Kind.img_, self.img_pull_hash),
    function() self:Say('pull', 'pulling') end, function() end, function() self:Say('pull', 'letGo') end)
  loader:BindDragItemOnDragOutAtFirst(Kind.img_, self.img_lift_hash, function() self:Say('pull', 'pulledOut') end)
  for _, name in ipairs { 'nested', 'tiny', 'pull', 'touch' } do self:Say(name, name) end
end

-- Small parts of templates -----------------------------------------------------------------------

local Row = {}
Row.__index = Row

function Row:BuildUI() Bind(self, 'img_head txt_name txt_number') end

function screen:BuildParts()
  Bind(self, 'recycle_scv_row txt_walk btn_next txt_next rect_places')
  local loader, rows, hidden = self.loader, {}, 3
  loader:SetRecycleSCVController(self.recycle_scv_row_hash, 'UI/Examples/row.tmpl', function(cell)
    rows[cell] = setmetatable({}, Row)
    loader:AddUIComponent(cell, rows[cell])
  end, function(cell, index)
    local row, guest = rows[cell], Guests[index % #Guests + 1]
    row.loader:SetImg(row.img_head_hash, 'head_' .. guest)
    row.loader:SetTxt(row.txt_name_hash, Say(Enemies[guest].name))
    row.loader:SetTxt(row.txt_number_hash, index + 1)
  end)
  loader:SetAdjustPosCall(self.recycle_scv_row_hash, function(cell, size) U.SetLocalScale(cell, size, size, 1) end, 1, 0.7)

  -- The places belong to those that are seen.
  loader:BindBtn(self.btn_next_hash, function()
    loader:SetChildVisible(Kind.rect_, self.rect_places_hash, hidden, true)
    hidden = (hidden + 1) % loader:GetCompChildCount(Kind.rect_, self.rect_places_hash)
    loader:SetChildVisible(Kind.rect_, self.rect_places_hash, hidden, false)
  end)
  self:Say('walk', 'walk')
  self:Say('next', 'nextPlace')
end

return screen
