-- All texts that scripts show, in both languages. %d and %s stand for what is put in.

local U = Brenk.UtilLua

Texts = {
  -- title
  watch         = { zh = '夜里守茶仓', en = 'Night watch' },
  duel          = { zh = '白天比好茶', en = 'Tea contest' },
  duelLocked    = { zh = '先守一夜', en = 'First a night watch' },
  quit          = { zh = '再按一次退出游戏', en = 'Press Escape again to leave' },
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
  mould         = { zh = '霉大王', en = 'Mould king' },

  -- gallery
  gallery       = { zh = '茶具架', en = 'The tea shelf' },
  list          = { zh = '长单子', en = 'Lists' },
  text          = { zh = '文字', en = 'Text' },
  control       = { zh = '把手', en = 'Controls' },
  gray          = { zh = '褪色', en = 'Gray' },
  motion        = { zh = '动静', en = 'Motion' },
  first         = { zh = '回到头', en = 'To the start' },
  last          = { zh = '滚到尾', en = 'To the end' },
  link          = { zh = '点一点划线的名字', en = 'Press an underlined name' },
  linkPressed   = { zh = '你点了%s', en = 'You pressed %s' },
  slider        = { zh = '火候', en = 'Heat' },
  toggle        = { zh = '灯笼', en = 'Lantern' },
  toggleOn      = { zh = '亮着', en = 'It is lit' },
  toggleOff     = { zh = '灭了', en = 'It is out' },
  input         = { zh = '客官贵姓', en = 'Your name' },
  inputHint     = { zh = '写在这里', en = 'Write here' },
  hello         = { zh = '%s，请坐', en = 'Sit down, %s' },
  choice        = { zh = '今天喝', en = 'Today we drink' },
  green         = { zh = '绿茶', en = 'Green tea' },
  black         = { zh = '红茶', en = 'Black tea' },
  oolong        = { zh = '乌龙', en = 'Oolong' },
  poured        = { zh = '%s来了', en = '%s, here you are' },
  someGray      = { zh = '一半褪色', en = 'Half of them' },
  allGray       = { zh = '全部褪色', en = 'All of them' },
  switchOff     = { zh = '让上面的歇着', en = 'Give them a rest' },
  switchOn      = { zh = '让上面的干活', en = 'Back to work' },
  play          = { zh = '再来一遍', en = 'Once more' },
  rich = {
    zh = '夜深了，茶具<color=#b4342bff>醒了过来</color>。<r><url=pot><u>阿壶</u></url>烧水，<url=stove><u>小炉</u></url>添炭，<url=whisk><u>筅儿</u></url>打沫。<r>'
      .. '赶走一只<b>米虫</b>得 7 文 <sprite=coin w=30 h=30 frame=1/>，一只<b>铁甲虫</b>得 14 文。<r>'
      .. '<color=#c9803affb4342bff><size=36>天亮以前，谁也别想进茶仓！</size></color><r><d>打烊以后谢绝入内</d>  <i>门没锁</i>',
    en = 'It is late, and the tea things <color=#b4342bff>have woken up</color>.<r>'
      .. '<url=pot><u>Pot</u></url> boils water, <url=stove><u>Stove</u></url> feeds the coals, <url=whisk><u>Whisk</u></url> beats the foam.<r>'
      .. 'A <b>grub</b> less brings 7 coins <sprite=coin w=30 h=30 frame=1/>, a <b>beetle</b> 14.<r>'
      .. '<color=#c9803affb4342bff><size=32>Nobody gets into the store before dawn!</size></color><r><d>Closed at night</d>  <i>The door is open</i>',
  },
}

function Language()
  local chosen = U.GetCache():GetStr('language')
  return chosen == '' and 'zh' or chosen
end

function SetLanguage(language) U.GetCache():SaveStr('language', language) end

local missed = {}

-- What a language lacks is said in English.
function Say(key, ...)
  local text, language = Texts[key], Language()
  if not text then error('There is no text "' .. key .. '".', 2) end
  if not text[language] and not missed[key] then
    missed[key] = true
    U.LogNormal(('The text "%s" is missing in "%s".'):format(key, language))
  end
  return (text[language] or text.en):format(...)
end
