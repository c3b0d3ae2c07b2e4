-- What the page of examples says.

local function add(texts) for key, text in pairs(texts) do Texts[key] = text end end

add {
  examples      = { zh = '脚本样例', en = 'Examples for scripts' },
  list          = { zh = '长单子', en = 'Lists' },
  text          = { zh = '文字', en = 'Text' },
  control       = { zh = '把手', en = 'Controls' },
  gray          = { zh = '褪色', en = 'Grey' },
  motion        = { zh = '动静', en = 'Motion' },
  first         = { zh = '回到头', en = 'To the start' },
  last          = { zh = '滚到尾', en = 'To the end' },
  link          = { zh = '点一点划线的名字', en = 'Press an underlined name' },
  linkPressed   = { zh = '你点了%s', en = 'You pressed the %s' },
  slider        = { zh = '火候', en = 'Heat' },
  toggle        = { zh = '灯笼', en = 'Lantern' },
  toggleOn      = { zh = '亮着', en = 'It is lit' },
  toggleOff     = { zh = '灭了', en = 'It is out' },
  input         = { zh = '客官贵姓', en = 'Your name' },
  inputHint     = { zh = '写在这里', en = 'Write here' },
  hello         = { zh = '%s，请坐', en = 'Have a seat, %s' },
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
      .. 'The <url=pot><u>Pot</u></url> boils water, the <url=stove><u>Stove</u></url> feeds the coals, the <url=whisk><u>Whisk</u></url> beats the foam.<r>'
      .. 'A <b>grub</b> chased off brings 7 coins <sprite=coin w=30 h=30 frame=1/>, a <b>beetle</b> 14.<r>'
      .. '<color=#c9803affb4342bff><size=32>Nobody gets into the store before dawn!</size></color><r><d>Closed at night</d>  <i>The door is open</i>',
  },

  -- panels
  panel         = { zh = '进出', en = 'Panels' },
  comeIn        = { zh = '再进一次', en = 'Come in again' },
  rounds        = { zh = '第 %d 圈', en = 'Round %d' },
  ended         = { zh = '都到了', en = 'Everybody is here' },
  script        = { zh = '听脚本的', en = 'As scripts say' },

  -- tweeners
  tween         = { zh = '自己动', en = 'Tweeners' },
  print         = { zh = '这行字是一个一个写出来的。', en = 'This line is written letter by letter.' },
  grayText      = { zh = '这行字跟着图一起<color=#b4342b>褪色</color>。', en = 'This line turns <color=#b4342b>grey</color> with its picture.' },
  grayIt        = { zh = '褪色', en = 'Turn grey' },
  grow          = { zh = '按一下', en = 'Press me' },

  -- drags
  drag          = { zh = '拖动', en = 'Drags' },
  nested        = { zh = '横着拖动一行，竖着拖动整张', en = 'Drag a row to the side, or all of them up' },
  tiny          = { zh = '轻轻一拖也算', en = 'Press or nudge' },
  tinyPressed   = { zh = '按了 %d 次', en = 'Presses: %d' },
  pull          = { zh = '把灯笼往上拉，把茶碗拉出来', en = 'Pull the lantern up, or the cup out' },
  pulling       = { zh = '拉着呢', en = 'It follows' },
  letGo         = { zh = '放手了', en = 'Let go' },
  pulledOut     = { zh = '茶碗出列了', en = 'The cup has left its row' },
  touch         = { zh = '按住，再拖出去', en = 'Press here and leave' },

  -- small parts
  part          = { zh = '零碎', en = 'Parts' },
  walk          = { zh = '走来走去', en = 'Up and down' },
  nextPlace     = { zh = '换一个歇着', en = 'Hide the next' },

  -- the field
  scene         = { zh = '场景', en = 'Scene' },
  about         = { zh = '画质一低，萤火虫就不来了。镜头有四个：不动的、按住右键绕圈的、跟着茶灵走的、听滑块的；空格再放一次烟花。',
                    en = 'Fireflies come only at High and Highest. One camera stands still, one circles while you hold the right button, one follows the spirit, one goes with the slider. Space repeats the sparks.' },
  quality0      = { zh = '省电', en = 'Low' },
  quality1      = { zh = '一般', en = 'Medium' },
  quality2      = { zh = '好', en = 'High' },
  quality3      = { zh = '最好', en = 'Highest' },
  field         = { zh = '看园子', en = 'Garden' },
  camera        = { zh = '换镜头', en = 'Next camera' },
  pose          = { zh = '摆个样子', en = 'Pose' },
  fight         = { zh = '大乱斗', en = 'Big fight' },
}
