-- The page with the film: it plays whenever the page turns up.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Night = 'Video/night.webm'
local Failed = 6            -- an event of the player
local page = {}

function page:BuildFilm() Bind(self, 'rect_screen txt_noFilm') end

function page:ShowFilm(isShown)
  if isShown == (self.hasFilm == true) then return end
  self.hasFilm = isShown
  if not isShown then
    if not IsMuted() then U.GetAudioMgr():OpenBg() end
    return U.CloseVideo()
  end

  U.GetAudioMgr():CloseBg()         -- the film brings its own music
  self.loader:SetTxt(self.txt_noFilm_hash, '')
  U.PlayVideo(Night, self.loader:GetGO(Kind.rect_, self.rect_screen_hash), function(event)
    if event == Failed then self.loader:SetTxt(self.txt_noFilm_hash, Say('noFilm')) end
  end)
end

return page
