-- The player's tea contests: his tray, his rival and his last fight are kept between starts.

local U = Brenk.UtilLua
local cache = U.GetCache()
local Most = 5              -- spirits on a tray

Contests = { most = Most }

-- Whether the tea of one camp does more than usual to that of another. In the table, numbers may stand in quotes.
function Contests.Beats(camp, other)
  local rates = (Restraints[camp] or {}).damageRate
  return type(rates) == 'table' and (tonumber(rates[other]) or 1) > 1
end

function Contests.Count(tray)
  local count = 0
  for _, id in ipairs(tray) do count = count + (id > 0 and 1 or 0) end
  return count
end

-- A spirit or 0 for each place.
function Contests.Tray()
  local tray = Duel.ReadTray(cache:GetStr('tray'))
  local count = tray and Contests.Count(tray) or 0
  return count > 0 and count <= Most and tray or { unpack(Trays[0].spirits) }
end

function Contests.KeepTray(tray) cache:SaveStr('tray', table.concat(tray, ',')) end

function Contests.Foe()
  local foe = cache:GetInt('foe')
  return foe >= 1 and foe <= #Trays and foe or 1
end

function Contests.KeepFoe(foe) cache:SaveInt('foe', foe) end

-- The last fight. The record, or nil and a sentence that says why it can't be shown.
function Contests.HasLast() return cache:GetStr('contest') ~= '' end
function Contests.Last() return Duel.Read(cache:GetStr('contest')) end
function Contests.KeepLast(record) cache:SaveStr('contest', Duel.Write(record)) end

-- Shows the whole tray in a window of any shape. A high one looks down more steeply, not over the table's edge.
local Wide, Angle, Slope = 16 / 9, 38, 41
local Edge = 15             -- degrees below the horizon; what is seen above lies beyond the table

function Contests.LookAtTray()
  local size = U.GetScreenSize()
  local half = math.tan(math.rad(Angle / 2)) * math.max(1, Wide / (size.x / size.y))
  local angle = math.deg(math.atan(half)) * 2
  local slope = math.max(Slope + (angle - Angle) / 4, angle / 2 + Edge)
  U.GetMainCam():SetCameraParams(0, 26, -32, slope, 0, 0, 3, angle, -6, 6, 4, -4, 30, angle)
  return size.x / size.y
end
