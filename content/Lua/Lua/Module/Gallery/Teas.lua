-- The page with the teas on a wheel: whoever comes to rest on top is shown.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Rounds, Notches = 2, 24           -- of the disc in the middle
local Lady = 'UI/Gallery/lady.tmpl'
local page = {}

local teas

local function modelOf(id) return 'Battle/Role/' .. id .. '.tmpl' end

function page:BuildTeas()
  teas = {}
  for _, spirit in pairs(Spirits) do teas[#teas + 1] = spirit end
  table.sort(teas, function(a, b) return a.id < b.id end)
  Bind(self, 'rect_wheel rect_light rect_camps btn_tea txt_tea rect_lady txt_name txt_story txt_numbers')
  self.hasWheel, self.ladies = false, nil        -- this table outlives its screen
  local loader = self.loader
  local function get(name, type) return loader:GetGO(Kind.rect_, self[name .. '_hash']):Get(type) end
  self.wheel, self.light, self.camps = get('rect_wheel', 'CircleLoop'), get('rect_light', 'WheelActive'), get('rect_camps', 'WheelRotate')
  self.writer = loader:GetGO(Kind.txt_, self.txt_story_hash):Get('TypewriterEffect')
  self.wheel.OnResetItemIndex = function(item, index) U.SetSpriteName(item, 'head_' .. teas[index + 1].id) end
  self.wheel.OnTweenCompelete = function() self:ShowTea() end
  loader:BindBtn(self.btn_tea_hash, function() self:Draw() end)
end

function page:ShowTeas()
  self.loader:SetTxt(self.txt_tea_hash, Say('whichTea'))
  self.tea, self.isDrawing = nil, false
  self:TurnDisc(0)      -- the page may have been left while it turned
  if not self.hasWheel then
    self.hasWheel = true
    self.wheel.SelectNum = #teas
    self.wheel:Init()
    self:BringLadies()
  end
  self:ShowTea()
end

-- Their models come when this page is opened for the first time.
function page:BringLadies()
  self.loader:LoadResource(Lady, function()
    self.ladies = self.loader:AddPrefabChildByOriPos(Kind.rect_, self.rect_lady_hash, Lady):Find('rect_dress/Lady')
    self:ShowLady()
    self:BringNewLadies()
  end)
end

-- Whoever has no place in the picture yet comes as he fights.
function page:BringNewLadies()
  local ids, paths = {}, {}
  for _, tea in ipairs(teas) do
    if not self.ladies:Find(tostring(tea.id)) then ids[#ids + 1], paths[#paths + 1] = tea.id, modelOf(tea.id) end
  end
  if #ids == 0 then return end
  self.loader:LoadResources(paths, function()
    for i, path in ipairs(paths) do
      if self.loader:GetPrefab(path) then self.loader:AddPrefabChildByParent(self.ladies, path, false, tostring(ids[i])) end
    end
    self:ShowLady()
  end)
end

function page:ShowLady()
  if not self.ladies then return end
  for _, tea in ipairs(teas) do
    local lady = self.ladies:Find(tostring(tea.id))
    if lady then lady.Active = tea == self.tea end
  end
end

-- Its camp, and which ones it beats, if any.
local function sayCamp(camp)
  local beaten = {}
  for other = 1, table.maxn(Restraints) do
    if Contests.Beats(camp, other) then beaten[#beaten + 1] = Say('camp' .. other) end
  end
  if #beaten == 0 then return Say('bookCamp', Say('camp' .. camp)) end
  return Say('bookBeats', Say('camp' .. camp), table.concat(beaten, ' / '))
end

function page:ShowTea()
  local tea = teas[self.wheel:GetIndex() + 1]
  if tea == self.tea then return end
  self.tea = tea
  local loader, trick = self.loader, Skills[tea.skills[#tea.skills]]
  self:ShowLady()
  loader:SetTxt(self.txt_name_hash, Say(tea.name))
  local numbers = Say('bookSpirit', tea.hp, tea.attack, tea.range, sayCamp(tea.camp), SayWord(trick.name or '绝招'),
    trick.pvpNeedEnergy, (trick.implementTime or 0) + (trick.waitTime or 0))
  loader:SetTxt(self.txt_numbers_hash, ('%s\n<color=#2e2622>%s</color>'):format(numbers, SayIfAny('trick' .. tea.id)))
  self.writer:PlayEffect(Say('story' .. tea.id))
end

function page:TurnDisc(rounds)
  U.SetWheelIndex(self.camps, 0)
  U.PlayWheelAnim(self.camps, 0, rounds, Notches, -360 / Notches, nil)
end

-- A light runs round the wheel, ever slower, and chooses another tea.
function page:Draw()
  if self.isDrawing then return end
  self.isDrawing = true
  local places = self.loader:GetCompChildCount(Kind.rect_, self.rect_light_hash)
  local steps, from = math.random(1, places - 1), self.wheel:GetIndex()
  local way = steps > places / 2 and steps - places or steps        -- what lies left of the top comes before it
  self:TurnDisc(Rounds)
  U.PlayWheelActive(self.light, 0, steps, Rounds, places, function()
    self.isDrawing = false
    self.wheel:SelecIndex((from + way) % #teas)
    self:ShowTea()
  end, nil)
end

return page
