-- Numbers as bytes, for the modules struct and pb.

local ffi, plain = ...
local byte, char, rep, sub = string.byte, string.char, string.rep, string.sub
local bytes = {}

local cells = {
  i1 = ffi.new 'int8_t[1]', i2 = ffi.new 'int16_t[1]', i4 = ffi.new 'int32_t[1]', i8 = ffi.new 'int64_t[1]',
  u1 = ffi.new 'uint8_t[1]', u2 = ffi.new 'uint16_t[1]', u4 = ffi.new 'uint32_t[1]', u8 = ffi.new 'uint64_t[1]',
  f4 = ffi.new 'float[1]', f8 = ffi.new 'double[1]',
}

local int64 = ffi.typeof 'int64_t'

-- A number as its bytes, the lowest first. The kind is i, u or f and how many bytes.
function bytes.write(kind, value)
  local cell = cells[kind]
  if type(value) == 'number' and kind ~= 'f4' and kind ~= 'f8' then value = ffi.cast(int64, value) end
  cell[0] = value
  return ffi.string(cell, ffi.sizeof(cell))
end

-- LuaJIT would take some forms of not-a-number for pointers, so none is ever loaded. They have the highest exponent,
-- which only infinity shares.
local highest = { f4 = 128, f8 = 240 }

local function readSpecial(text, exponent)
  local size = #text
  if sub(text, 1, size - 1) ~= rep('\0', size - 2) .. char(exponent) then return 0 / 0 end
  return byte(text, size) < 128 and 1 / 0 or -1 / 0
end

function bytes.read(kind, text)
  local exponent, size = highest[kind], #text
  if exponent and byte(text, size) % 128 == 127 and byte(text, size - 1) >= exponent then return readSpecial(text, exponent) end

  local cell = cells[kind]
  ffi.copy(cell, text, size)
  return plain(cell[0])
end

local function pass(isWell, ...)
  if isWell then return ... end
  error((...), 2)
end

-- What goes wrong inside is reported at the script's own line.
function bytes.outward(run)
  return function(...) return pass(pcall(run, ...)) end
end

return bytes
