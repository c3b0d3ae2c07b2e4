-- What is written in the tea book.

local function add(texts) for key, text in pairs(texts) do Texts[key] = text end end

add {
  gallery     = { zh = '茶书', en = 'The tea book' },
  helpers     = { zh = '帮手', en = 'Helpers' },
  guests      = { zh = '夜客', en = 'Guests' },
  spirits     = { zh = '茶灵', en = 'Spirits' },
  whichTea    = { zh = '今天喝什么？', en = 'What shall we drink?' },

  -- the numbers
  bookAttack  = { zh = '攻击', en = 'Attack' },
  bookPrice   = { zh = '价钱', en = 'Price' },
  bookPace    = { zh = '每秒几下', en = 'Attacks a second' },
  bookRange   = { zh = '够多远', en = 'Range' },
  bookWhom    = { zh = '打谁', en = 'Hits' },
  bookTrick   = { zh = '绝招够多远', en = 'Trick reaches' },
  bookAim     = { zh = '绝招往哪使', en = 'Trick target' },
  bookHp      = { zh = '体力', en = 'Health' },
  bookSpeed   = { zh = '脚力', en = 'Speed' },
  bookShell   = { zh = '不怕打', en = 'Armour' },
  bookMagic   = { zh = '不怕沫', en = 'Foam-proof' },
  bookLives   = { zh = '偷几条命', en = 'Takes lives' },
  bookCoins   = { zh = '留下茶钱', en = 'Leaves coins' },
  bookGround  = { zh = '地上的', en = 'ground only' },
  bookAll     = { zh = '天上地上', en = 'ground and air' },
  bookNobody  = { zh = '谁也不打', en = 'nobody' },
  bookPlace   = { zh = '一片地方', en = 'a place' },
  bookGuest   = { zh = '一位夜客', en = 'one guest' },
  bookLine    = { zh = '一排', en = 'a line' },
  bookFriend  = { zh = '一位帮手', en = 'a helper' },
  bookAround  = { zh = '身边', en = 'all around' },
  bookSpirit  = { zh = '体力 %d　攻击 %d　够 %s\n绝招：%d 杯茶，歇 %d 秒\n%s茶，克%s茶', en = 'Health %d, attack %d, range %s\nTrick: %d cups, rests %d s\nTea of %s, beats %s' },

  -- who they are
  story1001   = { zh = '一百年没洗过，白水也泡得出茶香。', en = 'Not washed for a hundred years: even plain water comes out as tea.' },
  story1002   = { zh = '脾气火爆，心是热的。请勿摸头。', en = 'Hot temper, warm heart. Please do not pat.' },
  story1003   = { zh = '一百二十根头发，没有一根听话。', en = 'A hundred and twenty hairs, and not one lies flat.' },
  story1004   = { zh = '爱出门。每次滚远了，都说是风吹的。', en = 'Likes to travel. Whenever he rolls away, he blames the wind.' },
  story1005   = { zh = '她不打架，只是看着，大家就不好意思偷懒。', en = 'She never fights, she watches. So nobody dares to be lazy.' },
  story2001   = { zh = '以为茶叶是大米，没人忍心告诉它。', en = 'Thinks tea is rice. Nobody has the heart to tell it.' },
  story2002   = { zh = '壳是借的，明天要还。', en = 'The shell is borrowed and due back tomorrow.' },
  story2003   = { zh = '哪里干爽去哪里，去了就不干爽了。', en = 'Loves dry places. They are not dry for long.' },
  story2004   = { zh = '不是来偷茶的，是来看灯娘的。', en = 'Not here for the tea. Here for the Lamp.' },
  story2005   = { zh = '袋子里还有一只袋子，装另一半。', en = 'In his sack is another sack, for the other half.' },
  story2006   = { zh = '自封的大王，王冠也是自己长的。', en = 'He crowned himself. The crown grew by itself, too.' },
  story3001   = { zh = '长在石缝里，学会了不让路。', en = 'Grew up in a crack of the rock and never learned to step aside.' },
  story3002   = { zh = '清明前就摘了，什么都要抢第一。', en = 'Picked before all others, and still wants to be first.' },
  story3003   = { zh = '焙过三次火，见谁都想暖一暖。', en = 'Roasted three times. Would like to warm you, too.' },
  story3004   = { zh = '一身白毫，最怕别人问年纪。', en = 'All in white down. Never ask her age.' },
  story3005   = { zh = '在花堆里睡了一夜，醒来就会治伤。', en = 'Slept among flowers one night and woke up a healer.' },
  story3006   = { zh = '存了三十年，话越来越少，力气越来越大。', en = 'Thirty years on the shelf: fewer words, more punch.' },
}
