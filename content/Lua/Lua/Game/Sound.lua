-- Music that comes in softly, and the switch for all that is heard. The choice is kept between starts.

local U = Brenk.UtilLua
local Menu, Won, Lost = 1001, 1004, 1005
local Rising = 2                -- seconds
local playing
local piece, began = -1, 0      -- the short one after a battle, and when it was heard last

function PlayMusic(id, rising)
  if id == playing then return end
  playing = id

  local audio = U.GetAudioMgr()
  audio:CloseBgAudio()          -- the piece before fades out by itself
  audio:FadeByAutoID(piece)
  audio:SetBgVolume(0)          -- from the first tone on
  audio:PlayBgById(id, true)
  audio:SetFadeInSeconds(rising or Rising)
end

-- A battle is over: its music makes room for a short piece, after which that of the house comes back. Only the first call counts.
local Short, Slowly = 5, 3      -- seconds

function EndMusic(isWon)
  if not playing or playing == Menu then return end
  local audio, now = U.GetAudioMgr(), U.GetTime()
  playing, began = nil, now
  audio:CloseBgAudio()
  piece = audio:PlayAudio(isWon and Won or Lost)
  Run(function()
    Wait(Short)
    if playing or began ~= now then return end
    piece = -1                  -- its last tones may still ring
    PlayMusic(Menu, Slowly)
  end)
end

-- Seconds since the short piece began: the seal falls on its last chord.
function SinceEndMusic() return U.GetTime() - began end

-- While a battle stands still its music steps back.
local Sinking, Returning, Half = 0.3, 1, 0.5
local isSoft

function SoftenMusic(soft)
  local audio = U.GetAudioMgr()
  isSoft = soft
  audio:SetFadeInSeconds(soft and 0 or Returning)
  if not soft then return end
  Run(function()
    local time, before, share = U.GetTime(), audio.BgVolume, 0
    while isSoft and share < 1 do
      Wait(0)
      share = math.min(1, (U.GetTime() - time) / Sinking)
      if isSoft then audio:SetBgVolume(before + (Half - before) * share) end
    end
  end)
end

-- What is heard here: another window of the game may have chosen otherwise since.
local isMuted = U.GetCache():GetInt('muted') == 1

function IsMuted() return isMuted end

function SetMuted(muted)
  local audio = U.GetAudioMgr()
  isMuted = muted
  U.GetCache():SaveInt('muted', muted and 1 or 0)
  if muted then
    audio:CloseBg()
    audio:CloseSound()
  else
    audio:OpenSound()
    audio:OpenBg()
  end
end
