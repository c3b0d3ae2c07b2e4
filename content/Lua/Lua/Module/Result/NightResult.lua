-- The morning after on the result's sheet: lanterns, who did the work, and who got in.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Lamp = 1221
local RowHeight, NarrowHeight, Longest = 52, 46, 0.94
local UsualShares, UsualRows = 3, 5                 -- with more rows they move together
local FirstShare = 164
local BetweenLamps, BetweenRows = 0.45, 0.08    -- lamps in time with the music

local Share = {}
Share.__index = Share
function Share:BuildUI() Bind(self, 'img_icon txt_name sld_share txt_value') end

local Leak = {}
Leak.__index = Leak
function Leak:BuildUI() Bind(self, 'img_icon txt_count txt_why') end

local screen = require 'Module/Result/Group'        -- brings the functions for the group along

-- Whoever did the work, then whoever was there all the same.
local function getHelpers(shares)
  local ids, known = {}, {}
  local function add(id)
    if id and not known[id] then ids[#ids + 1], known[id] = id, true end
  end
  for _, share in ipairs(shares) do add(share.id) end
  for _, tower in pairs(Battle.towers) do add(tower.id) end
  return ids
end

function screen:ShowNight(result)
  local loader = self.loader
  local line = Say(result.won and 'wonLine' or 'lostLine', result.won and result.lives or result.wave, result.seconds / 60, result.seconds % 60)
  local next = result.won and LivesForLanterns[result.stars + 1]
  loader:SetTxt(self.txt_title_hash, Say(result.won and 'won' or 'lost'))
  loader:SetTxt(self.txt_line_hash, next and line .. '\n' .. Say('nextLantern', next) or line)
  loader:SetTxt(self.txt_share_hash, Say('whoWorked'))
  loader:SetTxt(self.txt_leak_hash, #result.leaks > 0 and Say('whoGotIn') or '')
  self:ShowNightButtons(result)
  self:ShowRows(result.shares, result.leaks)
  self:ShowGroup('Battle/Constellation', getHelpers(result.shares))
  for i = 1, 3 do
    loader:SetVisible(Kind.img_, self['img_star' .. i .. '_hash'], true)
    loader:SetImg(self['img_star' .. i .. '_hash'], 'lamp_off')
  end
end

-- The guests stand below the helpers, who move together where there are many; why guests got in takes two lines.
function screen:ShowRows(shares, leaks)
  local places = math.max(#shares, UsualShares)
  local height = places + #leaks > UsualRows and NarrowHeight or RowHeight
  local y = FirstShare - height * places - 44
  U.SetRectLocalPos(self.loader:GetGO(Kind.txt_, self.txt_leak_hash), 104, y + 42, 0)
  U.SetRectLocalPos(self.loader:GetGO(Kind.rect_, self.rect_leak_hash), 130, y, 0)
  self:ShowShares(shares, height)
  self:ShowLeaks(leaks)
end

function screen:ShowNightButtons(result)
  local again = function() self:Leave('BattlePVE', result.map) end
  local next = result.won and Maps[result.map + 1]
  local other = function() if next then self:Leave('BattlePVE', next.id) else self:Leave('Maps') end end
  local otherName = Say(next and 'nextMap' or 'otherMap')
  if result.won then
    local news = not Contests.HasLast() and Say('contestOpen') or nil       -- until he has tried it
    self:ShowButtons(otherName, other, Say('again'), again, news, function() self:Leave('Lineup') end)
  else
    self:ShowButtons(Say('again'), again, otherName, other)
  end
end

function screen:ShowShares(shares, height)
  local most = 1
  for _, share in ipairs(shares) do most = math.max(most, share.part) end
  for number, share in ipairs(shares) do
    local row = self:AddRow(self.rect_share_hash, 'UI/Result/share.tmpl', setmetatable({}, Share), number, height)
    if share.id then row.loader:SetImg(row.img_icon_hash, 'head_' .. share.id) end
    row.loader:SetVisible(Kind.img_, row.img_icon_hash, share.id ~= nil)
    row.loader:SetTxt(row.txt_name_hash, share.id and Say(Towers[share.id].name) or Say('others'))
    row.loader:SetSldValue(row.sld_share_hash, 0)
    self:After(0.6 + BetweenRows * number, function()
      row.loader:SetSldValueAnim(row.sld_share_hash, Longest * share.part / most, 0.5)
      row.loader:SetTxt(row.txt_value_hash, share.part .. ' %')
    end)
  end
end

-- Why they got in, and who helps: somebody else, or more of those who are there already.
local function adviceOn(leak)
  if not leak.id then return Say('others') end
  local why = Say('why' .. leak.id)
  return leak.answer and why .. Say(leak.hasAnswer and 'askMore' or 'ask', Say(Towers[leak.answer].name)) or why
end

function screen:ShowLeaks(leaks)
  for number, leak in ipairs(leaks) do
    local row = self:AddRow(self.rect_leak_hash, 'UI/Result/leak.tmpl', setmetatable({}, Leak), number, RowHeight)
    if leak.id then row.loader:SetImg(row.img_icon_hash, 'head_' .. leak.id) end
    row.loader:SetVisible(Kind.img_, row.img_icon_hash, leak.id ~= nil)
    row.loader:SetTxt(row.txt_count_hash, '−' .. leak.lives)
    row.loader:SetTxt(row.txt_why_hash, adviceOn(leak))
  end
end

-- One by one, once the seal is down.
function screen:LightLamps(stars)
  for i = 1, stars do
    self:After(BetweenLamps * i, function()
      local lamp, light = self['img_star' .. i .. '_hash'], self['img_light' .. i .. '_hash']
      self.loader:SetImg(lamp, 'lamp_on')
      U.PlayAnimator(self.loader:GetGO(Kind.img_, lamp), 'lit')
      U.PlayAnimator(self.loader:GetGO(Kind.img_, light), 'lit')
      U.GetAudioMgr():PlayAudio(Lamp + i)
    end)
  end
end

return screen
