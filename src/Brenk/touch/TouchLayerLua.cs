namespace Brenk;

/// <summary>A script's own layer of touches: functions of its table hear what fingers do on things of the scene.</summary>
public sealed class TouchLayerLua
{
    const string FUNC_NAME_ON_TOUCH = "OnTap";
    const string FUNC_NAME_ON_TOUCH_START = "OnTouchStart";
    const string FUNC_NAME_ON_TOUCH_END = "OnTouchEnd";

    readonly LuaTable? mLuaModule;

    public TouchLayerLua(int key, LuaTable? module)
    {
        mLuaModule = module;
        Layer = new LayerInfo(key)
        {
            [TouchEventType.Tap] = gesture => Call(FUNC_NAME_ON_TOUCH, gesture),
            [TouchEventType.TouchStart] = gesture => Call(FUNC_NAME_ON_TOUCH_START, gesture),
            [TouchEventType.TouchEnd] = gesture => Call(FUNC_NAME_ON_TOUCH_END, gesture),
            [TouchEventType.DragBegin] = gesture => CallWithPoint("DragBegin", gesture),
            [TouchEventType.Drag] = gesture => CallWithPoint("Drag", gesture),
            [TouchEventType.DragEnd] = gesture => CallWithPoint("DragEnd", gesture),
        };
    }

    /// <summary>What the touches are offered to, once it was added to <see cref="TouchMgr"/>.</summary>
    public LayerInfo Layer { get; }

    // A gesture of the tutorial may have no point at all.
    bool CallWithPoint(string function, Gesture gesture) =>
        gesture.Position != Vector2Ex.Max && Call(function, gesture, new Vector3(gesture.Position, 0), new Vector3(gesture.Delta, 0));

    // True when there is such a function and it wants nobody else to hear of it.
    bool Call(string function, Gesture gesture, params ReadOnlySpan<object?> place)
    {
        if (mLuaModule == null || !gesture.Picked.IsAlive() || mLuaModule.Get<object>(function) is not LuaFunction call)
            return false;

        using (call)
            return call.Call<object>([mLuaModule, gesture.Picked, .. place]) is true;
    }
}
