-- What is written in a night watch and after it.

local function add(texts)
  for key, text in pairs(texts) do Texts[key] = text end
end

add {
  -- the watch
  wave        = { zh = '第 %d/%d 波', en = 'Wave %d/%d' },
  auto        = { zh = '自动\n绝招', en = '<size=14>Auto\ntricks</size>' },
  upgrade     = { zh = '升一级', en = 'Upgrade' },
  sell        = { zh = '请回去', en = 'Send home' },
  paused      = { zh = '歇口气', en = 'Taking a breather' },
  goOn        = { zh = '接着守', en = 'Go on' },
  goHome      = { zh = '回去了', en = 'Go home' },
  dragToGuest = { zh = '按住%s，拖到夜客身上再松手。', en = 'Hold the %s, drag to a guest, let go.' },
  dragToHelper = { zh = '按住%s，拖到帮手身上再松手。', en = 'Hold the %s, drag to a helper, let go.' },
  dragToPlace = { zh = '按住%s，拖到要打的地方再松手。', en = 'Hold the %s, drag to a place, let go.' },
  nobodyNear  = { zh = '%s身边没有夜客。', en = 'No guest is near the %s.' },

  -- what each is for
  use1001     = { zh = '样样行', en = 'All-round' },
  use1002     = { zh = '烧成群', en = 'Crowds' },
  use1003     = { zh = '破硬壳', en = 'Breaks shells' },
  use1004     = { zh = '串成行', en = 'Rows' },
  use1005     = { zh = '催帮手', en = 'Speeds up all' },

  -- over the sum of a trick
  ['绝招']    = { zh = '绝招', en = 'Trick' },

  -- the tricks, as the tables call them
  ['一注沸汤'] = { zh = '一注沸汤', en = 'Boiling jet' },
  ['炭雨']    = { zh = '炭雨', en = 'Ember rain' },
  ['满天沫']  = { zh = '满天沫', en = 'Foam storm' },
  ['滚盖']    = { zh = '滚盖', en = 'Rolling lid' },
  ['添油']    = { zh = '添油', en = 'More oil' },

  -- hints of the first nights
  hintArmour  = { zh = '下一波是铁甲虫，不怕茶水。攒点钱，叫筅儿来打沫！', en = 'Beetles come next, and they laugh at tea. Save for the Whisk and her foam!' },
  hintMoth    = { zh = '下一波是灯蛾，飞在天上。小炉够不着，阿壶行。', en = 'Moths come next. They fly: the Stove cannot reach them, the Pot can.' },
  hintBoth    = { zh = '下一波灯蛾和潮团一起来：阿壶打天上，小炉烧地上。', en = 'Moths and damp come next: the Pot for the air, the Stove for the ground.' },
  hintLid     = { zh = '盖碗来帮忙了：排成行的，他一串打过去。', en = 'The Lid is new here: he skips from guest to guest.' },
  hintLamp    = { zh = '灯娘不打人，她让身边的帮手更快。', en = 'The Lamp hits nobody: she makes the helpers around her faster.' },
  hintKing    = { zh = '霉大王快来了！一路上都要有人打他。', en = 'The Mould King is near! Somebody must hit him all along his way.' },

  -- said over a big guest who has fallen
  handsOff    = { zh = '茶，不许碰！', en = 'Hands off!' },
  leaveTea    = { zh = '茶叶留下！', en = 'The tea stays here.' },
  weAreClosed = { zh = '打烊了，请回。', en = 'We are closed.' },

  -- the guide
  guideStand  = { zh = '夜客来偷茶了！点石台，请个帮手。', en = 'Guests are after the tea! Press this stand to call a helper.' },
  guideStove  = { zh = '米虫成群，叫小炉来烧！', en = 'Grubs come in crowds: call the Stove.' },
  guideTrick  = { zh = '水开了！按住阿壶，拖到夜客身上，松手。', en = 'The Pot boils! Hold her, drag to a guest, let go.' },
  guideTag    = { zh = '茶钱有余，点这块价牌。', en = 'Coins to spare: press this tag.' },
  guideBetter = { zh = '升一级，力气大得多。', en = 'One level up: much stronger.' },
  guideFight  = { zh = '茶盘摆好了，开打吧！', en = 'The tray is ready. Begin!' },
  guideCast   = { zh = '亮了！点一下，出绝招。', en = 'Somebody glows! Press for the trick.' },
  guideSkip   = { zh = '我会了', en = 'Skip lessons' },

  -- the scenes on the way to the old tree
  kingClaims  = { zh = '这树下的茶，都归我！', en = 'All the tea under this tree is mine!' },
  heroAnswers = { zh = '先问过我们。', en = 'Ask us first.' },

  -- the morning after
  won         = { zh = '天亮了，茶还在', en = 'The tea is safe' },
  lost        = { zh = '茶被偷光了', en = 'All the tea is gone' },
  wonLine     = { zh = '剩 %d 条命，用时 %d:%02d', en = 'Lives left: %d, time %d:%02d' },
  nextLantern = { zh = '留住 %d 条命，多亮一盏灯', en = 'Keep %d for one more lantern' },
  lostLine    = { zh = '守到第 %d 波，用时 %d:%02d', en = 'Wave %d, time %d:%02d' },
  whoWorked   = { zh = '谁出了力', en = 'Who did the work' },
  whoGotIn    = { zh = '谁溜进去了，为什么', en = 'Who got through, and why' },
  others      = { zh = '其他', en = 'Others' },
  again       = { zh = '再守一次', en = 'Once more' },
  nextMap     = { zh = '下一处', en = 'Next' },
  contestOpen = { zh = '斗茶开了', en = '<size=18>Tea contest\nis open</size>' },
  otherMap    = { zh = '选地方', en = 'Maps' },

  why2001     = { zh = '来得又密又快。', en = 'They come in crowds.' },
  why2002     = { zh = '壳硬，热茶只剩四成力。', en = 'Hot tea hardly hurts that shell.' },
  why2003     = { zh = '潮团不怕茶沫，怕火。', en = 'Damp fears fire, not foam.' },
  why2004     = { zh = '飞得高，炭火够不着。', en = 'Coals do not reach so high.' },
  why2005     = { zh = '皮厚命长，先拖慢，再用绝招。', en = 'Thick skin: slow him down, then use tricks.' },
  why2006     = { zh = '命太长，一路上都要有人打。', en = 'So much life: hit him all along the way.' },
  ask         = { zh = '叫%s来。', en = ' Call the %s.' },
  askMore     = { zh = '多叫几个%s，或者升级。', en = ' More %ss, or upgrades.' },
}
