-- All texts that scripts show, in both languages. %d and %s stand for what is put in.

local U = Brenk.UtilLua

Texts = {
  -- title
  watch         = { zh = '夜里守茶仓', en = 'Night watch' },
  duel          = { zh = '白天比好茶', en = 'Tea contest' },
  duelLocked    = { zh = '先守住一夜', en = 'Win a night first' },
  quit          = { zh = '再按一次退出游戏', en = 'Press again to quit' },
  otherLanguage = { zh = 'EN', en = '中' },
  onItsWay      = { zh = '还在路上，稍等一下', en = 'It is still on its way' },

  -- maps
  whereTonight  = { zh = '今夜守哪里？', en = 'Where do we keep watch tonight?' },
  guardIt       = { zh = '守这里', en = 'Keep watch' },
  bestNight     = { zh = '最好：剩 %d 条命，%d:%02d', en = 'Best: lives %d, time %d:%02d' },
  opensAfter    = { zh = '守住%s后开封', en = 'Win the %s first' },
  yard          = { zh = '后院小径', en = 'Back-yard path' },
  terraces      = { zh = '梯田', en = 'Terraces' },
  tree          = { zh = '老茶树', en = 'Old tea tree' },

  -- towers and guests
  pot           = { zh = '阿壶', en = 'Pot' },
  stove         = { zh = '小炉', en = 'Stove' },
  whisk         = { zh = '筅儿', en = 'Whisk' },
  lid           = { zh = '盖碗', en = 'Lid' },
  lamp          = { zh = '灯娘', en = 'Lamp' },
  grub          = { zh = '米虫', en = 'Grub' },
  beetle        = { zh = '铁甲虫', en = 'Beetle' },
  damp          = { zh = '潮团', en = 'Damp' },
  moth          = { zh = '灯蛾', en = 'Moth' },
  rat           = { zh = '偷茶鼠', en = 'Sack rat' },
  mould         = { zh = '霉大王', en = 'Mould King' },

  -- films and voices
  film          = { zh = '影戏', en = 'Film' },
  noFilm        = { zh = '今晚放不了影戏', en = 'No film tonight' },
  filmAgain     = { zh = '点一下，再看一遍', en = 'Press to watch it again' },
  voice         = { zh = '传话', en = 'Voice' },
  voiceHint     = { zh = '对着茶壶说句话，它会替你捎过去', en = 'Speak into the pot: it passes your words on' },
  voiceTalk     = { zh = '我说', en = 'Talk' },
  voiceEnd      = { zh = '说完了', en = 'Done' },
  voiceHear     = { zh = '听一听', en = 'Listen' },
  voiceListening = { zh = '茶壶竖着耳朵呢', en = 'The pot is all ears' },
  voiceOnItsWay = { zh = '话在路上……', en = 'It is on its way...' },
  voiceSent     = { zh = '话传到了', en = 'It has arrived' },
  voicePlaying  = { zh = '茶壶学给你听', en = 'The pot repeats it' },
  voiceHeard    = { zh = '就这些', en = 'That was all' },
  voiceLost     = { zh = '话丢在路上了', en = 'It got lost on the way' },
  voiceFailed   = { zh = '茶壶没听清', en = 'The pot did not catch that' },
  voiceNoMicrophone = { zh = '没找到话筒', en = 'There is no microphone' },
  voiceNoEncoder = { zh = '缺少软件包 libmp3lame0', en = 'The package libmp3lame0 is missing' },
  voiceNoServer = { zh = '驿站没有回音', en = 'The server does not answer' },
  voiceBadFile  = { zh = '这段话坏了', en = 'The recording is damaged' },

}

function Language()
  local chosen = U.GetCache():GetStr('language')
  return chosen == '' and 'zh' or chosen
end

function SetLanguage(language) U.GetCache():SaveStr('language', language) end

-- What somebody new may lack: nothing is shown until it is written.
function SayIfAny(key) return Texts[key] and Say(key) or '' end

local missed = {}

-- What a language lacks is said in English, else in any other. What nobody has written shows its key, and a text that
-- doesn't fit what is put in stays as it is.
function Say(key, ...)
  local text, language = Texts[key] or {}, Language()
  if not text[language] and not missed[tostring(key)] then
    missed[tostring(key)] = true
    U.LogNormal(('The text "%s" is missing in "%s".'):format(tostring(key), language))
  end
  local words = text[language] or text.en or select(2, next(text)) or tostring(key)
  local fits, filled = pcall(string.format, words, ...)
  return fits and filled or words
end
