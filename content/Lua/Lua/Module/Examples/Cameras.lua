-- The cameras that scenes can have, one after the other, over the garden of the page of examples.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local screen = require 'Module/Examples/Moving'

-- Each has a template of its name, and a text. What it needs of a script stands here.
local Cameras = {
  { name = 'follow', begin = function(camera)
    U.SetExplorLimit(-9, 9, -30, 30)
    U.SetExplorCam(camera:Find('way/rat'), 0, 0, -12, 45, 0, 0)
  end, finish = U.ExplorExit },
  { name = 'orbit' },
  { name = 'way', begin = function() U.SetSchoolProcess(1, 4) end },
  { name = 'still', begin = function(camera) camera:Find('floor'):Send('SetLowQuality', nil) end },
  { name = 'preview' },
}

function screen:BuildCameras()
  Bind(self, 'btn_camera txt_cameras rect_camera txt_camera')
  self.loader:BindBtn(self.btn_camera_hash, function() self:NextCamera() end)
  self:Say('cameras', 'cameras')
end

function screen:NextCamera()
  self:ShowField(true)
  local number = (self.cameraNumber or 0) % #Cameras + 1
  self:HideCamera()
  local camera = Cameras[number]
  self.cameraNumber, self.usedCamera = number, camera
  U.LoadGo('UI/Examples/' .. camera.name .. 'Camera.tmpl', function(go)
    if self.usedCamera ~= camera then return U.UnLoadGo(go) end
    self.camera = go
    self:Say('camera', camera.name .. 'Camera')
    self.loader:SetVisible(Kind.rect_, self.rect_camera_hash, true)
    if camera.begin then camera.begin(go) end
  end)
end

function screen:HideCamera()
  local camera = self.usedCamera
  self.usedCamera = nil
  if not self.camera then return end
  if camera.finish then camera.finish() end
  U.UnLoadGo(self.camera)
  self.camera = nil
  self.loader:SetVisible(Kind.rect_, self.rect_camera_hash, false)
end
