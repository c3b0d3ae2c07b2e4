-- What is written in a night watch and after it.

local function add(texts)
  for key, text in pairs(texts) do Texts[key] = text end
end

add {
  -- the watch
  wave        = { zh = '第 %d/%d 波', en = 'Wave %d/%d' },
  auto        = { zh = '代劳', en = 'Auto' },
  upgrade     = { zh = '升一级', en = 'Upgrade' },
  sell        = { zh = '请回去', en = 'Sell' },
  paused      = { zh = '歇口气', en = 'Taking a breath' },
  goHome      = { zh = '回去了', en = 'Go home' },

  -- what each is for
  use1001     = { zh = '样样行', en = 'All-round' },
  use1002     = { zh = '烧成群', en = 'Crowds' },
  use1003     = { zh = '破硬壳', en = 'Armour' },
  use1004     = { zh = '串成行', en = 'Files' },
  use1005     = { zh = '催邻居', en = 'Hurry' },

  -- hints of the first nights
  hintBuild   = { zh = '虫子来偷茶了！点一点石台，请个帮手。', en = 'They come for the tea! Press a stand and call a friend.' },
  hintCrowd   = { zh = '米虫成群，叫小炉来烧！', en = 'Grubs come in crowds: the Stove likes that!' },
  hintArmour  = { zh = '铁甲虫不怕茶水，叫筅儿来打沫！', en = 'Beetles laugh at tea. Whisk makes foam for them!' },
  hintTrick   = { zh = '水开了！按住牌子，拖到虫子身上。', en = 'It boils! Press the sign overhead, drag it to a guest, let go.' },
  hintMoth    = { zh = '灯蛾在天上飞，小炉够不着，阿壶行。', en = 'Moths fly: the Stove cannot reach them, the Pot can.' },
  hintLid     = { zh = '盖碗来帮忙了：排成行的，他一串打过去。', en = 'Lid is new here. He skips from guest to guest.' },
  hintLamp    = { zh = '灯娘不打人，她让身边的帮手更快。', en = 'Lamp hits nobody. Her neighbours work faster.' },
  hintKing    = { zh = '霉大王来了！一路上都要有人打他。', en = 'The Mould King! Hit him all along his way.' },

  -- the morning after
  won         = { zh = '天亮了，茶还在', en = 'Morning, and the tea is here' },
  lost        = { zh = '茶被偷光了', en = 'All the tea is gone' },
  wonLine     = { zh = '剩 %d 命，%d 分 %02d 秒', en = '%d lives left, %d:%02d' },
  lostLine    = { zh = '第 %d 波，%d 分 %02d 秒', en = 'Wave %d, %d:%02d' },
  whoWorked   = { zh = '谁出了力', en = 'Who did the work' },
  whoGotIn    = { zh = '谁溜进去了，为什么', en = 'What got through, and why' },
  others      = { zh = '其他', en = 'Others' },
  again       = { zh = '再守一次', en = 'Once more' },
  nextMap     = { zh = '下一处', en = 'Next' },
  otherMap    = { zh = '换一处', en = 'Another' },
  nobodyGotIn = { zh = '一个也没有。', en = 'Nobody.' },

  why2001     = { zh = '来得密，一壶打不完。叫小炉来。', en = 'Too many for one pot. Ask the Stove.' },
  why2002     = { zh = '壳硬，热茶只剩四成力。叫筅儿来。', en = 'Hot tea hardly hurts that shell. Ask Whisk.' },
  why2003     = { zh = '潮气不怕茶沫。叫小炉来。', en = 'Foam does nothing to the damp. Ask the Stove.' },
  why2004     = { zh = '飞得高，炭火够不着。叫阿壶来。', en = 'Coals do not reach so high. Ask the Pot.' },
  why2005     = { zh = '皮厚命长，得先拖慢，再用绝招。', en = 'Thick skin: slow it down, then use tricks.' },
  why2006     = { zh = '命太长，一路上都要有人打。', en = 'So much life: hit it all along the way.' },
}
