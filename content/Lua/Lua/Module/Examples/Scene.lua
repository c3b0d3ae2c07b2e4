-- The garden behind the page of examples: quality, cameras, and the fight that shows everything.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local screen = require 'Module/Examples/Moving'
local Scene = 'Scene/1.motor'
local Levels = 4
local Poses = 5
local Covers = { 'night', 'dim', 'hanging/sheet/paper' }

function screen:BuildScene()
  Bind(self, 'txt_about btn_field txt_field btn_pose txt_pose btn_fight txt_fight')
  local loader = self.loader
  for level = 0, Levels - 1 do
    local name = 'quality' .. level
    Bind(self, ('btn_%s txt_%s'):format(name, name))
    loader:BindBtn(self['btn_' .. name .. '_hash'], function() U.GetQuality():SetQualityLevel(level) end)
    self:Say(name, name)
  end
  loader:BindBtn(self.btn_field_hash, function() self:ShowField(not self.hasField) end)
  loader:BindBtn(self.btn_fight_hash, function() Go('BattlePVP', 'examples') end)
  loader:SetEnable(Kind.btn_, self.btn_fight_hash, Contests ~= nil)
  self:Say('about', 'sceneHint')
  loader:BindBtn(self.btn_pose_hash, function() self:StrikePose() end)
  self:Say('pose', 'pose')
  self:BuildCameras()
  self:Say('field', 'field')
  self:Say('fight', 'fight')
end

function screen:ShowField(isShown)
  if isShown == (self.hasField == true) then return end
  self.hasField = isShown
  for _, cover in ipairs(Covers) do self.loader.OwnerRect.Owner:Find(cover).Active = not isShown end
  self.loader:SetVisible(Kind.txt_, self.txt_about_hash, not isShown)
  if not isShown then
    if self.spirit then U.UnLoadGo(self.spirit) end
    self.spirit = nil
    self:HideCamera()
    return U.ReleaseScene(Scene)
  end

  self.loader:LoadResource(Scene, function()
    if self.hasField then U.GetMainCam():SetCameraParams(0, 20, Maps[1].cameraZ, 55, 0, 0, 1, 0, -17, 17, 10, -10, 7, 9.2) end
  end)
end

-- A spirit comes into the garden and shows what it can do.
function screen:StrikePose()
  self:ShowField(true)
  if self.spirit then
    self.pose = self.pose % Poses + 1
    return self.motion:Play('100010' .. self.pose)
  end
  U.LoadGo('UI/Examples/spirit.tmpl', function(spirit)
    if not self.hasField then return U.UnLoadGo(spirit) end
    self.spirit, self.pose, self.motion = spirit, 0, U.AddComMonoAnimation(spirit, true)
    self:StrikePose()
  end)
end

return screen
