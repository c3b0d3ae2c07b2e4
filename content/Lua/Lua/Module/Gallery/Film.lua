-- The page with the film: it plays when the page turns up. A press stops it, another one plays it from the beginning.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Night = 'Video/night.webm'
local Finished, Failed = 4, 6            -- events of the player
local page = {}

function page:BuildFilm()
  Bind(self, 'rect_screen btn_film txt_noFilm')
  self.loader:BindBtn(self.btn_film_hash, function()
    if self.isFilmOn then self:StopFilm('filmAgain') else self:PlayFilm() end
  end)
end

function page:ShowFilm(isShown)
  if isShown == (self.hasFilm == true) then return end
  self.hasFilm = isShown
  if isShown then self:PlayFilm() elseif self.isFilmOn then self:StopFilm('filmAgain') end
end

function page:PlayFilm()
  self.isFilmOn = true
  U.GetAudioMgr():CloseBg()         -- the film brings its own music
  self.loader:SetTxt(self.txt_noFilm_hash, '')
  U.PlayVideo(Night, self.loader:GetGO(Kind.rect_, self.rect_screen_hash), function(event)
    if event == Finished then self:StopFilm('filmAgain') end
    if event == Failed then self:StopFilm('noFilm') end
  end)
end

function page:StopFilm(news)
  self.isFilmOn = false
  U.CloseVideo()
  if not IsMuted() then U.GetAudioMgr():OpenBg() end
  self:Say('noFilm', news)
end

return page
