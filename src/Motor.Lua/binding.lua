-- Runs in every new state before any script: makes the globals that scripts see and the helpers that C# calls.
-- Scripts are downloaded, so nothing here may lead them to files, native code, finalisers or precompiled chunks.

local host = ...                    -- the C# functions, by name
local ffi = require 'ffi'           -- opened here, or a script that writes 1LL would register it again
local package, getinfo, traceback = package, debug.getinfo, debug.traceback
local load, error, rawget, rawset, setmetatable, tostring, type = load, error, rawget, rawset, setmetatable, tostring, type
local concat, find, gmatch, gsub, sub = table.concat, string.find, string.gmatch, string.gsub, string.sub
local openNative = require

-- C# cannot raise Lua errors: it reports them as further results. The level finds the script's own line.
local function bound(raw, level)
  level = level or 2
  return function(...)
    local result, problem, placed = raw(...)
    if problem then error(problem, placed and 0 or level) end
    return result
  end
end

for name, value in pairs(host) do
  if type(value) == 'function' then host[name] = bound(value, 3) end
end

-- Functions that call back into scripts from C. Each level takes some of the thread's stack, and Lua itself does not
-- look how much is left.
local function careful(run)
  return function(...)
    if not host.hasRoom() then error('stack overflow', 0) end
    return run(...)
  end
end

local helpers = {}
local globals = {}

function helpers.get(from, key) return from[key] end
function helpers.set(to, key, value) to[key] = value end
function helpers.wide(signed) return signed and ffi.new('int64_t') or ffi.new('uint64_t') end

function helpers.isSigned(value)
  if ffi.istype('int64_t', value) then return true end
  if ffi.istype('uint64_t', value) then return false end
end

-- Errors --------------------------------------------------------------------------------------------------------------

