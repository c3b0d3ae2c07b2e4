-- Everything the tea contest says.

local function add(texts) for key, text in pairs(texts) do Texts[key] = text end end

-- Skills, buffs and hits have their words in the tables and templates, in Chinese.
add {
  ['闪避'] = { zh = '闪避', en = 'Dodged' },
  ['格挡'] = { zh = '格挡', en = 'Blocked' },
  ['暴击'] = { zh = '暴击', en = 'Critical' },
  ['破甲'] = { zh = '破甲', en = 'Piercing' },
  ['落空'] = { zh = '落空', en = 'Missed' },
  ['岩韵'] = { zh = '岩韵', en = 'Aftertaste' },
  ['回风叶'] = { zh = '回风叶', en = 'Wind leaf' },
  ['满堂红'] = { zh = '满堂红', en = 'Full blaze' },
  ['落针'] = { zh = '落针', en = 'Needle rain' },
  ['花露'] = { zh = '花露', en = 'Flower dew' },
  ['泼墨'] = { zh = '泼墨', en = 'Ink splash' },
  ['闪叶'] = { zh = '闪叶', en = 'Leaf flash' },
  ['天针'] = { zh = '天针', en = 'Sky needles' },
  ['岩影'] = { zh = '岩影', en = 'Shadows' },
  ['花魂'] = { zh = '花魂', en = 'Revival' },
  ['花盾'] = { zh = '花盾', en = 'Petals' },
  ['迷香'] = { zh = '迷香', en = 'Perfume' },
  ['吓人'] = { zh = '吓人', en = 'Boo!' },
  ['看我'] = { zh = '看我', en = 'Over here' },
  ['护体'] = { zh = '护体', en = 'Shield' },
  ['害怕'] = { zh = '害怕', en = 'Afraid' },
  ['迷住'] = { zh = '迷住', en = 'Charmed' },
  ['免疫'] = { zh = '免疫', en = 'Immune' },
}

function SayWord(word) return Texts[word] and Say(word) or word end

