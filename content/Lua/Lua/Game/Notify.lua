-- What the game tells the scripts. Each notification has a number, the hash of its name.

local U = Brenk.UtilLua
local ctrl, view = {}, {}

function On(name, listener) ctrl[U.GetHash(name)] = listener end
function OnView(name, listener) view[U.GetHash(name)] = listener end

local function tell(listeners, key, ...)
  if listeners[key] then listeners[key](...) end
end

Notify = {
  CtrlCsToLua = function(key, ...) tell(ctrl, key, ...) end,
  ViewCsToLua = function(key, ...) tell(view, key, ...) end,
  CtrlCsToLuaBySystem = function(key, value) tell(ctrl, key, value) end,
  PVEEditRestart = function() end,
  PVPEditRestart = function() end,
}
