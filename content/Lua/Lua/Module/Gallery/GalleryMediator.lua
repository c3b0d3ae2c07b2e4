-- The tea book: who helps, who comes at night, and the six teas. Its numbers are those of the battles.

local U, Kind, Tool = Brenk.UtilLua, Brenk.eUIWidgetName, Brenk.ViewTool
local Tabs = { 'helpers', 'guests', 'spirits', 'film', 'voice' }
local Ink, Lantern = { 46, 38, 34 }, { 255, 196, 107 }
local Day, Moonlight = { 255, 255, 255 }, { 140, 160, 210 }
local Numbers, InView, FillSeconds = 8, 6, 0.5
local Apart, Room = 80, 720          -- of the heads below
local Pulled = 60                    -- so far up, a head is on the page
local AtStart, AtEnd = 0, 1          -- of the numbers, which slide when they are many
local Turns = 615                    -- sound

local function sorted(rows)
  local list = {}
  for _, row in pairs(rows) do list[#list + 1] = row end
  table.sort(list, function(a, b) return a.id < b.id end)
  return list
end

local Helpers, Guests = sorted(Towers), sorted(Enemies)
local Rows = { helpers = Helpers, guests = Guests }
local Pages = { helpers = 'units', guests = 'units', spirits = 'teas', film = 'film', voice = 'voice' }

-- Numbers ----------------------------------------------------------------------------------------

local Aims = { 'bookPlace', 'bookGuest', 'bookAround', 'bookAround', 'bookLine', 'bookLine', 'bookPlace', 'bookFriend', 'bookLine' }

local function most(rows, read)
  local top = 0
  for _, row in ipairs(rows) do top = math.max(top, read(row) or 0) end
  return top
end

-- By how many per cent the helpers around somebody work faster, level by level; nothing for whoever does not see to that.
local Haste = 18
local function haste(helper)
  if helper.attack[1] > 0 then return end
  local shares = {}
  for level, skill in ipairs(helper.normal) do
    local buffs = Skills[skill].buffArr
    local buff = buffs and Buffs[buffs[1]]
    if not buff or buff.type ~= Haste then return end
    shares[level] = buff.value
  end
  return shares
end

local function last(levels) return levels[#levels] end
local function reach(helper) return Skills[helper.normal[1]].attackRange end
local function hits(helper) return helper.attack[1] == 0 and 'bookNobody' or helper.attackType == 1 and 'bookGround' or 'bookAll' end

local function fights(helper) return not haste(helper) end

-- What is said about a number, how it is written, and how large it is; what has no size has no bar. Some are only said about some.
local Facts = {
  [Helpers] = {
    { 'bookAttack', function(h) return table.concat(h.attack, ' / ') end, function(h) return last(h.attack) end, fights },
    { 'bookHaste', function(h) return table.concat(haste(h), ' / ') .. ' %' end, function(h) return last(haste(h) or {}) end, haste },
    { 'bookPrice', function(h) return table.concat(h.price, ' / ') end, function(h) return h.price[1] end },
    { 'bookPace', function(h) return h.speed end, function(h) return h.speed end, fights },
    { 'bookRange', reach, reach },
    { 'bookWhom', function(h) return Say(hits(h)) end },
    { 'bookTrick', function(h) return Skills[h.trick].attackRange end, function(h) return Skills[h.trick].attackRange end },
    { 'bookAim', function(h) return Say(Aims[Skills[h.trick].castType or 1]) end },
  },
  [Guests] = {
    { 'bookHp', function(g) return g.hp end, function(g) return g.hp end },
    { 'bookSpeed', function(g) return g.speed end, function(g) return g.speed end },
    { 'bookShell', function(g) return g.phyDef .. ' %' end, function(g) return g.phyDef end },
    { 'bookMagic', function(g) return g.magDef .. ' %' end, function(g) return g.magDef end },
    { 'bookLives', function(g) return g.lives end, function(g) return g.lives end },
    { 'bookCoins', function(g) return g.coins end, function(g) return g.coins end },
  },
}

local function factsOf(rows, unit)
  local facts = {}
  for _, fact in ipairs(Facts[rows]) do
    if not fact[4] or fact[4](unit) then facts[#facts + 1] = fact end
  end
  return facts
end

local function rustle() U.GetAudioMgr():PlayAudio(Turns) end

local Number = {}
Number.__index = Number

function Number:BuildUI() Bind(self, 'txt_label img_bar txt_value') end

function Number:Show(fact, unit)
  local loader = self.loader
  loader:SetTxt(self.txt_label_hash, Say(fact[1]))
  loader:SetTxt(self.txt_value_hash, tostring(fact[2](unit)))
  loader:SetVisible(Kind.img_, self.img_bar_hash, fact[3] ~= nil)
  loader:SetImgFillAmount(self.img_bar_hash, 0)
end

-- Its bar grows to so much of the whole.
function Number:Fill(share)
  self.loader:SetImgFillAmount(self.img_bar_hash, 0)
  U.SetImageFillAnimation(self.loader:GetGO(Kind.img_, self.img_bar_hash), share, FillSeconds)
end

-- A page -----------------------------------------------------------------------------------------

local Unit = {}
Unit.__index = Unit

function Unit:BuildUI()
  Bind(self, 'img_place rect_living txt_name btn_whole txt_story rect_slide rect_pull rect_turns btn_story txt_back btn_numbers txt_more')
  local loader = self.loader
  self.numbers = {}
  for i = 1, Numbers do
    Bind(self, 'rect_number' .. i)
    self.numbers[i] = loader:AddUIComponent(loader:GetGO(Kind.rect_, self['rect_number' .. i .. '_hash']), setmetatable({}, Number))
  end
  self.writer = loader:GetGO(Kind.txt_, self.txt_story_hash):Get('TypewriterEffect')
  self.slide = loader:GetGO(Kind.rect_, self.rect_slide_hash):Get('StickOnBorder')
  self.slide:AddEndDragCall(function(stop) self:Turn(stop) end)
  loader:BindBtn(self.btn_whole_hash, function() U.SetTypewriterFinish(self.writer) end)
  loader:BindBtn(self.btn_story_hash, function()
    self:Turn(AtStart)
    self.slide:MoveToLeft()
  end)
  loader:BindBtn(self.btn_numbers_hash, function()
    self:Turn(AtEnd)
    self.slide:MoveToRight()
  end)
end

-- From its first numbers to its last, or back.
function Unit:Turn(stop)
  if stop == self.stop then return end
  self.stop = stop
  rustle()
end

function Unit:Show(rows, unit)
  local loader, facts = self.loader, factsOf(rows, unit)
  self.rows, self.unit, self.facts = rows, unit, facts
  self.story = SayIfAny('story' .. unit.id) .. (rows == Guests and '\n' .. SayIfAny('why' .. unit.id) or '')
  loader:SetImg(self.img_place_hash, self.screen.PlaceOf(unit.id))
  loader:SetColor32(Kind.img_, self.img_place_hash, unpack(rows == Guests and Moonlight or Day))
  loader:SetTxt(self.txt_name_hash, Say(unit.name))
  loader:SetTxt(self.txt_story_hash, '')
  for _, label in ipairs { self.txt_back_hash, self.txt_more_hash } do loader:SetTxt(label, Say('bookMore')) end
  for i, number in ipairs(self.numbers) do
    loader:SetVisible(Kind.rect_, self['rect_number' .. i .. '_hash'], facts[i] ~= nil)
    if facts[i] then number:Show(facts[i], unit) end
  end
  -- With few numbers, a finger on them turns the page, as everywhere else.
  for _, part in ipairs { 'pull', 'turns' } do loader:SetVisible(Kind.rect_, self['rect_' .. part .. '_hash'], #facts > InView) end
end

-- It has come to rest: whoever lives there comes, the story is written, and the bars grow.
function Unit:Open()
  self.screen:House(self)
  self.stop = AtStart
  self.slide:SetToLeft()
  self.writer:PlayEffect(self.story)
  self:Fill()
end

function Unit:Fill()
  for i, fact in ipairs(self.facts) do
    if fact[3] then self.numbers[i]:Fill(fact[3](self.unit) / most(self.rows, fact[3])) end
  end
end

-- A press opens its page, and so does pulling it up there.
local Head = {}
Head.__index = Head
function Head:BuildUI()
  Bind(self, 'btn_head img_head')
  self.loader:BindBtn(self.btn_head_hash, function() self.screen:Turn(self.number) end)
  local picture, isUp = self.loader:GetGO(Kind.img_, self.img_head_hash), false
  Tool.AddDragScrollViewItem(picture, function() isUp = false end, function() isUp = picture.LocalPosition.y > Pulled end, function(finger)
    if isUp and finger.x >= 0 then self.screen:Turn(self.number) end      -- below 0, the pull was cut off
  end)
end

-- The book ---------------------------------------------------------------------------------------

local screen = {}
for _, page in ipairs { 'Living', 'Teas', 'Film', 'Voice' } do
  for name, work in pairs(require('Module/Gallery/' .. page)) do screen[name] = work end
end

function screen:BuildUI()
  Bind(self, 'btn_close txt_title tog_group_tabs rect_units rect_teas rect_film rect_voice rect_heads rect_more pageView_units')
  for _, tab in ipairs(Tabs) do Bind(self, ('tog_%s txt_%s'):format(tab, tab)) end
  local loader, units = self.loader, {}
  self.units, self.heads = units, {}
  loader:BindBtn(self.btn_close_hash, function() self:Back() end)
  loader:BindToggleGroup('tog_group_tabs', function(isOn, _, index)
    if isOn then self:Open(Tabs[index + 1]) end
  end)
  loader:SetPageView(self.pageView_units_hash, 'UI/Gallery/unit.tmpl', function(item)
    units[item] = loader:AddUIComponent(item, setmetatable({ screen = self }, Unit))
  end, function(item, index)
    local unit = self.rows[index + 1]
    if not unit then return end
    if self.home == units[item] then self:House(nil) end      -- it is somebody else's now
    units[item]:Show(self.rows, unit)
    if index == self.page then units[item]:Open() end
  end)
  loader:AddPageViewCenter(self.pageView_units_hash, function(_, index) self:Rest(index) end)
  self:BuildTeas()
  self:BuildFilm()
  self:BuildVoice()
end

function screen:OnEnter()
  self:Say('title', 'gallery')
  for _, tab in ipairs(Tabs) do self:Say(tab, tab) end
  self:BringLiving()
  self:Open(Tabs[1])
end

function screen:OnExit() self:Open(nil) end

-- Writes one of the game's texts on a widget.
function screen:Say(widget, key, ...) self.loader:SetTxt(self['txt_' .. widget .. '_hash'], Say(key, ...)) end

function screen:Back() Go('Main') end

-- No tab: what plays or records ends.
function screen:Open(tab)
  local loader = self.loader
  for _, name in ipairs(Tabs) do
    loader:SetColor32(Kind.txt_, self['txt_' .. name .. '_hash'], unpack(name == tab and Lantern or Ink))
    loader:SetVisible(Kind.rect_, self['rect_' .. Pages[name] .. '_hash'], Pages[name] == Pages[tab])
  end
  self:ShowFilm(tab == 'film')
  self:ShowVoice(tab == 'voice')
  if tab == 'spirits' then self:ShowTeas() end
  if Rows[tab] then self:ShowUnits(Rows[tab]) end
end

function screen:ShowUnits(rows)
  self.rows, self.page, self.goal = rows, 0, nil
  self:ShowHeads()
  self.loader:SetPageViewCount(self.pageView_units_hash, #rows, true)
end

function screen:ShowHeads()
  local width = #self.rows * Apart
  self.loader:SetWidth(Kind.rect_, self.rect_heads_hash, width)
  self.loader:SetVisible(Kind.rect_, self.rect_more_hash, width > Room)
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

function screen:Turn(page)
  self.goal = page - 1
  if self.goal ~= self.page then rustle() end
  self.loader:SetPageViewScrollIndex(self.pageView_units_hash, self.goal)
end

-- Another page is in the middle.
function screen:Rest(index)
  if index == self.page then return end
  -- Whoever turns to a page from afar passes others.
  local isOnWay = self.goal and math.abs(self.goal - index) < math.abs(self.goal - self.page)
  if not isOnWay then rustle() end
  if not isOnWay or index == self.goal then self.goal = nil end
  self.page = index
  local unit = self.rows[index + 1]
  for _, page in pairs(self.units) do
    if page.unit == unit then page:Open() end
  end
end

Module('Gallery', 'UI/Gallery/GalleryPanel.tmpl', screen)
