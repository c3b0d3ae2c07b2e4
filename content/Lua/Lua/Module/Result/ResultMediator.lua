-- The sheet that comes down after a battle: won or lost, what happened, and where to go from here.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Stamp = 1221
local LastChord = 1.8       -- seconds into the piece for a battle that was won: the seal comes down on it
local Hangs, Falling = 0.78, 0.14       -- seconds until the sheet hangs still; that the seal takes
local Calm = 0.4            -- seconds without a press before the buttons wake

local screen = require 'Module/Result/ContestResult'    -- brings the functions for contests and nights along

function screen:BuildUI()
  Bind(self, [[img_stain img_keep rect_group img_seal txt_title img_star1 img_star2 img_star3 img_light1
    img_light2 img_light3 txt_line txt_share rect_share txt_leak rect_leak
    rect_best img_best txt_dealt txt_taken txt_healed txt_why
    btn_first txt_first btn_second txt_second btn_replay txt_replay btn_close]])
  self.loader:BindBtn(self.btn_first_hash, function() self.first() end)
  self.loader:BindBtn(self.btn_second_hash, function() self.second() end)
  self.loader:BindBtn(self.btn_replay_hash, function() self.third() end)
  self.loader:BindBtn(self.btn_close_hash, function() self:Back() end)
end

function screen:OnEnter()
  local contest = Screens.BattlePVP and Screens.BattlePVP.result
  local result = contest or Battle.result
  if not result then return self:Vanish() end
  self.battle, self.home = contest and Screens.BattlePVP or Screens.BattlePVE, contest and 'Lineup' or 'Maps'
  self:WakeUp()
  self.loader:SetImg(self.img_seal_hash, (contest and 'seal_duel_' or 'seal_') .. (result.won and 'won' or 'lost'))
  self.loader:SetImg(self.img_keep_hash, result.won and 'keep_won' or 'keep_lost')
  EndMusic(result.won)
  self:After(math.max(Hangs, result.won and LastChord - Falling - SinceEndMusic() or 0), function()
    self:StampSeal()
    self:After(Falling, function()
      U.GetAudioMgr():PlayAudio(Stamp)
      self:MoveGroup(result.won)
      if not contest then self:LightLamps(result.stars) end
    end)
  end)
  if contest then self:ShowContest(result) else self:ShowNight(result) end
end

-- The player was quicker than his sheet: the battle that it is about has gone.
function screen:Vanish()
  Run(function()
    Wait(0)                 -- it has to be open before it can be closed
    U.CloseFacade('Result')
  end)
end

-- Does something later, if this sheet still hangs then.
function screen:After(seconds, work)
  local sheet = self.sheet
  Run(function()
    Wait(seconds)
    if self.sheet == sheet then work() end
  end)
end

-- Who still hammers the heads of a battle that is over keeps his sheet: its buttons sleep until he has stopped.
function screen:WakeUp()
  local sheet, calm = {}, U.GetTime() + Hangs
  self.sheet = sheet
  self:SetAwake(false)
  Run(function()
    while self.sheet == sheet and U.GetTime() < calm do
      if #Motor.Input.Fingers > 0 then calm = math.max(calm, U.GetTime() + Calm) end
      Wait(0)
    end
    if self.sheet == sheet then self:SetAwake(true) end
  end)
end

function screen:SetAwake(isAwake)
  self.isAwake = isAwake
  Brenk.ViewTool.GetCanvasGroupByGO(self.gameObject:Find('sheet')).BlocksRaycasts = isAwake
end

function screen:StampSeal()
  self.loader:SetVisible(Kind.img_, self.img_seal_hash, true)
  self.loader:PlayAnimByName('stamp')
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

function screen:OnExit()
  self:SetAwake(false)
  self.sheet, self.group = nil, nil         -- nothing that still waits goes on
end

-- The sheet is pulled up while the battle below it makes room. Another screen closes it when it comes.
function screen:Leave(name, ...)
  if not self.isAwake then return end
  self:SetAwake(false)
  self.sheet = nil
  self.battle:Leave(name, ...)
  PullUp(self, function()
    if name == Shown() then U.CloseFacade('Result') end
  end)
end

-- That screen has not come.
function screen:Return()
  Uncover(self)
  self:WakeUp()
end

Module('Result', 'UI/Result/ResultPanel.tmpl', screen, true)
