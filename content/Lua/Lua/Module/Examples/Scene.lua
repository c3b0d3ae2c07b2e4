-- The garden behind the page of examples: quality, cameras, a spirit, and the fight that shows everything.

local U, Kind, Objects = Brenk.UtilLua, Brenk.eUIWidgetName, Brenk.UtilGameObject
local screen = require 'Module/Examples/Moving'
local Scene, Spirit, Cameras = 'Scene/1.motor', 'UI/Examples/spirit.tmpl', 'UI/Examples/cameras.tmpl'
local Levels, Poses = 4, 5
local Covers = { 'night', 'dim', 'hanging/sheet/paper' }
local Eyes = { 'circle', 'follow', 'way', 'still' }       -- besides the one of the field
local Walk = { 9, -9 }

function screen:BuildScene()
  Bind(self, 'txt_about btn_field txt_field btn_camera txt_camera btn_pose txt_pose btn_fight txt_fight sld_way')
  local loader = self.loader
  for level = 0, Levels - 1 do
    local name = 'quality' .. level
    Bind(self, ('btn_%s txt_%s'):format(name, name))
    loader:BindBtn(self['btn_' .. name .. '_hash'], function() U.GetQuality():SetQualityLevel(level) end)
    self:Say(name, name)
  end
  loader:BindBtn(self.btn_field_hash, function() self:ShowField(not self.field) end)
  loader:BindBtn(self.btn_camera_hash, function() self:NextCamera() end)
  loader:BindBtn(self.btn_pose_hash, function() self:StrikePose() end)
  loader:BindBtn(self.btn_fight_hash, function() Go('BattlePVP', 'examples') end)
  loader:BindSld('sld_way', function(share) U.SetSchoolProcess(share, 0) end)
  loader:SetEnable(Kind.btn_, self.btn_fight_hash, Contests ~= nil)
  loader:SetVisible(Kind.sld_, self.sld_way_hash, false)
  for _, name in ipairs { 'about', 'field', 'camera', 'pose', 'fight' } do self:Say(name, name) end
end

function screen:ShowField(isShown)
  if isShown == (self.field ~= nil) then return end
  local field = isShown and {} or nil
  self.field = field
  for _, cover in ipairs(Covers) do self.loader.OwnerRect.Owner:Find(cover).Active = not isShown end
  self.loader:SetVisible(Kind.txt_, self.txt_about_hash, not isShown)
  if not isShown then return self:LeaveField() end

  self.loader:LoadResource(Scene, function()
    if self.field ~= field then return end          -- the tab was left before it came
    U.GetMainCam():SetCameraParams(0, 20, Maps[1].cameraZ, 55, 0, 0, 1, 0, -17, 17, 10, -10, 7, 9.2)
    self.cameras, self.spirit, self.eye, self.pose = self.loader:ClonePrefab(Cameras), self.loader:ClonePrefab(Spirit), 0, 0
    self.motion = U.AddComMonoAnimation(self.spirit, true)
    self.cameras:Find('preview').Active = true
    self:WalkAbout(self.spirit)
  end)
end

function screen:LeaveField()
  U.ReleaseScene(Scene)     -- it may still be on its way
  self.loader:SetVisible(Kind.sld_, self.sld_way_hash, false)
  if not self.spirit then return end
  Objects.DestroySelf(self.spirit)
  Objects.DestroySelf(self.cameras)
  self.spirit, self.cameras = nil, nil
end

function screen:NextCamera()
  self:ShowField(true)
  if not self.spirit then return end
  self.eye = (self.eye + 1) % (#Eyes + 1)
  for i, name in ipairs(Eyes) do self.cameras:Find(name).Active = i == self.eye end
  self.loader:SetVisible(Kind.sld_, self.sld_way_hash, Eyes[self.eye] == 'way')
  if Eyes[self.eye] == 'still' then self.cameras:Find('still'):Send('SetLowQuality', nil) end        -- the ground is a picture
  if Eyes[self.eye] == 'follow' then
    U.SetExplorLimit(-12, 12, -20, 0)       -- first, because it looks at them at once
    U.SetExplorCam(self.spirit, 0, 0, 0, 35, 0, 0)
  end
end

-- To and fro, as long as it is there.
function screen:WalkAbout(spirit)
  Run(function()
    while self.spirit == spirit do
      for _, x in ipairs(Walk) do
        Wait(4)
        if self.spirit ~= spirit then return end
        Brenk.TweenUtil.PlayMoveTo(spirit, Vector3(x, 0, 0), 3)
      end
    end
  end)
end

function screen:StrikePose()
  self:ShowField(true)
  if not self.spirit then return end
  self.pose = self.pose % Poses + 1
  self.motion:Play('100010' .. self.pose)
end

return screen