-- Notes where an error came from, before the stack is gone: the scripts' lines only.
function helpers.failed(problem)
  local lines, level = {}, 2
  while #lines < 50 do
    local at = getinfo(level, 'Sln')
    if not at then break end
    if at.what ~= 'C' and sub(at.source, 1, 8) ~= '=binding' then
      lines[#lines + 1] = '   at ' .. at.short_src .. ':' .. at.currentline .. (at.what ~= 'main' and at.name and ' in ' .. at.name or '')
    end
    level = level + 1
  end
  return { tostring(problem), concat(lines, '\n') }
end

-- Lays an error at the script's own line, however deep in here it is found.
local function refuse(problem)
  local level = 2
  while getinfo(level, 'S') and sub(getinfo(level, 'S').source, 1, 8) == '=binding' do level = level + 1 end
  error(problem, level)
end

-- Classes -------------------------------------------------------------------------------------------------------------

-- Puts a value where its dotted name says: 'Brenk.Guide.GuideMgr'.
local function place(name, value)
  local at = globals
  for part in gmatch(name, '([^.]+)%.') do
    if not rawget(at, part) then rawset(at, part, {}) end
    at = rawget(at, part)
  end
  rawset(at, gsub(name, '.*%.', ''), value)
end

-- Each member is looked up in C# when a script first names it.
function helpers.makeClass(number, name)
  local getters = setmetatable({}, { __index = function(getters, member)
    local getter = host.getter(number, member)
    getter = getter and bound(getter) or false
    rawset(getters, member, getter)
    return getter
  end })

  local setters = setmetatable({}, { __index = function(setters, member)
    local setter = bound(host.setter(number, member))
    rawset(setters, member, setter)
    return setter
  end })

  local members = setmetatable({}, { __index = function(members, member)
    local getter = getters[member]
    if getter then return getter() end
    local value = host.member(number, member)
    if type(value) == 'function' then value = bound(value) end
    if value ~= nil then rawset(members, member, value) end
    return value
  end })

  local class = setmetatable({}, {
    __index = members,
    __newindex = function(_, member, value) return setters[member](nil, value) end,
    __call = function(_, ...) return members['.ctor'](...) end,
    __tostring = function() return name end,
    __metatable = false,
  })
  if name ~= '' then place(name, class) end

  return class, {
    __index = function(object, member)
      local getter = getters[member]
      if getter then return getter(object) end
      return members[member]
    end,
    __newindex = function(object, member, value) return setters[member](object, value) end,
    __tostring = host.describe,
    __metatable = false,
  }
end

-- Vectors -------------------------------------------------------------------------------------------------------------

local function addVector(name, fields, lastDefault)
  local count = #fields
  local vector = { __metatable = false }

  local function make(...)
    local made = {}
    for i = 1, count do made[fields[i]] = (select(i, ...)) or (i == 4 and lastDefault or 0) end
    return setmetatable(made, vector)
  end

  local function each(combine)
    return function(a, b)
      local made = {}
      for i = 1, count do
        local field = fields[i]
        made[field] = combine(type(a) == 'number' and a or a[field], type(b) == 'number' and b or b[field])
      end
      return setmetatable(made, vector)
    end
  end

  vector.__add = each(function(a, b) return a + b end)
  vector.__sub = each(function(a, b) return a - b end)
  vector.__mul = each(function(a, b) return a * b end)

  function vector.__eq(a, b)
    for i = 1, count do
      if a[fields[i]] ~= b[fields[i]] then return false end
    end
    return true
  end

  function vector.__tostring(v)
    local numbers = {}
    for i = 1, count do numbers[i] = tostring(v[fields[i]]) end
    return '(' .. concat(numbers, ', ') .. ')'
  end

  globals[name] = make
  helpers[name] = vector
end

addVector('Vector2', { 'x', 'y' })
addVector('Vector3', { 'x', 'y', 'z' })
addVector('Vector4', { 'x', 'y', 'z', 'w' })
addVector('Color', { 'r', 'g', 'b', 'a' }, 1)

-- Modules -------------------------------------------------------------------------------------------------------------

-- lpeg calls itself for each part of a pattern and each level of captures, and does not look how much stack is left. Two
-- things end the process whatever their size: '#' before a capture that runs while matching, and a grammar within another.
local function limitPatterns(lpeg, pattern)
  local mostParts, mostLevels = 5000, 5000
  local makePattern, makeRule, match, setMaxStack = lpeg.P, lpeg.V, careful(lpeg.match), lpeg.setmaxstack

  -- By pattern: its size, and whether there is something in it that runs, refers to a rule, looks ahead at either, or is a grammar.
  local notes = setmetatable({}, { __mode = 'k' })

  local function add(note, part)
    note.size = note.size + part.size
    note.runs, note.refers = note.runs or part.runs, note.refers or part.refers
    note.looks, note.isGrammar = note.looks or part.looks, note.isGrammar or part.isGrammar
    return note
  end

  local function noteOf(value)
    if type(value) == 'number' then return { size = value < 0 and -value or value } end
    if type(value) == 'string' then return { size = #value } end
    return notes[value] or { size = 1, runs = type(value) == 'function' }
  end

  local function keep(note, make, ...)
    if not (note.size <= mostParts) then refuse('the pattern has too many parts') end
    if note.looks and note.runs then refuse("'#' cannot look at a capture that runs while matching") end
    local made = make(...)
    notes[made] = note
    return made
  end

  -- Whatever lpeg takes for a pattern. A table is a grammar; its metatable could hide a rule from us.
  local function toPattern(value)
    if notes[value] then return value end
    if type(value) ~= 'table' then return keep(noteOf(value), makePattern, value) end

    local rules, note = {}, { size = 1 }
    for name, rule in next, value do
      rules[name] = rule
      add(note, noteOf(rule))
    end
    if note.isGrammar then refuse('a grammar cannot be part of another') end
    local made = keep(note, makePattern, rules)
    note.refers, note.looks, note.isGrammar = nil, nil, true
    return made
  end

  local function ofOne(make, change)
    return function(a, ...)
      a = toPattern(a)
      local note = add({ size = 1 }, notes[a])
      if change then change(note, ...) end
      return keep(note, make, a, ...)
    end
  end

  local function ofTwo(make)
    return function(a, b)
      a, b = toPattern(a), toPattern(b)
      return keep(add(add({ size = 1 }, notes[a]), notes[b]), make, a, b)
    end
  end

  for _, name in ipairs { '__add', '__sub', '__mul' } do pattern[name] = ofTwo(pattern[name]) end
  for _, name in ipairs { '__unm', '__div' } do pattern[name] = ofOne(pattern[name]) end
  for _, name in ipairs { 'C', 'Cf', 'Cg', 'Cs', 'Ct' } do lpeg[name] = ofOne(lpeg[name]) end
  pattern.__len = ofOne(pattern.__len, function(note) note.looks = note.looks or note.runs or note.refers end)
  pattern.__pow = ofOne(pattern.__pow, function(note, count) note.size = note.size * (1 + noteOf(tonumber(count) or 0).size) end)
  lpeg.B = ofOne(lpeg.B, function(note) if note.refers then refuse('the pattern may not have fixed length') end end)
  lpeg.Cmt = ofOne(lpeg.Cmt, function(note) note.runs = true end)
  lpeg.P = toPattern

  function lpeg.V(name) return keep({ size = 1, refers = true }, makeRule, name) end
  function lpeg.match(p, ...) return match(toPattern(p), ...) end
  function lpeg.setmaxstack(levels) setMaxStack(levels < mostLevels and levels or mostLevels) end
end

local modules = {}

-- Our own modules see what scripts must not.
local function run(name, ...) return setfenv(load(host.module(name), '=binding ' .. name, 't'), _G)(...) end

-- Numbers of up to 14 digits are plain ones in scripts, longer ones keep their 64 bits.
local function plain(value)
  local number = tonumber(value)
  return number >= -99999999999999 and number <= 99999999999999 and number or value
end

local bytes
local function openBytes()
  bytes = bytes or run('bytes', ffi, plain)
  return bytes
end

function modules.struct() return run('struct', openBytes()) end
function modules.pb() return run('pb', openBytes(), host.proto, ffi, plain) end

function modules.lpeg()
  local places = gsub(package.cpath, '%./[^;]*;?', '')       -- never from the folder the game was started in
  package.path, package.cpath = '', host.folder .. '?.so;' .. host.folder .. '?.dll;' .. places
  local lpeg = openNative 'lpeg'
  package.loaded.lpeg = nil
  local pattern = debug.getmetatable(lpeg.P(1))
  pattern.__metatable = false                                 -- it holds a finaliser
  limitPatterns(lpeg, pattern)
  return lpeg
end

local loaded, started = {}, {}

function helpers.require(name)
  if loaded[name] ~= nil then return loaded[name] end
  if started[name] then error("script '" .. name .. "' failed before or requires itself", 2) end

  local run = modules[name]
  if not run then
    local text = host.read(name)
    if not text then error("there is no script '" .. name .. "'", 2) end
    local problem
    run, problem = load(text, '@' .. name .. (find(name, '.lua', 1, true) and '' or '.lua'), 't')
    if not run then error(problem, 0) end
  end

  started[name] = true
  local result = run(name)
  loaded[name] = result == nil and true or result
  return loaded[name]
end

-- The scripts' globals ------------------------------------------------------------------------------------------------

local function copy(from, names)
  local made = {}
  for name in gmatch(names, '%S+') do made[name] = from[name] end
  return made
end

for name, value in pairs(copy(_G, [[
  assert error getmetatable ipairs next pairs pcall rawequal rawget rawset select setmetatable tonumber tostring type
  unpack xpcall collectgarbage]])) do
  globals[name] = value
end

for _, name in ipairs { 'coroutine', 'string', 'table', 'math', 'bit' } do
  globals[name] = {}
  for member, value in pairs(_G[name]) do globals[name][member] = value end
end

globals.os = copy(os, 'time date clock difftime')

for place, names in pairs {
  [globals.string] = 'gsub format', [globals.table] = 'sort foreach foreachi', [globals.coroutine] = 'resume', [globals.os] = 'time',
} do
  for name in gmatch(names, '%S+') do place[name] = careful(place[name]) end
end

-- LuaJIT's own puts a second line in front of each error and leaves the resuming script out of its trace.
local function pass(isWell, ...)
  if isWell then return ... end
  error((...), 0)
end

function globals.coroutine.wrap(run)
  local thread, resume = coroutine.create(run), globals.coroutine.resume
  return function(...) return pass(resume(thread, ...)) end
end

globals._G = globals
globals.string.dump = nil
globals.debug = { traceback = traceback }
globals.require = helpers.require
globals.exists = host.exists
getmetatable('').__index = globals.string

globals.load = careful(function(chunk, name) return load(chunk, name, 't') end)

function globals.loadstring(text, name)
  if type(text) ~= 'string' then error('text expected', 2) end
  return load(text, name, 't')
end

function globals.print(...)
  local texts = {}
  for i = 1, select('#', ...) do texts[i] = tostring((select(i, ...))) end
  host.print(concat(texts, '\t'))
end

for name in pairs(package.loaded) do package.loaded[name] = nil end
setfenv(0, globals)
return helpers
