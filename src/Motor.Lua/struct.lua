-- The module struct: values to bytes and back by a format, such as '<Ihc0'.

local bytes = ...
local byte, char, find, gmatch, rep, reverse, sub = string.byte, string.char, string.find, string.gmatch, string.rep, string.reverse, string.sub

local kinds = { b = 'i1', B = 'u1', h = 'i2', H = 'u2', i = 'i4', I = 'u4', l = 'i8', L = 'u8', f = 'f4', d = 'f8' }

local function refuse(code) error("unknown letter '" .. code .. "' in the format", 0) end

-- Walks through a format: letter, count, and whether the highest byte comes first.
local function letters(format)
  local next, isHighFirst = gmatch(format, '([^%s%d])(%d*)'), false
  return function()
    for code, count in next do
      if code == '<' or code == '>' then
        isHighFirst = code == '>'
      else
        return code, tonumber(count) or 1, isHighFirst
      end
    end
  end
end

local function pack(format, ...)
  local parts, taken = {}, 0
  local values = { ... }
  for code, count, isHighFirst in letters(format) do
    local part
    if code == 'x' then
      part = '\0'
    else
      taken = taken + 1
      local value, kind = values[taken], kinds[code]
      if kind then
        if type(value) ~= 'number' and type(value) ~= 'cdata' then error('value ' .. taken .. ' must be a number', 0) end
        part = bytes.write(kind, value)
        if isHighFirst then part = reverse(part) end
      elseif code == 's' or code == 'c' then
        if type(value) ~= 'string' then error('value ' .. taken .. ' must be a text', 0) end
        if code == 's' then
          part = value .. '\0'
        elseif count == 0 then
          part = value
        else
          part = sub(value, 1, count) .. rep('\0', count - #value)
        end
      else
        refuse(code)
      end
    end
    parts[#parts + 1] = part
  end
  return table.concat(parts)
end

local function unpackFrom(format, text, from)
  local values, at = {}, from or 1
  local function take(count)
    if count < 0 or at + count - 1 > #text then error('the bytes end too early', 0) end
    at = at + count
    return sub(text, at - count, at - 1)
  end

  for code, count, isHighFirst in letters(format) do
    local kind = kinds[code]
    if code == 'x' then
      take(1)
    elseif kind then
      local part = take(tonumber(sub(kind, 2)))
      values[#values + 1] = bytes.read(kind, isHighFirst and reverse(part) or part)
    elseif code == 's' then
      local finish = find(text, '\0', at, true) or error('the bytes end too early', 0)
      values[#values + 1] = take(finish - at)
      take(1)
    elseif code == 'c' then
      -- c0 takes the number before it as its length.
      local length = count == 0 and table.remove(values) or count
      if type(length) ~= 'number' then error('c0 needs a number before it', 0) end
      values[#values + 1] = take(length)
    else
      refuse(code)
    end
  end

  values[#values + 1] = at
  return unpack(values)
end

local function size(format)
  local sum = 0
  for code, count in letters(format) do
    if code == 's' or (code == 'c' and count == 0) then error('the format has no fixed size', 0) end
    if code ~= 'x' and code ~= 'c' and not kinds[code] then refuse(code) end
    sum = sum + (code == 'c' and count or code == 'x' and 1 or tonumber(sub(kinds[code], 2)))
  end
  return sum
end

return { pack = bytes.outward(pack), unpack = bytes.outward(unpackFrom), size = bytes.outward(size) }
