-- Says why a trick did not happen: it was not aimed, or found nobody. The game opens it with the tower's kind.

local U = Brenk.UtilLua
local bc = U.GetBattleController()
local Seconds = 4               -- as long as that tower says nothing new

-- How each kind of aim is done, by its number; the others have nothing to aim.
local Aims = { [1] = 'dragToPlace', [2] = 'dragToGuest', [5] = 'dragToGuest', [6] = 'dragToGuest', [7] = 'dragToPlace', [8] = 'dragToHelper', [9] = 'dragToGuest' }

local screen = {}

function screen:BuildUI() Bind(self, 'txt_tip') end

-- Another tower may have something to say while the tip still hangs there. The guide says it better, and in the same place.
function screen:OnEnter()
  Run(function()
    local said, due = nil, U.GetTime() + Seconds
    while U.GetTime() <= due and bc.IsBattleRunning and Guide.Says() ~= 'guideTrick' do
      if self.args ~= said then
        said, due = self.args, U.GetTime() + Seconds
        self:Explain(Towers[said[1]])
      end
      Wait(0)
    end
    U.CloseFacade('NoTargetTip')
  end)
end

function screen:Explain(tower)
  self.loader:SetTxt(self.txt_tip_hash, Say(Aims[Skills[tower.trick].castType] or 'nobodyNear', Say(tower.name)))
end

Module('NoTargetTip', 'UI/NoTargetTip/NoTargetTipPanel.tmpl', screen, true)
