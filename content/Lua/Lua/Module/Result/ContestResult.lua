-- A tea contest on the result's sheet: who was the best, what each has done, and after a defeat what would help.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local RowHeight, Longest, BetweenRows = 52, 0.94, 0.08
local Columns = { 'dealt', 'taken', 'healed' }

local Fighter = {}
Fighter.__index = Fighter
function Fighter:BuildUI() Bind(self, 'img_icon txt_name sld_share txt_dealt txt_taken txt_healed') end

local screen = require 'Module/Result/NightResult'      -- brings the functions for the nights along

function screen:ShowContest(result)
  local loader, best = self.loader, result.best
  local last = result.won and result.foe == #Trays and Say(Trays[result.foe].name)        -- of all rivals: he has a word to say
  loader:SetTxt(self.txt_title_hash, last and Say('lastBeaten', last)
    or Say(result.won and 'contestWon' or result.isLate and 'contestLate' or 'contestLost'))
  loader:SetTxt(self.txt_line_hash, Say('best', Say(best.name), result.seconds / 60, result.seconds % 60))
  loader:SetVisible(Kind.rect_, self.rect_best_hash, true)
  loader:SetImg(self.img_best_hash, 'head_' .. best.id)
  loader:SetTxt(self.txt_share_hash, '')
  for _, column in ipairs(Columns) do loader:SetTxt(self['txt_' .. column .. '_hash'], Say(column)) end
  self:ShowContestButtons(result)
  self:ShowFighters(result.rows)

  local ids = { best.id }
  for _, row in ipairs(result.rows) do
    if row.spirit ~= best then ids[#ids + 1] = row.spirit.id end
  end
  self:ShowGroup('Battle/Role', ids)

  U.SetRectLocalPos(loader:GetGO(Kind.txt_, self.txt_leak_hash), 104, -92, 0)
  loader:SetTxt(self.txt_leak_hash, last and Say('lastSays', last) or result.advice and Say('nextTime') or '')
  loader:SetTxt(self.txt_why_hash, last and Say('lastWords') or result.advice or '')
end

-- One after the other, unless the player has skipped: he is in a hurry.
function screen:ShowFighters(rows)
  local most = 1
  for _, row in ipairs(rows) do most = math.max(most, row.dealt) end
  for number, done in ipairs(rows) do
    local row = self:AddRow(self.rect_share_hash, 'UI/Result/fighter.tmpl', setmetatable({}, Fighter), number, RowHeight)
    row.loader:SetImg(row.img_icon_hash, 'head_' .. done.spirit.id)
    row.loader:SetTxt(row.txt_name_hash, Say(done.spirit.name))
    row.loader:SetSldValue(row.sld_share_hash, 0)
    self:After(self.battle.hasSkipped and 0 or 0.6 + BetweenRows * number, function()
      row.loader:SetSldValueAnim(row.sld_share_hash, Longest * done.dealt / most, 0.5)
      for _, column in ipairs(Columns) do row.loader:SetTxt(row['txt_' .. column .. '_hash'], done[column]) end
    end)
  end
end

function screen:ShowContestButtons(result)
  local foe, next = result.foe, result.won and result.foe and Trays[result.foe + 1]
  local function fight(rival) return function()
    if rival then Contests.KeepFoe(rival) end
    self:Leave('BattlePVP', not rival and 'examples' or nil)
  end end
  local function change() self:Leave('Lineup') end
  local third, watch = foe and Say('watchAgain') or nil, function() self:Leave('BattlePVP', 'watch') end
  if next then
    self:ShowButtons(Say('nextFoe', Say(next.name)), fight(next.id), Say('fightAgain'), fight(foe), third, watch)
  elseif result.won then
    self:ShowButtons(Say('changeTray'), change, Say('fightAgain'), fight(foe), third, watch)
  else
    self:ShowButtons(Say('fightAgain'), fight(foe), Say('changeTray'), change, third, watch)
  end
end

return screen
