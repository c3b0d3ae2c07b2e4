-- Music that comes in softly, and the switch for all that is heard. The choice is kept between starts.

local U = Brenk.UtilLua
local Loading, Rising = 1, 2      -- seconds
local playing

function PlayMusic(id)
  if id == playing then return end
  playing = id

  local audio = U.GetAudioMgr()
  audio:CloseBgAudio()            -- the piece before fades out by itself
  audio:PlayBgById(id, true)
  Run(function()
    -- Nothing tells when the music has been loaded, so it is kept silent for as long as that may take.
    local loaded = U.GetTime() + Loading
    while U.GetTime() < loaded do
      audio:SetBgVolume(0)
      Wait(0)
    end
    audio:SetFadeInSeconds(Rising)
  end)
end

-- While a battle stands still its music steps back.
local Sinking, Returning, Half = 0.3, 1, 0.5
local isSoft

function SoftenMusic(soft)
  local audio = U.GetAudioMgr()
  isSoft = soft
  audio:SetFadeInSeconds(soft and 0 or Returning)
  if not soft then return end
  Run(function()
    local began, share = U.GetTime(), 0
    while isSoft and share < 1 do
      Wait(0)
      share = math.min(1, (U.GetTime() - began) / Sinking)
      if isSoft then audio:SetBgVolume(1 - share * Half) end
    end
  end)
end

function IsMuted() return U.GetCache():GetInt('muted') == 1 end

function SetMuted(muted)
  local audio = U.GetAudioMgr()
  U.GetCache():SaveInt('muted', muted and 1 or 0)
  if muted then
    audio:CloseBg()
    audio:CloseSound()
  else
    audio:OpenSound()
    audio:OpenBg()
  end
end
