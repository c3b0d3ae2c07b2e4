-- All texts that scripts show, in both languages. %d and %s stand for what is put in.

local U = Brenk.UtilLua

Texts = {
  -- title
  watch         = { zh = '夜里守茶仓', en = 'Night watch' },
  duel          = { zh = '白天比好茶', en = 'Tea contest' },
  duelLocked    = { zh = '先守一夜', en = 'First a night watch' },
  otherLanguage = { zh = 'EN', en = '中' },

  -- maps
  whereTonight  = { zh = '今夜守哪里？', en = 'Where do we watch tonight?' },
  guardIt       = { zh = '守这里', en = 'Guard it' },
  bestNight     = { zh = '最好：剩 %d 命，%d:%02d', en = 'Best: %d lives, %d:%02d' },
  opensAfter    = { zh = '守住%s后开封', en = 'Opens after %s' },
  notReady      = { zh = '茶还没收好', en = 'The tea is not in yet' },
  yard          = { zh = '后院小径', en = 'Back-yard path' },
  terraces      = { zh = '梯田', en = 'Terraces' },
  tree          = { zh = '老茶树', en = 'Old tea tree' },
}

function Language()
  local chosen = U.GetCache():GetStr('language')
  return chosen == '' and 'zh' or chosen
end

function SetLanguage(language) U.GetCache():SaveStr('language', language) end

function Say(key, ...)
  local text = Texts[key]
  if not text then error('There is no text "' .. key .. '".', 2) end
  return text[Language()]:format(...)
end
