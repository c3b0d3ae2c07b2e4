-- The page of examples, for those who write scripts: one tab for each family of widgets. The game begins with it when
-- the key "examples" is stored as 1.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Rows = 100
local Switched = 612         -- a sound
local Tabs = { 'list', 'text', 'control', 'gray', 'motion', 'panel', 'tween', 'drag', 'part', 'scene' }
local Teas = { 'green', 'black', 'oolong' }
local Ink, Lantern = { 46, 38, 34 }, { 255, 196, 107 }

-- Whoever of these the game still has.
local Heads = {}
for _, id in ipairs { 1001, 1002, 1003, 2001, 2002, 2003 } do Heads[#Heads + 1] = Towers[id] or Enemies[id] end

local screen = require 'Module/Examples/Moving'         -- brings the tabs of what moves along
require 'Module/Examples/Scene'                         -- and the one with the field

function screen:BuildUI()
  Bind(self, 'btn_close txt_title tog_group_tabs')
  for _, tab in ipairs(Tabs) do Bind(self, ('tog_%s txt_%s rect_%s'):format(tab, tab, tab)) end
  self.loader:BindBtn(self.btn_close_hash, function() self:Back() end)
  self.loader:BindToggleGroup('tog_group_tabs', function(isOn, _, index)
    if isOn then self:Turn(index + 1) end
  end)
  self:BuildList()
  self:BuildText()
  self:BuildControls()
  self:BuildGray()
  self:BuildMotion()
  self:BuildPanel()
  self:BuildTween()
  self:BuildDrag()
  self:BuildParts()
  self:BuildScene()
end

function screen:Back() Go('Main') end

function screen:OnEnter()
  self:Say('title', 'examples')
  for _, tab in ipairs(Tabs) do self:Say(tab, tab) end
  self.loader:SetGridCount(self.grid_rows_hash, Rows, true)
  self.loader:SetRecycleSCVCount(self.recycle_scv_row_hash, Rows)
  self:Turn(1)
end

-- Writes one of the game's texts on a widget.
function screen:Say(widget, key, ...) self.loader:SetTxt(self['txt_' .. widget .. '_hash'], Say(key, ...)) end

function screen:Turn(page)
  self:ShowField(false)
  self:Say('print', 'print')        -- it is written anew whenever it comes into sight
  for i, tab in ipairs(Tabs) do
    local color = i == page and Lantern or Ink
    self.loader:SetVisible(Kind.rect_, self['rect_' .. tab .. '_hash'], i == page)
    self.loader:SetColor32(Kind.txt_, self['txt_' .. tab .. '_hash'], color[1], color[2], color[3])
  end
end

-- Lists ------------------------------------------------------------------------------------------

local Row = {}
Row.__index = Row

function Row:BuildUI() Bind(self, 'img_head txt_name txt_number') end

function Row:Show(number)
  local head = Heads[(number - 1) % #Heads + 1]
  self.loader:SetImg(self.img_head_hash, 'head_' .. head.id)
  self.loader:SetTxt(self.txt_name_hash, Say(head.name))
  self.loader:SetTxt(self.txt_number_hash, number)
end

function screen:BuildList()
  Bind(self, 'grid_rows btn_first btn_last txt_first txt_last')
  local rows = {}
  self.loader:SetGrid(self.grid_rows_hash, 'UI/Examples/row.tmpl', function(child)
    rows[child] = setmetatable({}, Row)
    self.loader:AddUIComponent(child, rows[child])
  end, function(child, index) rows[child]:Show(index + 1) end, 2)
  self.loader:BindBtn(self.btn_first_hash, function() self.loader:SetGridIndex(self.grid_rows_hash, 0) end)
  self.loader:BindBtn(self.btn_last_hash, function() self.loader:SetGridIndex(self.grid_rows_hash, Rows - 1) end)
  self:Say('first', 'first')
  self:Say('last', 'last')
end

-- Text -------------------------------------------------------------------------------------------

function screen:BuildText()
  Bind(self, 'txt_rich txt_link')
  self.loader:SetInlineTxt(self.txt_rich_hash, Say('rich'))
  self.loader:BindRichTextHRefClick(self.txt_rich_hash, function(name) self:Say('link', 'linkPressed', Say(name)) end)
  self:Say('link', 'link')
end

-- Controls ---------------------------------------------------------------------------------------

function screen:BuildControls()
  Bind(self, 'sld_heat tog_lamp inp_name drop_tea txt_slider txt_toggle txt_input txt_choice txt_heat txt_lamp txt_hello txt_tea')
  for _, name in ipairs { 'slider', 'toggle', 'input', 'choice' } do self:Say(name, name) end
  local loader = self.loader

  loader:BindSld('sld_heat', function(share) loader:SetTxt(self.txt_heat_hash, ('%d °C'):format(share * 100)) end)
  loader:SetSldValue(self.sld_heat_hash, 0.8)

  loader:BindTog('tog_lamp', function(isOn)
    U.GetAudioMgr():PlayAudio(Switched)
    self:Say('lamp', isOn and 'toggleOn' or 'toggleOff')
  end)
  self:Say('lamp', 'toggleOn')

  loader:SetInputPlaceHolder(self.inp_name_hash, Say('inputHint'))
  loader:BindInp('inp_name', function(name)
    loader:SetTxt(self.txt_hello_hash, name == '' and '' or Say('hello', name))
  end, nil)

  for _, tea in ipairs(Teas) do loader:AddDropDownValue(self.drop_tea_hash, Say(tea)) end
  loader:BindDropdown('drop_tea', function(index) self:Say('tea', 'poured', Say(Teas[index + 1])) end)
end

-- Gray -------------------------------------------------------------------------------------------

function screen:BuildGray()
  Bind(self, 'btn_some btn_all btn_off txt_some txt_all txt_off')
  local loader, isSome, isAll, isOff = self.loader, false, false, false
  for i, head in ipairs(Heads) do
    Bind(self, 'img_gray' .. i)
    loader:SetImg(self['img_gray' .. i .. '_hash'], 'head_' .. head.id)
  end

  loader:BindBtn(self.btn_some_hash, function()
    isSome = not isSome
    for i = 1, #Heads, 2 do loader:SetGray(Kind.img_, self['img_gray' .. i .. '_hash'], isSome) end
  end)
  loader:BindBtn(self.btn_all_hash, function()
    isAll, isSome = not isAll, not isAll
    for i = 1, #Heads do loader:SetGray(Kind.img_, self['img_gray' .. i .. '_hash'], isAll) end
  end)
  loader:BindBtn(self.btn_off_hash, function()
    isOff = not isOff
    loader:SetEnable(Kind.btn_, self.btn_some_hash, not isOff)
    loader:SetEnable(Kind.btn_, self.btn_all_hash, not isOff)
    self:Say('off', isOff and 'switchOn' or 'switchOff')
  end)
  self:Say('some', 'someGray')
  self:Say('all', 'allGray')
  self:Say('off', 'switchOff')
end

-- Motion -----------------------------------------------------------------------------------------

function screen:BuildMotion()
  Bind(self, 'btn_play txt_play sld_run txt_run')
  local loader = self.loader
  loader:BindBtn(self.btn_play_hash, function()
    U.RestartTween(loader:GetGO(Kind.rect_, self.rect_motion_hash))
    loader:SetSldValue(self.sld_run_hash, 0)
    loader:SetSldValueAnim(self.sld_run_hash, 1, 1)
    loader:SetTxt(self.txt_run_hash, 0)
    loader:SetTxtNumberAnim(self.txt_run_hash, 888, 1)
  end)
  self:Say('play', 'play')
end

function screen:OnExit() self:Turn(0) end

Module('Examples', 'UI/Examples/ExamplesPanel.tmpl', screen)
