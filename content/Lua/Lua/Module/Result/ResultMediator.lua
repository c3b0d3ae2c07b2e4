-- The sheet that comes down after a battle: won or lost, what happened, and where to go from here.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Stamp = 1221
local LastChord = 1.8       -- seconds into the piece for a battle that was won: the seal comes down on it
local Hangs, Falling = 0.78, 0.14       -- seconds until the sheet hangs still; that the seal takes

local screen = require 'Module/Result/ContestResult'    -- brings the functions for contests and nights along

function screen:BuildUI()
  Bind(self, [[img_stain img_keep rect_group img_seal txt_title img_star1 img_star2 img_star3 img_light1
    img_light2 img_light3 txt_line txt_share rect_share txt_leak rect_leak
    rect_best img_best txt_dealt txt_taken txt_healed txt_why
    btn_first txt_first btn_second txt_second btn_replay txt_replay btn_close]])
  self.loader:BindBtn(self.btn_first_hash, function() if self.first then self.first() end end)
  self.loader:BindBtn(self.btn_second_hash, function() if self.second then self.second() end end)
  self.loader:BindBtn(self.btn_replay_hash, function() if self.third then self.third() end end)
  self.loader:BindBtn(self.btn_close_hash, function() self:Back() end)
end

function screen:OnEnter()
  local contest = Screens.BattlePVP and Screens.BattlePVP.result
  local result = contest or Battle.result
  self.battle, self.home = contest and Screens.BattlePVP or Screens.BattlePVE, contest and 'Lineup' or 'Maps'
  self.loader:SetImg(self.img_seal_hash, (contest and 'seal_duel_' or 'seal_') .. (result.won and 'won' or 'lost'))
  self.loader:SetImg(self.img_keep_hash, result.won and 'keep_won' or 'keep_lost')
  EndMusic(result.won)
  if contest then self:ShowContest(result) else self:ShowNight(result) end
  Run(function()
    Wait(math.max(Hangs, result.won and LastChord - Falling - SinceEndMusic() or 0))
    if not self.first then return end       -- on its way already
    self:StampSeal()
    if not self.first then return end
    self:MoveGroup(result.won)
    if not contest then self:LightLamps(result.stars) end
  end)
end

function screen:StampSeal()
  self.loader:SetVisible(Kind.img_, self.img_seal_hash, true)
  self.loader:PlayAnimByName('stamp')
  Wait(Falling)
  U.GetAudioMgr():PlayAudio(Stamp)
end

-- The third one is not always there.
function screen:ShowButtons(first, goFirst, second, goSecond, third, goThird)
  self.first, self.second, self.third = goFirst, goSecond, goThird
  self.loader:SetTxt(self.txt_first_hash, first)
  self.loader:SetTxt(self.txt_second_hash, second)
  self.loader:SetTxt(self.txt_replay_hash, third or '')
  self.loader:SetVisible(Kind.btn_, self.btn_replay_hash, third ~= nil)
  self.loader:SetVisible(Kind.img_, self.img_stain_hash, third == nil)      -- it lies where that one stands
end

function screen:AddRow(into, template, row, number, height)
  local go = self.loader:AddPrefabChild(Kind.rect_, into, template)
  U.SetRectLocalPos(go, 0, -height * (number - 1), 0)
  return self.loader:AddUIComponent(go, row) or row
end

function screen:Back() self:Leave(self.home) end
function screen:OnExit() self.first, self.group = nil, nil end       -- nothing that still waits goes on

-- The sheet is pulled up together with the battle below it. Another battle in the same place waits until it has gone.
function screen:Leave(name, ...)
  if not self.first then return end
  self.first, self.second = nil, nil
  local args, stays = { ... }, name == Shown()
  local function leave() self.battle:Leave(name, unpack(args)) end
  PullUp(self, function()
    U.CloseFacade('Result')
    if stays then leave() end
  end)
  if not stays then leave() end
end

Module('Result', 'UI/Result/ResultPanel.tmpl', screen, true)
