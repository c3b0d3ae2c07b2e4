-- Help from beside the tray, which only the examples fight has. The artifact's skill is pressed, the elf's drawn to a place.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local pvp = U.GetPVP()
local Mine, Radius = 0, 6
local ArtifactIcon, ElfIcon = '30019', '30039'
local Ready, Waiting = 1, 0.45      -- how much of a button is seen
local Refused = 616

local screen = require 'Module/BattlePVP/Heads'

function screen:BuildHelpers()
  Bind(self, 'rect_help btn_artifact img_artifact empty_elf img_elf')
  local loader = self.loader
  loader:BindBtn(self.btn_artifact_hash, function()
    if not self:CanHelp() then return end
    if self.isArtifactReady and not pvp:IsAnyHalfPausing() then pvp:CastArtifactSkill() else U.GetAudioMgr():PlayAudio(Refused) end
  end)

  local from
  local function aim(how) return function(point)
    local to = U.GetMainCam():GetEyesightPos(point)
    from = from or to
    U[how](Duel.elf, from, to, Radius)
  end end
  local start, follow, cast = aim('OnPVPSkillRangeStart'), aim('RefreshPVPSkillRange'), aim('OnPVPSkillRangeEnd')
  loader:BindImgDrag(self.empty_elf_hash,
    function(point) if self:CanHelp() then from = nil start(point) end end,
    function(point) if from and self:CanHelp() then follow(point) end end,
    function(point)
      if not from then return end
      if self:CanHelp() then cast(point) else U.OnPVPSkillRangeCancel() end
      from = nil
    end)
end

function screen:CanHelp() return self.hasHelpers and self.hasBegun and not self.isPaused and not self.isDecided end

function screen:BeginHelpers(hasHelpers)
  self.hasHelpers, self.isArtifactReady, self.isElfReady = hasHelpers, nil, nil
  self.loader:SetVisible(Kind.rect_, self.rect_help_hash, hasHelpers)
  if not hasHelpers then return end
  self.loader:SetImg(self.img_artifact_hash, ArtifactIcon)
  self.loader:SetImg(self.img_elf_hash, ElfIcon)
end

function screen:ShowHelpers()
  if not self.hasHelpers then return end
  local isArtifactReady = not pvp:IsCasted() and pvp:GetNow() >= pvp:GetArtifactSkillMaxCD()
  local isElfReady = pvp:GetElfCD(Mine, Duel.elf) >= 1
  if isArtifactReady ~= self.isArtifactReady then
    self.isArtifactReady = isArtifactReady
    self.loader:SetAlpha(Kind.img_, self.img_artifact_hash, isArtifactReady and Ready or Waiting)
  end
  if isElfReady ~= self.isElfReady then
    self.isElfReady = isElfReady
    self.loader:SetAlpha(Kind.img_, self.img_elf_hash, isElfReady and Ready or Waiting)
  end
end

-- Everybody waits while they help: the player is told who it is.
local function tell(side, who, icon) U.ShowRewardTip(Say(side == Mine and 'ourHelper' or 'theirHelper', Say(who)), icon, true, true) end

OnView('OnPVPCastArtifactSkill', function(side) tell(side, 'artifact', ArtifactIcon) end)
OnView('OnPVPCastElfSkill', function(_, _, cast) tell(tonumber(cast:match('^%d+')), 'elf', ElfIcon) end)

return screen
