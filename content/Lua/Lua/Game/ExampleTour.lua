-- The part of the tour that looks through the page of examples.

local U, Kind = Brenk.UtilLua, Brenk.eUIWidgetName

Tour.rows[#Tour.rows + 1] = { 'Page of examples', function()
  U.OpenFacade('Examples', false)
  if not Tour.Comes('Examples') then return false end
  local page = Screens.Examples
  local function turn(tab) Tour.Click(page, 'tog_' .. tab, Kind.tog_) end
  Tour.Click(page, 'btn_last')
  for _, tab in ipairs { 'text', 'control', 'gray', 'motion', 'panel', 'tween', 'drag', 'part', 'scene' } do turn(tab) end
  for _, button in ipairs { 'btn_again', 'btn_script', 'btn_grow', 'btn_next', 'btn_camera', 'btn_pose', 'btn_field' } do Tour.Click(page, button) end
  turn('list')
  Tour.Click(page, 'btn_close')
  return Tour.Comes('Main')
end }
