-- Says why a trick did not happen: it found nobody. The game opens it with the tower's kind.

local U = Brenk.UtilLua
local Seconds = 1.5
local NeedsOne = { [1001] = true, [1004] = true }       -- is aimed at one guest

local screen = {}

function screen:BuildUI() Bind(self, 'txt_tip') end

function screen:OnEnter()
  local id, turn = self.args[1], {}
  self.turn = turn
  self.loader:SetTxt(self.txt_tip_hash, Say(NeedsOne[id] and 'dragToGuest' or 'nobodyNear', Say(Towers[id].name)))
  Run(function()
    Wait(Seconds)
    if self.turn == turn then U.CloseFacade('NoTargetTip') end
  end)
end

Module('NoTargetTip', 'UI/NoTargetTip/NoTargetTipPanel.tmpl', screen, true)