add {
  rock = { zh = '岩骨', en = 'Rock' },
  sprout = { zh = '碧芽', en = 'Sprout' },
  ember = { zh = '炭红', en = 'Ember' },
  needle = { zh = '雪针', en = 'Needle' },
  jasmine = { zh = '茉露', en = 'Jasmine' },
  cake = { zh = '陈墨', en = 'Old Cake' },

  -- what their tricks do, in two lines of some 16 letters or 8 characters
  trick3001 = { zh = '砸近处一片', en = 'Hits the nearest and all around' },
  trick3002 = { zh = '飞叶来回打两下', en = 'Leaf hits twice, out and back' },
  trick3003 = { zh = '远远地烧一片', en = 'Fire on a crowd, from afar' },
  trick3004 = { zh = '六根针到处落', en = 'Six needles, back row too' },
  trick3005 = { zh = '给全盘治伤', en = 'Heals everyone on the tray' },
  trick3006 = { zh = '狠砸最近的一位', en = 'One huge blow at the nearest' },

  -- the tray
  myTray      = { zh = '我的茶盘', en = 'My tray' },
  theirTray   = { zh = '%s的茶盘', en = '%s' },
  neighbour   = { zh = '邻桌', en = 'Neighbour' },
  merchant    = { zh = '茶商', en = 'Merchant' },
  king        = { zh = '茶王', en = 'Tea King' },
  front       = { zh = '前排', en = 'Front' },
  campsBeat   = { zh = '火克风，风克土，土克水，水克火', en = 'Fire beats wind, wind earth,\nearth water, water fire' },
  lastFight   = { zh = '重看\n上局', en = '<size=14>Watch\nagain</size>' },
  beginFight  = { zh = '开始\n<size=17>%d:%02d 内要赢</size>', en = 'Begin\n<size=18>%d:%02d to win</size>' },
  tooMany     = { zh = '一盘最多五位，先请一位下来。', en = 'Five at most: take somebody off first.' },
  tooFew      = { zh = '茶盘上总得有一位。', en = 'Somebody must stay on the tray.' },

  -- the fight
  watching    = { zh = '重看', en = 'Replay' },
  goOnFight   = { zh = '接着斗', en = 'Go on' },
  leaveFight  = { zh = '不斗了', en = 'Leave' },
  thenLost    = { zh = '到点算输', en = 'then you lose' },
  timeIsUp    = { zh = '时辰到', en = "<size=36>Time's up</size>" },
  lastYields  = { zh = '好茶！我服了。', en = 'Now that is tea! I bow to you.' },

  -- the result
  contestWon  = { zh = '好茶！赢了', en = 'Good tea! You win' },
  contestLost = { zh = '这一场输了', en = 'This fight is lost' },
  contestLate = { zh = '时辰到，算输', en = 'Out of time: lost' },
  lastBeaten  = { zh = '%s认输了！', en = 'The %s yields!' },
  lastSays    = { zh = '%s留话', en = 'The %s says' },
  lastWords   = { zh = '椅子归你了。茶壶我带走。', en = 'My chair is yours. The teapot comes with me.' },
  best        = { zh = '头功：%s\n%d:%02d', en = 'Best: %s\n%d:%02d' },
  dealt       = { zh = '打出', en = 'Dealt' },
  taken       = { zh = '挨打', en = 'Taken' },
  healed      = { zh = '治好', en = 'Healed' },
  nextTime    = { zh = '下回试试', en = 'Next time' },
  nextFoe     = { zh = '下一位：%s', en = '<size=20>Next: %s</size>' },
  fightAgain  = { zh = '再斗一次', en = 'Again' },
  changeTray  = { zh = '换茶盘', en = 'Change tray' },
  watchAgain  = { zh = '重看', en = 'Replay' },

  -- what would have helped
  tryMore     = { zh = '茶盘还有空位，再带一位茶灵。', en = 'Your tray has room: bring another spirit.' },
  tryTricks   = { zh = '头像亮了就点，绝招能翻盘。', en = 'Press whoever glows: tricks turn the tables.' },
  tryCamp     = { zh = '对面%s克你的%s：%s克%s。换%s上场。', en = 'Their %s beats your %s, as %s beats %s. Bring %s instead.' },
  tryMiddle   = { zh = '%s最耐打，该站前排正中。', en = 'Put %s, your toughest, in the middle of the front.' },
  trySooner   = { zh = '茶盘没问题。头像一亮就点，别等。', en = 'Your tray is right. Press each head as soon as it glows.' },
  tryAgain    = { zh = '茶盘没问题，再斗一次。', en = 'Your tray is right. Try once more.' },
  camp1       = { zh = '火', en = 'fire' },
  camp2       = { zh = '土', en = 'earth' },
  camp3       = { zh = '风', en = 'wind' },
  camp4       = { zh = '水', en = 'water' },

  artifact    = { zh = '神器', en = 'artifact' },
  elf         = { zh = '精灵', en = 'elf' },
  ourHelper   = { zh = '我方%s相助', en = 'Our %s helps' },
  theirHelper = { zh = '对面%s相助', en = 'Their %s helps' },

  -- what Jasmine says in the examples fight
  teaFirst   = { zh = '别急，先喝口茶。', en = 'Easy. Have some tea first.' },
  letMeBlow  = { zh = '疼吗？我给你吹吹。', en = 'Sore? Let me blow on it.' },
  noSneezing = { zh = '闻到花香，不许打喷嚏。', en = 'Smell the flowers. No sneezing.' },

  otherRules = { zh = '规矩改过了，这一场看不了了。', en = "The rules have changed: this fight can't be shown again." },
  brokenRecord = { zh = '这份记录坏了，看不了了。', en = "This record is damaged: the fight can't be shown again." },
}
