-- The part of the tour that keeps watch at night.

local U = Brenk.UtilLua
local bc, proxy = U.GetBattleController(), U.GetBattleProxy()
local Click = Tour.Click
local Patience = 400            -- seconds that a whole night may take

local function happens(check, seconds) return Tour.Happens(check, seconds or Patience) end

local function screen() return Screens.BattlePVE end

local function start(map)
  U.OpenFacade('BattlePVE', false, map)
  if not Tour.Comes('BattlePVE') or not happens(function() return screen().hasBegun end, 20) then return false end
  screen():SetSpeed(1)
  screen():SetAuto(false)
  return true
end

-- Presses a stand and then one of the choices around it.
local function choose(stand, number)
  Click(screen().stands[stand], 'btn_stand')
  Click(screen().choices[number], 'btn_choice')
end

local function isOver() return Battle.over end

local function toResult() return happens(isOver) and happens(function() return Screens.Result and Screens.Result.isAwake end, 20) end

local TouchStart, Tap, Drag, TouchEnd = 2, 1, 6, 13

-- What a finger does at a place of the battle.
local function touch(code, place)
  local at, gesture = U.GetMainCam():WorldToScreenPoint(place), Motor.Gesture()
  gesture.Position = at
  U.GetTouchMgr():GuideEvent(code, gesture)
  Wait(0.1)
end

local function firstGuest()
  for _, guest in ipairs(Battle.guests) do
    if Battle.IsOnField(guest.id) then return guest.entity end
  end
end

