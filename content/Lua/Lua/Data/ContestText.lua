-- Everything the tea contest says.

local function add(texts) for key, text in pairs(texts) do Texts[key] = text end end

add {
  rock = { zh = '岩骨', en = 'Rock' },
  sprout = { zh = '碧芽', en = 'Sprout' },
  ember = { zh = '炭红', en = 'Ember' },
  needle = { zh = '雪针', en = 'Needle' },
  jasmine = { zh = '茉露', en = 'Jasmine' },
  cake = { zh = '陈墨', en = 'Old cake' },

  teaFirst = { zh = '别急，先喝口茶。', en = 'Easy. Have some tea first.' },

  otherRules = { zh = '规矩改过了，这一场看不了了。', en = "The rules have changed: this fight can't be shown again." },
  brokenRecord = { zh = '这份记录坏了，看不了了。', en = "This record is damaged: the fight can't be shown again." },
}
