-- Goes through the game by itself, again and again, and says in the log how it went: "tour ok Maps" or "tour failed Maps".
-- The game begins with it when the key "tour" is stored as 1.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName
local Patience = 10         -- seconds that anything may take
local GuidePatience = 60    -- seconds until the guide has something to say
local AtRest = 0.5          -- seconds between two clicks

local isOn = false
local told = {}

local function hashOf(view, widget) return view[widget .. '_hash'] end

-- Clicks a widget as a finger would.
local function click(view, widget, kind)
  view.loader:GetGO(kind or Kind.btn_, hashOf(view, widget)):Send('OnPointerClick', Motor.PointerEvent())
  Wait(AtRest)
end

local function text(view, widget) return view.loader:GetTxt(hashOf(view, widget)) end

-- Whether something happens in time.
local function happens(check, seconds)
  local latest = U.GetTime() + seconds
  while not check() do
    if U.GetTime() > latest then return false end
    Wait(0)
  end
  return true
end

local function comes(name)
  if not happens(function() return Shown() == name end, Patience) then return false end
  Wait(AtRest)
  return true
end

local rows = {
  { 'Start', function()
    U.OpenFacade('Main', false)
    return comes('Main')
  end },

  { 'Main', function()
    local main, first = Screens.Main, Language()
    local before = text(main, 'txt_watch')
    click(main, 'btn_lang')
    local between = text(main, 'txt_watch')
    return between ~= before and happens(function()     -- there may be more than two
      if Language() ~= first then click(main, 'btn_lang') end
      return Language() == first
    end, Patience) and text(main, 'txt_watch') == before
  end },

  { 'Maps', function()
    click(Screens.Main, 'btn_watch')
    if not comes('Maps') then return false end
    local card = Screens.Maps.cards[#Maps]
    click(card, 'btn_lock')
    local isStill = Shown() == 'Maps'
    click(Screens.Maps, 'btn_close')
    return isStill and comes('Main')
  end },

  { 'Gallery', function()
    Go('Gallery')
    if not comes('Gallery') then return false end
    local gallery = Screens.Gallery
    for _, tab in ipairs { 'guests', 'helpers' } do
      click(gallery, 'tog_' .. tab, Kind.tog_)
      for _, head in ipairs(gallery.heads) do
        if head.go.Active then click(head, 'btn_head') end
      end
    end
    local isLast = happens(function() return gallery.page + 1 == #gallery.rows end, Patience)
    click(gallery, 'tog_spirits', Kind.tog_)
    local hasLadies = happens(function() return gallery.ladies ~= nil end, Patience)
    click(gallery, 'btn_tea')
    local hasChosen = happens(function() return not gallery.isDrawing end, Patience)
    for _, tab in ipairs { 'film', 'voice' } do click(gallery, 'tog_' .. tab, Kind.tog_) end
    click(gallery, 'btn_close')
    return comes('Main') and isLast and hasLadies and hasChosen
  end },
}

-- What works is told once, what does not every time.
local function tell(row, isFine)
  if not isFine then
    print('tour failed ' .. row)
  elseif not told[row] then
    told[row] = true
    print('tour ok ' .. row)
  end
end

-- Others add their rows.
Tour = { rows = rows, Click = click, Happens = happens, Comes = comes }

-- Whether the guide comes to say this; nil: nothing.
function Tour.Says(key) return happens(function() return Guide.Says() == key end, GuidePatience) end

-- Presses what the guide points at.
function Tour.Obey(key)
  if not Tour.Says(key) then return false end
  Wait(AtRest)
  U.GetGuideMgr():TestTouch()
  Wait(AtRest)
  return true
end

function Tour.Start()
  isOn = true
  Run(function()
    while isOn do
      for _, row in ipairs(rows) do tell(row[1], row[2]()) end
    end
  end)
end

function Tour.IsOn() return isOn end

-- Ends after the round.
function Tour.Stop() isOn = false end