local function add(name, check) Tour.rows[#Tour.rows + 1] = { name, check } end

add('Build', function()
  if not start(1) then return false end
  local coins = Battle.coins
  choose(5, 2)
  local stove = Battle.towers[5]
  return stove and stove.id == 1002 and Battle.coins == coins - Towers[1002].price[1]
end)

add('Tap', function()
  if not happens(firstGuest, 60) then return false end
  local guest = firstGuest()
  Wait(1)
  touch(Tap, guest.PosCurrent)
  return proxy.Datas.FocusID == guest.ID
end)

add('Trick', function()
  local stove = Battle.towers[5].entity
  stove.CurEnergy = stove.MaxEnergy
  touch(TouchStart, stove.PosCurrent)
  local isStill = proxy.IsPause
  U.CastRangeOnClickCancelRect()
  Wait(0.1)
  local isKept = not proxy.IsPause and stove.CurEnergy == stove.MaxEnergy
  touch(TouchStart, stove.PosCurrent)
  touch(Drag, firstGuest().PosCurrent)
  touch(TouchEnd, firstGuest().PosCurrent)
  return isStill and isKept and happens(function() return not proxy.IsPause end, 5) and stove.CurEnergy < stove.MaxEnergy
end)

add('Speed', function()
  local function framesIn(seconds)
    local from = proxy.Datas.FrameCount
    Wait(seconds)
    return proxy.Datas.FrameCount - from
  end
  local slow = framesIn(1)
  Click(screen(), 'btn_speed')
  local fast = framesIn(1)
  Click(screen(), 'btn_pause')
  local still = framesIn(1)
  Click(screen(), 'btn_pause')
  return fast > slow * 1.5 and still == 0 and framesIn(1) > slow
end)

add('Slow', function()
  Battle.coins = Battle.coins + Towers[1003].price[1]
  choose(6, 3)
  Click(screen(), 'btn_speed')
  local slowed
  happens(function()
    for _, guest in ipairs(Battle.guests) do
      if Battle.IsOnField(guest.id) and guest.entity.IsSlowDown then slowed = guest.entity end
    end
    return slowed
  end, 60)
  return slowed ~= nil and happens(function() return not slowed.IsSlowDown end, 10)
end)

local function livesTaken(result)
  local sum = 0
  for _, leak in ipairs(result.leaks) do sum = sum + leak.lives end
  return sum
end

add('Lose', function()
  Click(screen(), 'btn_pause')
  Click(screen(), 'btn_home')
  if not Tour.Comes('Maps') or not start(1) then return false end
  screen():SetSpeed(3)
  if not toResult() then return false end
  local result = Battle.result
  return not result.won and math.abs(result.seconds - 88) <= 5 and livesTaken(result) == Maps[1].lives
end)

-- What a sensible player does with his coins, in this order.
local Plan = {
  { stand = 5, tower = 1002 }, { stand = 6, tower = 1003 }, { stand = 1, tower = 1001 },
  { stand = 5 }, { stand = 6 }, { stand = 2 }, { stand = 5 }, { stand = 1 }, { stand = 6 }, { stand = 2 }, { stand = 1 },
}

local function follow(plan)
  local step = 1
  return happens(function()
    local next = plan[step]
    if next and not Battle.over and (next.tower and Battle.Build(next.tower, next.stand) or not next.tower and Battle.Upgrade(next.stand)) then step = step + 1 end
    return isOver()
  end)
end

add('Win', function()
  Click(Screens.Result, 'btn_first')
  if not happens(function() return screen().hasBegun and not Battle.over end, 20) then return false end
  screen():SetSpeed(3)
  screen():SetAuto(true)
  if not follow(Plan) or not toResult() then return false end
  local result, parts = Battle.result, 0
  for _, share in ipairs(result.shares) do parts = parts + share.part end
  print(('won %s, %d lives, %d:%02d, %d %%'):format(tostring(result.won), result.lives, result.seconds / 60, result.seconds % 60, parts))
  return result.won and math.abs(parts - 100) <= 1 and livesTaken(result) == Maps[1].lives - result.lives
end)

add('Again', function()
  for _ = 1, 3 do
    Click(Screens.Result, Battle.result.won and 'btn_second' or 'btn_first')
    if not happens(function() return screen().hasBegun and not Battle.over end, 20) then return false end
    if Battle.coins ~= Maps[1].coins or Battle.towers[5] then return false end
    Wait(3)
    bc:SetEndPointHp(1, 0)
    if not toResult() then return false end
  end
  Click(Screens.Result, 'btn_close')
  return Tour.Comes('Maps')
end)

local function goHome()
  Click(screen(), 'btn_pause')
  Click(screen(), 'btn_home')
  return Tour.Comes('Maps')
end

-- Nobody takes a life before he comes.
add('King', function()
  if not start(3) then return false end
  screen():SetSpeed(3)
  local function king()
    bc:SetEndPointHp(1, Battle.map.lives)
    return Battle.Boss()
  end
  if not happens(king) then return false end
  local before = #Battle.guests
  local hasCalled = happens(function() return #Battle.guests >= before + 3 or not king() end, 60) and king()
  return goHome() and hasCalled
end)

local function castAsTold()
  local pot = Battle.towers[Battle.map.first.stand].entity
  screen():SetSpeed(3)
  pot.CurEnergy = pot.MaxEnergy
  if not Tour.Says('guideTrick') then return false end
  touch(TouchStart, pot.PosCurrent)
  touch(Drag, firstGuest().PosCurrent)
  touch(TouchEnd, firstGuest().PosCurrent)
  return true
end

-- Does what the guide says, step by step. The next night it says nothing.
add('Guide', function()
  U.GetCache():RemoveKey('guide')
  Tour.isGuided = true
  local isTaught = start(1) and Tour.Obey('guideStand') and Tour.Obey('guideStove') and castAsTold()
  Battle.coins = Battle.coins + 200 + Towers[1003].price[1]
  Battle.Build(1003, 6)             -- without a Whisk all coins are for her
  isTaught = isTaught and Tour.Obey('guideTag') and Tour.Obey('guideBetter') and Tour.Says(nil)
  if not goHome() or not start(1) then return false end
  Wait(3)
  local isQuiet = not Guide.Says()
  Tour.isGuided = false
  return goHome() and isTaught and isQuiet
end)

-- The king's scene is watched, the other one is skipped. He would come much later.
add('Scenes', function()
  if not start(3) then return false end
  Wait(1)
  local coins = Battle.coins
  screen().bossFrame = 0
  if not happens(function() return proxy.IsPause end, 10) then return false end
  local frame = proxy.Datas.FrameCount
  local function hasEnded()
    local line = screen().scene and screen().scene.line
    if line and line.isDialogue then Click(screen(), 'btn_drama') end
    return not screen().scene
  end
  local isWatched = happens(hasEnded, 30) and proxy.Datas.FrameCount - frame < 5 and Battle.coins == coins

  screen():PlayScene('dawn')
  local screens, skip = screen().loader.OwnerRect.Owner
  while screens.Parent do screens = screens.Parent end
  local function hasSkip()
    skip = U.FindChildByName(screens, 'btn_Skip')
    return skip
  end
  if not happens(hasSkip, 10) then return false end
  skip:Send('OnPointerClick', Motor.PointerEvent())
  local isSkipped = not screen().scene and not proxy.IsPause
  Click(screen(), 'btn_pause')
  Click(screen(), 'btn_home')
  return isWatched and isSkipped and Tour.Comes('Maps')
end)
