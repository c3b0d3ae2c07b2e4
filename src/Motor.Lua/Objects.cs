using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>
/// The objects that scripts hold. Each has a slot, which keeps the object alive, and one Lua value, which Lua may
/// collect; <see cref="Sweep"/> then frees the slot. A destroyed object is let go at once, so that an object and a
/// script function that hold each other do not live for ever.
/// </summary>
sealed unsafe class Objects
{
    const int FewestASweep = 200;

    struct Slot
    {
        public object? Object;      // null: destroyed, or the slot is free
        public nint Address;        // of the Lua value's memory, which holds the slot's number; 0: the slot is free
    }

    readonly LuaState lua;
    readonly int values;            // Lua's table of them by slot, which does not keep them alive
    readonly Dictionary<object, int> slotOf = new(ReferenceEqualityComparer.Instance);
    readonly Stack<int> free = [];
    Slot[] slots = new Slot[256];
    int count = 1;                  // slot 0 is never used
    int next = 1;

    public Objects(LuaState lua)
    {
        this.lua = lua;
        var L = lua.L;
        lua_createtable(L, 0, 0);
        lua_createtable(L, 0, 1);
        Values.PushText(L, "__mode");
        Values.PushText(L, "v");
        lua_rawset(L, -3);
        lua_setmetatable(L, -2);
        values = luaL_ref(L, Registry);
    }

    /// <summary>Whether the value is one of ours; other libraries have such values, too.</summary>
    public bool Holds(int index) => Find(index) != 0;

    /// <summary>The object behind a Lua value; null when it is destroyed or the value is none of ours.</summary>
    public object? Read(int index) => slots[Find(index)].Object is { } found && !lua.IsGone(found) ? found : null;

    /// <summary>Pushes an object that the scripts know already.</summary>
    public bool TryPush(object value)
    {
        if (!slotOf.TryGetValue(value, out var slot))
            return false;

        var L = lua.L;
        if (lua.IsGone(value))
        {
            lua_pushnil(L);
            return true;
        }

        lua.PushReference(values);
        lua_rawgeti(L, -1, slot);
        lua_remove(L, -2);
        if (lua_type(L, -1) == Nil)
        {
            lua_settop(L, -2);
            PushValue(value, slot);
        }

        return true;
    }

    public void PushNew(object value)
    {
        if (lua.IsGone(value))
        {
            lua_pushnil(lua.L);
            return;
        }

        if (!free.TryPop(out var slot))
            slot = count++;
        if (slot == slots.Length)
            Array.Resize(ref slots, slot * 2);
        slots[slot].Object = value;
        slotOf[value] = slot;
        PushValue(value, slot);
    }

    /// <summary>Looks through some of the slots and frees those that nobody needs.</summary>
    public void Sweep() => Sweep(Math.Max(FewestASweep, count / 64));

    public void SweepAll() => Sweep(count);

    void Sweep(int most)
    {
        var L = lua.L;
        lua.PushReference(values);
        for (var left = Math.Min(most, count - 1); left > 0; left--)
        {
            if (next >= count)
                next = 1;
            Look(L, next++);
        }

        lua_settop(L, -2);
    }

    void Look(nint L, int slot)
    {
        ref var looked = ref slots[slot];
        if (looked.Address == 0)
            return;

        lua_rawgeti(L, -1, slot);
        var isUsed = lua_type(L, -1) != Nil;
        lua_settop(L, -2);

        if (looked.Object != null && (!isUsed || lua.IsGone(looked.Object)))
        {
            slotOf.Remove(looked.Object);
            looked.Object = null;
        }

        if (!isUsed)
        {
            looked.Address = 0;
            free.Push(slot);
        }
    }

    int Find(int index)
    {
        var address = (int*)lua_touserdata(lua.L, index);
        if (address == null || lua_objlen(lua.L, index) != sizeof(long))
            return 0;

        var slot = *address;
        return slot > 0 && slot < count && slots[slot].Address == (nint)address ? slot : 0;
    }

    void PushValue(object value, int slot)
    {
        var L = lua.L;
        var address = (int*)lua_newuserdata(L, sizeof(long));
        *address = slot;
        slots[slot].Address = (nint)address;
        lua.PushReference(lua.Classes.MetatableFor(value));
        lua_setmetatable(L, -2);

        lua.PushReference(values);
        lua_pushvalue(L, -2);
        lua_rawseti(L, -2, slot);
        lua_settop(L, -2);
    }
}
