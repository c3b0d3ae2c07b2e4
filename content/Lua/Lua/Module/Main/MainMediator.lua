-- The title. Everything begins here.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Refused = 616
local Stamped = 0.18        -- seconds until a seal has come down
local Asking = 2            -- seconds that the question stands whether to leave
local screen = {}

function screen:BuildUI()
  Bind(self, [[btn_watch btn_duel btn_lock btn_lang btn_sound btn_gallery btn_quit
    txt_watch txt_duel txt_lock txt_lang txt_version txt_quit img_sound rect_lock rect_quit]])
  local loader = self.loader
  loader:BindBtn(self.btn_watch_hash, function(button) self:Stamp(button, 'Maps') end)
  loader:BindBtn(self.btn_duel_hash, function(button) self:Stamp(button, 'Lineup') end)
  loader:BindBtn(self.btn_lock_hash, function()
    U.GetAudioMgr():PlayAudio(Refused)
    U.PlayAnimator(loader:GetGO(Kind.btn_, self.btn_duel_hash), 'shake')
  end)
  loader:BindBtn(self.btn_gallery_hash, function() Go('Gallery') end)
  loader:BindBtn(self.btn_lang_hash, function()
    SetLanguage(Language() == 'zh' and 'en' or 'zh')
    self:Fill()
  end)
  loader:BindBtn(self.btn_sound_hash, function()
    SetMuted(not IsMuted())
    self:Fill()
  end)
  loader:BindBtn(self.btn_quit_hash, function()
    if self:Back() then U.UserQuit() end
  end)
end

-- A slip of the finger must not end the game, so it asks for a second press.
function screen:Back()
  if self.isAsking then return true end
  self:Ask(true)
  Run(function()
    Wait(Asking)
    self:Ask(false)
  end)
end

function screen:Ask(isAsking)
  self.isAsking = isAsking
  self.loader:SetVisible(Kind.rect_, self.rect_quit_hash, isAsking)
end

function screen:OnEnter()
  self:Ask(false)
  self:Fill()
  if not U.HideNativeView() then self:OpenLater() end
  if self.from then self:ForgetOthers() end
end

-- What only the other screens needed can go as soon as the last of them has left, at the end of this frame.
function screen:ForgetOthers()
  Run(function()
    Wait(0)
    U.UnloadUnusedAssets()
  end)
end

-- The first time it comes down when there is somebody to see it.
function screen:OpenLater()
  Run(function()
    repeat Wait(0) until U.HideNativeView()
    Uncover(self)
  end)
end

function screen:Fill()
  local loader = self.loader
  loader:SetTxt(self.txt_watch_hash, Say('watch'))
  loader:SetTxt(self.txt_duel_hash, Say('duel'))
  loader:SetTxt(self.txt_lock_hash, Say('duelLocked'))
  loader:SetTxt(self.txt_quit_hash, Say('quit'))
  loader:SetTxt(self.txt_lang_hash, Say('otherLanguage'))
  loader:SetTxt(self.txt_version_hash, GameSettings.Version)
  loader:SetImg(self.img_sound_hash, IsMuted() and 'sign_mute' or 'sign_sound')
  loader:SetVisible(Kind.rect_, self.rect_lock_hash, not Progress.IsContestOpen())
end

-- The seal comes down, then the screen changes.
function screen:Stamp(button, next)
  Run(function()
    U.PlayAnimator(button.Owner, 'stamp')
    Wait(Stamped)
    Go(next)
  end)
end

Module('Main', 'UI/Main/MainPanel.tmpl', screen)
