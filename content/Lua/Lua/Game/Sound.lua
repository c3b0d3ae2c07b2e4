-- Music that comes in softly, and the switch for all that is heard. The choice is kept between starts.

local U = Brenk.UtilLua
local Loading, Rising = 1, 2      -- seconds
local playing

function PlayMusic(id, rising)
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
    audio:SetFadeInSeconds(rising or Rising)
  end)
end

-- A battle is over: its music makes room for a short piece, after which that of the house comes back. Only the first call counts.
local Menu, Won, Lost = 1001, 1004, 1005
local Short, Slowly = 4, 3      -- seconds
local ends = 0

function EndMusic(isWon)
  if not playing then return end
  playing, ends = nil, ends + 1
  local audio, number = U.GetAudioMgr(), ends
  audio:CloseBgAudio()
  audio:PlayAudio(isWon and Won or Lost)
  Run(function()
    Wait(Short)
    if not playing and number == ends then PlayMusic(Menu, Slowly) end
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
