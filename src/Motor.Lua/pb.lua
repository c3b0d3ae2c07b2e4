-- The module pb: messages of .proto files to bytes and back.

local bytes, readProto, ffi, plain = ...
local byte, char, concat, floor, ceil, sub = string.byte, string.char, table.concat, math.floor, math.ceil, string.sub
local uint64, int64, int32 = ffi.typeof 'uint64_t', ffi.typeof 'int64_t', ffi.typeof 'int32_t'

local types = {}                    -- messages and enumerations by full name

local function fail(...) error(concat({ ... }), 0) end

-- Whole numbers of any length: seven bits a byte, the lowest first ---------------------------------------------------

local function writeVarint(value)
  if type(value) == 'number' then
    value = value < 0 and ceil(value) or floor(value)
    if value >= 0 and value < 128 then return char(value) end
    if value >= 0 and value < 16384 then return char(value % 128 + 128, floor(value / 128)) end
    value = ffi.cast(int64, value)
  end

  local rest, parts = ffi.cast(uint64, value), {}
  while rest >= 128 do
    parts[#parts + 1] = tonumber(rest % 128) + 128
    rest = rest / 128
  end
  parts[#parts + 1] = tonumber(rest)
  return char(unpack(parts))
end

-- Gives the number, a 64-bit one when it is long, and the position after it.
local function readVarint(text, at, last)
  local value, scale = 0, 1
  for i = at, at + 9 do
    if i > last then break end
    local part = byte(text, i)
    if i == at + 7 then value, scale = value + 0ULL, scale + 0ULL end       -- more than a plain number holds
    value = value + part % 128 * scale
    if part < 128 then return value, i + 1 end
    scale = scale * 128
  end
  fail('broken number')
end

-- What kinds of fields there are: wire type, writing, reading, value when not sent -----------------------------------

local function same(value) return value end

local function varint(write, read, default)
  return {
    wire = 0,
    default = default == nil and 0 or default,
    write = function(value) return writeVarint(write(value)) end,
    read = function(text, at, last)
      local value, after = readVarint(text, at, last)
      return read(value), after
    end,
  }
end

local function fixed(kind, wire)
  local size = tonumber(sub(kind, 2))
  return {
    wire = wire,
    default = 0,
    write = function(value) return bytes.write(kind, value) end,
    read = function(text, at, last)
      if at + size - 1 > last then fail('broken number') end
      return bytes.read(kind, sub(text, at, at + size - 1)), at + size
    end,
  }
end

local function toInt32(value)
  if type(value) == 'number' and value < 2147483648 then return value end
  return tonumber(ffi.cast(int32, ffi.cast(uint64, value)))
end

local function toUInt32(value) return type(value) == 'number' and value < 4294967296 and value or tonumber(value % 4294967296ULL) end
local function toInt64(value) return type(value) == 'number' and value or plain(ffi.cast(int64, value)) end

-- Negative numbers in between the others, so that small ones stay short.
local function fold(value)
  value = ffi.cast(int64, value)
  return bit.bxor(bit.lshift(value, 1), bit.arshift(value, 63))
end

local function unfold(value)
  value = ffi.cast(uint64, value)
  return plain(ffi.cast(int64, bit.bxor(bit.rshift(value, 1), -bit.band(value, 1))))
end

local function readText(text, at, last)
  local length, from = readVarint(text, at, last)
  if length > last - from + 1 then fail('broken length') end
  length = tonumber(length)
  return sub(text, from, from + length - 1), from + length
end

local kinds = {
  int32 = varint(same, toInt32),
  int64 = varint(same, toInt64),
  uint32 = varint(same, toUInt32),
  uint64 = varint(same, plain),
  sint32 = varint(fold, unfold),
  sint64 = varint(fold, unfold),
  enum = varint(same, toInt32),
  bool = varint(function(value) return value and 1 or 0 end, function(value) return value ~= 0 end, false),
  fixed32 = fixed('u4', 5),
  fixed64 = fixed('u8', 1),
  sfixed32 = fixed('i4', 5),
  sfixed64 = fixed('i8', 1),
  float = fixed('f4', 5),
  double = fixed('f8', 1),
  string = { wire = 2, default = '', write = function(value) return writeVarint(#value) .. value end, read = readText },
  message = { wire = 2 },
}
kinds.bytes = kinds.string

-- Messages -----------------------------------------------------------------------------------------------------------

local writeMessage, readMessage

local function find(name)
  local found = types[name]
  return found and type(found.fields) == 'table' and found or fail("there is no message '", tostring(name), "'")
end

local function check(field, value)
  local kind, given = field.kind, type(value)
  if kind == 'enum' and given == 'string' then
    return types[field.type][value] or fail(field.name, " has no value '", value, "'")
  end

  local wanted = kind == 'string' and 'string' or kind == 'bytes' and 'string' or kind == 'bool' and 'boolean' or kind == 'message' and 'table' or 'number'
  if given ~= wanted and not (wanted == 'number' and given == 'cdata') then
    fail(field.name, ' must be a ', wanted, ', not a ', given)
  end
  return value
end

local function writeValue(field, value)
  value = check(field, value)
  if field.kind == 'message' then
    local inner = writeMessage(find(field.type), value)
    return writeVarint(#inner) .. inner
  end
  return kinds[field.kind].write(value)
end

local function writeList(field, list, parts)
  local isPacked = field.isPacked and kinds[field.kind].wire ~= 2
  local values = {}
  for i = 1, #list do
    if not isPacked then values[#values + 1] = field.tag end
    values[#values + 1] = writeValue(field, list[i])
  end

  local all = concat(values)
  if isPacked and all ~= '' then all = field.packedTag .. writeVarint(#all) .. all end
  parts[#parts + 1] = all
end

local function writeMap(field, map, parts)
  for key, value in pairs(map) do
    parts[#parts + 1] = field.tag .. writeValue(field, { key = key, value = value })
  end
end

function writeMessage(form, message)
  local parts = {}
  for _, field in ipairs(form.fields) do
    local value = message[field.name]
    if value == nil then
      if field.isNeeded then fail(field.name, ' is missing') end
    elseif field.isMap then
      writeMap(field, check(field, value), parts)
    elseif field.isList then
      if type(value) ~= 'table' then fail(field.name, ' must be a list') end
      writeList(field, value, parts)
    elseif field.isSent or value ~= kinds[field.kind].default then
      parts[#parts + 1] = field.tag
      parts[#parts + 1] = writeValue(field, value)
    end
  end
  return concat(parts)
end

local function readValue(field, text, at, last)
  if field.kind ~= 'message' then return kinds[field.kind].read(text, at, last) end

  local length, from = readVarint(text, at, last)
  if length > last - from + 1 then fail('broken length') end
  local after = from + tonumber(length)
  return readMessage(find(field.type), text, from, after - 1), after
end

local function skip(wire, text, at, last)
  local length
  if wire == 0 then
    local _, after = readVarint(text, at, last)
    return after
  elseif wire == 2 then
    length, at = readVarint(text, at, last)
  else
    length = wire == 1 and 8 or wire == 5 and 4 or fail('broken field')
  end
  if length > last - at + 1 then fail('broken length') end
  return at + tonumber(length)
end

local function readPacked(field, list, text, at, last)
  local length, from = readVarint(text, at, last)
  if length > last - from + 1 then fail('broken length') end
  local finish = from + tonumber(length) - 1
  at = from
  while at <= finish do list[#list + 1], at = readValue(field, text, at, finish) end
  return at
end

local function newMessage(form)
  local message = {}
  for _, field in ipairs(form.fields) do
    if field.isList then
      message[field.name] = {}
    elseif not field.isOptional then
      message[field.name] = kinds[field.kind].default
    end
  end
  return message
end

function readMessage(form, text, at, last)
  local message = newMessage(form)
  while at <= last do
    local tag
    tag, at = readVarint(text, at, last)
    tag = tonumber(tag)
    local wire = tag % 8
    local field = form.byNumber[floor(tag / 8)]
    if tag < 8 then fail('broken field') end

    local fits = field and kinds[field.kind].wire == wire
    if field and field.isList and wire == 2 and not fits then
      at = readPacked(field, message[field.name], text, at, last)
    elseif not fits then
      at = skip(wire, text, at, last)
    else
      local value
      value, at = readValue(field, text, at, last)
      if field.isMap then
        message[field.name][value.key] = value.value
      elseif field.isList then
        local list = message[field.name]
        list[#list + 1] = value
      else
        message[field.name] = value
      end
    end
  end
  return message
end

-- The module ---------------------------------------------------------------------------------------------------------

local function prepare(form)
  form.byNumber = {}
  for _, field in ipairs(form.fields) do
    local kind = kinds[field.kind] or fail(field.name, ': groups are not supported')
    form.byNumber[field.number] = field
    field.tag = writeVarint(field.number * 8 + kind.wire)
    field.packedTag = writeVarint(field.number * 8 + 2)
    field.isMap = field.kind == 'message' and types[field.type] ~= nil and types[field.type].isMap
    field.isSent = field.isOptional or field.isNeeded or form.isMap         -- also when it is 0
  end
end

local function loadText(text)
  local read = readProto(text)
  for name, form in pairs(read) do types[name] = form end
  for _, form in pairs(read) do
    if type(form.fields) == 'table' then prepare(form) end
  end
end

local function encode(name, message) return writeMessage(find(name), message) end
local function decode(name, text) return readMessage(find(name), text, 1, #text) end

return { load = bytes.outward(loadText), encode = bytes.outward(encode), decode = bytes.outward(decode) }
