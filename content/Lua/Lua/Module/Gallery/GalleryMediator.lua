-- The tea book: who helps, who comes at night, and the six teas. Its numbers are those of the battles.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Tabs = { 'helpers', 'guests', 'spirits' }
local Ink, Lantern = { 46, 38, 34 }, { 255, 196, 107 }
local Numbers, FillSeconds = 8, 0.5
local Apart = 80

local function sorted(rows)
  local list = {}
  for _, row in pairs(rows) do list[#list + 1] = row end
  table.sort(list, function(a, b) return a.id < b.id end)
  return list
end

local Helpers, Guests = sorted(Towers), sorted(Enemies)
local Pages = { Helpers, Guests }

-- Numbers ----------------------------------------------------------------------------------------

local Aims = { 'bookPlace', 'bookGuest', 'bookAround', 'bookAround', 'bookLine', 'bookLine', 'bookPlace', 'bookFriend', 'bookLine' }

local function most(rows, read)
  local top = 0
  for _, row in ipairs(rows) do top = math.max(top, read(row)) end
  return top
end

local function reach(helper) return Skills[helper.normal[1]].attackRange end
local function hits(helper) return helper.attack[1] == 0 and 'bookNobody' or helper.attackType == 1 and 'bookGround' or 'bookAll' end

-- What is said about a number, how it is written, and how large it is; what has no size has no bar.
local Facts = {
  [Helpers] = {
    { 'bookAttack', function(h) return table.concat(h.attack, ' / ') end, function(h) return h.attack[3] end },
    { 'bookPrice', function(h) return table.concat(h.price, ' / ') end, function(h) return h.price[1] end },
    { 'bookPace', function(h) return h.speed end, function(h) return h.speed end },
    { 'bookRange', reach, reach },
    { 'bookWhom', function(h) return Say(hits(h)) end },
    { 'bookTrick', function(h) return Skills[h.trick].attackRange end, function(h) return Skills[h.trick].attackRange end },
    { 'bookAim', function(h) return Say(Aims[Skills[h.trick].castType or 1]) end },
  },
  [Guests] = {
    { 'bookHp', function(g) return g.hp end, function(g) return g.hp end },
    { 'bookSpeed', function(g) return g.speed end, function(g) return g.speed end },
    { 'bookShell', function(g) return g.phyDef end, function(g) return g.phyDef end },
    { 'bookMagic', function(g) return g.magDef end, function(g) return g.magDef end },
    { 'bookLives', function(g) return g.lives end, function(g) return g.lives end },
    { 'bookCoins', function(g) return g.coins end, function(g) return g.coins end },
  },
}

-- Somebody new may have no story yet.
local function told(key) return Texts[key] and Say(key) or '' end

-- A page -----------------------------------------------------------------------------------------

local Unit = {}
Unit.__index = Unit

function Unit:BuildUI()
  Bind(self, 'img_head txt_name btn_story txt_story')
  for i = 1, Numbers do Bind(self, ('rect_number%d txt_label%d img_bar%d txt_value%d'):format(i, i, i, i)) end
  self.writer = self.loader:GetGO(Kind.txt_, self.txt_story_hash):Get('TypewriterEffect')
  self.loader:BindBtn(self.btn_story_hash, function() U.SetTypewriterFinish(self.writer) end)
end

function Unit:Show(rows, unit)
  local loader, facts = self.loader, Facts[rows]
  self.rows, self.unit = rows, unit
  self.story = told('story' .. unit.id) .. (rows == Guests and '\n' .. told('why' .. unit.id) or '')
  loader:SetImg(self.img_head_hash, 'head_' .. unit.id)
  loader:SetTxt(self.txt_name_hash, Say(unit.name))
  loader:SetTxt(self.txt_story_hash, '')
  for i = 1, Numbers do
    local fact = facts[i]
    loader:SetVisible(Kind.rect_, self['rect_number' .. i .. '_hash'], fact ~= nil)
    if fact then
      loader:SetTxt(self['txt_label' .. i .. '_hash'], Say(fact[1]))
      loader:SetTxt(self['txt_value' .. i .. '_hash'], tostring(fact[2](unit)))
      loader:SetVisible(Kind.img_, self['img_bar' .. i .. '_hash'], fact[3] ~= nil)
      loader:SetImgFillAmount(self['img_bar' .. i .. '_hash'], 0)
    end
  end
end

-- It has come to rest: its story is written, and the bars grow.
function Unit:Open()
  self.writer:PlayEffect(self.story)
  for i, fact in ipairs(Facts[self.rows]) do
    if fact[3] then
      local bar = self.loader:GetGO(Kind.img_, self['img_bar' .. i .. '_hash'])
      self.loader:SetImgFillAmount(self['img_bar' .. i .. '_hash'], 0)
      U.SetImageFillAnimation(bar, fact[3](self.unit) / most(self.rows, fact[3]), FillSeconds)
    end
  end
end

local Head = {}
Head.__index = Head
function Head:BuildUI()
  Bind(self, 'btn_head img_head')
  self.loader:BindBtn(self.btn_head_hash, function() self.screen:Turn(self.number) end)
end

-- The book ---------------------------------------------------------------------------------------

local screen = {}
for name, work in pairs(require 'Module/Gallery/Teas') do screen[name] = work end

function screen:BuildUI()
  Bind(self, 'btn_close txt_title tog_group_tabs rect_units rect_teas rect_heads pageView_units')
  for _, tab in ipairs(Tabs) do Bind(self, ('tog_%s txt_%s'):format(tab, tab)) end
  local loader, units = self.loader, {}
  self.units, self.heads = units, {}
  loader:BindBtn(self.btn_close_hash, function() self:Back() end)
  loader:BindToggleGroup('tog_group_tabs', function(isOn, _, index)
    if isOn then self:Open(index + 1) end
  end)
  loader:SetPageView(self.pageView_units_hash, 'UI/Gallery/unit.tmpl', function(item)
    units[item] = loader:AddUIComponent(item, setmetatable({}, Unit))
  end, function(item, index)
    local unit = self.rows[index + 1]
    if not unit then return end
    units[item]:Show(self.rows, unit)
    if index == self.page then units[item]:Open() end
  end)
  loader:AddPageViewCenter(self.pageView_units_hash, function(_, index) self:Rest(index) end)
  self:BuildTeas()
end

function screen:OnEnter()
  self.loader:SetTxt(self.txt_title_hash, Say('gallery'))
  for _, tab in ipairs(Tabs) do self.loader:SetTxt(self['txt_' .. tab .. '_hash'], Say(tab)) end
  self:Open(1)
end

function screen:Back() Go('Main') end

function screen:Open(tab)
  local loader, rows = self.loader, Pages[tab]
  for i, name in ipairs(Tabs) do
    loader:SetColor32(Kind.txt_, self['txt_' .. name .. '_hash'], unpack(i == tab and Lantern or Ink))
  end
  loader:SetVisible(Kind.rect_, self.rect_units_hash, rows ~= nil)
  loader:SetVisible(Kind.rect_, self.rect_teas_hash, rows == nil)
  if not rows then return self:ShowTeas() end
  self.rows, self.page = rows, 0
  self:ShowHeads()
  loader:SetPageViewCount(self.pageView_units_hash, #rows, true)
end

function screen:ShowHeads()
  for i = #self.heads + 1, #self.rows do
    local go = self.loader:AddPrefabChild(Kind.rect_, self.rect_heads_hash, 'UI/Gallery/head.tmpl')
    self.heads[i] = self.loader:AddUIComponent(go, setmetatable({ go = go, number = i, screen = self }, Head))
  end
  for i, head in ipairs(self.heads) do
    head.go.Active = i <= #self.rows
    if i <= #self.rows then
      head.loader:SetImg(head.img_head_hash, 'head_' .. self.rows[i].id)
      U.SetRectLocalPos(head.go, (i - (#self.rows + 1) / 2) * Apart, 0, 0)
    end
  end
end

function screen:Turn(page) self.loader:SetPageViewScrollIndex(self.pageView_units_hash, page - 1) end

-- Another page is in the middle.
function screen:Rest(index)
  if index == self.page then return end
  self.page = index
  local unit = self.rows[index + 1]
  for _, page in pairs(self.units) do
    if page.unit == unit then page:Open() end
  end
end

Module('Gallery', 'UI/Gallery/GalleryPanel.tmpl', screen)
