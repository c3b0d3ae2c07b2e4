-- The page with voice messages: one is recorded, sent, fetched again and heard.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Player, App = 'guest', 'teahouse'
local page = {}

function page:BuildVoice()
  Bind(self, 'btn_talk btn_hear txt_talk txt_hear txt_news txt_said sld_level')
  self.loader:BindBtn(self.btn_talk_hash, function() self:Talk() end)
  self.loader:BindBtn(self.btn_hear_hash, function() self:Hear() end)
end

function page:ShowVoice(isShown)
  if isShown == (self.hasVoice == true) then return end
  self.hasVoice = isShown
  if not isShown then
    if self.recording then U.UploadRecord(self.recording) end         -- ends it unsent
    self.recording = nil
    return U.StopPlayVoice()
  end

  U.InitVoice(Player, App, '', self:Listener())
  self.loader:SetTxt(self.txt_said_hash, '')
  self:Tell('voiceHint')
end

-- What the game tells about voice messages.
function page:Listener()
  return {
    UploadCallback = function(_, _, id)
      self.message = id ~= '' and id or nil
      if not self.message then return self:Tell('voiceLost') end
      self:Tell('voiceSent')
      U.Voice2Text(id)
    end,
    SpeechToTextCallback = function(_, _, text)
      if self.hasVoice then self.loader:SetTxt(self.txt_said_hash, text) end
    end,
    DownloadCallback = function(_, path) if path ~= '' and self.hasVoice then U.PlayVoice(path) end end,
    PlayCallback = function(_, path) if path ~= '' then self:Tell('voiceHeard') end end,
    OnVoiceError = function(_, problem)
      self.recording = nil
      self:Tell('voiceFailed')
      self.loader:SetTxt(self.txt_said_hash, Say('voice' .. problem:match('%w+$')))
    end,
  }
end

function page:Tell(news)
  if not self.hasVoice then return end
  self:Say('news', news)
  self:Say('talk', self.recording and 'voiceEnd' or 'voiceTalk')
  self:Say('hear', 'voiceHear')
  self.loader:SetEnable(Kind.btn_, self.btn_hear_hash, self.message ~= nil and not self.recording)
end

function page:Talk()
  if self.recording then
    U.StopRecord(self.recording)
    self.recording = nil
    return self:Tell('voiceOnItsWay')
  end

  U.StopPlayVoice()
  self.loader:SetTxt(self.txt_said_hash, '')
  self.recording = ''
  local path = U.StartRecord()
  if not self.recording then return end             -- it has failed
  self.recording = path ~= '' and path or nil
  if not self.recording then return self:Tell('voiceFailed') end
  self:Tell('voiceListening')
  Run(function()
    while self.recording do
      self.loader:SetSldValue(self.sld_level_hash, U.GetVolumePercent())
      Wait(0)
    end
    if self.hasVoice then self.loader:SetSldValue(self.sld_level_hash, 0) end
  end)
end

function page:Hear()
  self:Tell('voicePlaying')
  U.DownloadRecord(self.message)
end

return page
