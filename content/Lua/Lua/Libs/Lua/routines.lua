-- Functions that may wait: Run(function() ... Wait(2) ... end) goes on over many frames.

local U = Brenk.UtilLua
local routines = {}

-- Lets a routine go on until it waits or ends; gives what went wrong.
local function step(entry, now)
  local fine, result = coroutine.resume(entry.routine)
  if not fine then return debug.traceback(entry.routine, result) end
  if coroutine.status(entry.routine) == 'dead' then return end
  entry.due = now + (result or 0)
  routines[#routines + 1] = entry
end

-- Begins at once.
function Run(work)
  local problem = step({ routine = coroutine.create(work) }, U.GetTime())
  if problem then error(problem, 0) end
end

-- Only within Run; ends in the next frame at the earliest.
function Wait(seconds) coroutine.yield(seconds) end

-- Once a frame. A routine that fails ends, the others go on, also when it was stopped from outside: each leaves the list for
-- its own turn only.
function StepRoutines()
  local now, problem = U.GetTime(), nil
  for _ = 1, #routines do
    local entry = table.remove(routines, 1)
    if now < entry.due then
      routines[#routines + 1] = entry
    else
      problem = step(entry, now) or problem
    end
  end
  if problem then error(problem, 0) end
end
