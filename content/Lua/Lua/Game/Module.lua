-- What all screens have in common. Full screens take turns, and all of them hang from the beam: they are let down and
-- pulled up again.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local PulledUp = 0.22       -- seconds
local Patience = 1          -- seconds that a screen may take to come
local Cleared = 0.1         -- seconds until a battle has gone, with all words over it
local shown, window, turn, isLeaving = nil, nil, 0, false
local awaited               -- the screen that has to be downloaded before it can come

Screens = {}                -- the tables of the screens, by the names of their modules

-- The name of the full screen that the player sees.
function Shown() return shown end

-- Takes a step back, as the screen in front does it. True: there is none left.
function StepBack()
  local screen = Screens[window or shown]
  return not isLeaving and screen ~= nil and screen.Back ~= nil and screen:Back() == true
end

local function play(screen, state)
  if screen and screen.loader then screen.loader:PlayAnimByName(state) end
end

-- Makes the functions that the game calls for a module with one screen.
function Module(name, template, screen, isWindow)
  local mediator, view, isOpen
  Screens[name] = screen

  local function enter(...)
    screen.args, screen.from = { ... }, shown
    if awaited == name then awaited = nil end
    isOpen = true
    U.Open(view, mediator)
    if not isOpen then return end     -- it had nothing to show, so the one before stays
    if isWindow then
      if screen.Back then window = name end
      return
    end
    if window then U.CloseFacade(window) end        -- it belongs to the screen that goes
    U.HideNativeView()                -- the game's first screen has the loading picture before it
    local last = shown
    shown, turn = name, turn + 1
    if last and last ~= name then U.CloseFacade(last) end
    if awaited then U.CloseFacade(awaited) end      -- it must not come over the one that the player has chosen since
    awaited = nil
  end

  _G[name .. 'Mediator'] = {
    InitUI = function(m) mediator, view = m, U.AddLuaView(template, screen, m) end,
    OnEnter = function(...)
      -- Where hidden screens stay switched on, it still hangs where it was pulled up to. Only battles know how to wait.
      play(screen, 'open')
      play(screen, 'wait')
      enter(...)
    end,
    OnReEnter = enter,
    OnExit = function()
      isOpen = false
      if shown == name then shown = nil end
      if window == name then window = nil end
      U.Close(view, mediator)
    end,
    Clear = function() mediator, view = nil, nil end,
  }
end

-- "tog_group_" and "tog_" are different things.
local function kindOf(name) return Kind[name:match('^%a+_%a+_') or ''] or Kind[name:match('^%a+_')] end

-- Finds the widgets of a screen or of a part of one. The beginnings of their names tell what they are.
function Bind(view, names)
  for name in names:gmatch('%S+') do view.loader:AddNames(name, kindOf(name)) end
  view.loader:LoadWidget()
  for name in names:gmatch('%S+') do
    if not view[name .. '_hash'] then U.LogNormal('There is no widget "' .. name .. '" of its kind in the template.') end
  end
end

-- Lets a screen down that has waited for its moment.
function Uncover(screen) play(screen, 'open') end

-- Pulls a screen up, in a way of its own if it has one, and then does the rest, which may wait.
function PullUp(screen, rest, state)
  play(screen, state or 'close')
  Run(function()
    Wait(PulledUp)
    rest()
  end)
end

-- Brings the field of a battle and begins it there, if the player still waits then. Should it have to be downloaded, that may
-- take for ever: he is back where he chose it, and hears why.
function BringField(screen, field, home, isAwaited, ...)
  local args, isHere = { ... }, false
  screen.loader:LoadResource(field, function()
    isHere = true
    if isAwaited() then Begin(screen, home, unpack(args)) end
  end)
  Run(function()
    repeat
      Wait(Patience)
      if isHere or not isAwaited() then return end
    until U.IsFileDownloading(field)
    U.OpenFacade(home, false)
    Wait(Cleared)
    U.ShowTip(Say('onItsWay'))
  end)
end

-- Begins the battle of a screen. One that cannot begin leads back to where it was chosen.
function Begin(screen, home, ...)
  local isFine, problem = xpcall(screen.Begin, debug.traceback, screen, ...)
  if isFine then return end
  U.OpenFacade(home, false)
  error(problem, 0)
end

On('ViewDownloading', function(name)
  awaited = name
  U.ShowTip(Say('onItsWay'))
end)

-- Pulls the present screen up and lets another one down. Should that one not come, the old one is back, with the window that
-- was before it. Whoever pressed twice is there already.
function Go(name, ...)
  if isLeaving or name == shown then return end
  local old, args, before = Screens[shown], { ... }, turn
  isLeaving = true
  PullUp(old, function()
    isLeaving = false
    U.OpenFacade(name, false, unpack(args))
    Wait(Patience)
    if turn ~= before then return end
    play(old, 'open')
    if window and Screens[window].Return then Screens[window]:Return() end
  end, old and old.exits and old.exits[name])
end
