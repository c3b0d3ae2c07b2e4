namespace Brenk;

/// <summary>Offers what fingers do to one layer after another, until one takes it.</summary>
[Lua]
public sealed class TouchMgr : QSingleton<TouchMgr>
{
    // Smaller keys first. Replaced whole, so that a layer may come or go while others are asked.
    LayerInfo[] mLayers = [];
    Gestures? mGestures;
    bool mIsEnabled = true;

    /// <summary>Listens to the gestures on the object "Scene/Event".</summary>
    public void Init()
    {
        mGestures = SceneRoot.Instance.GetRoot(RootTag.Event).Get<Gestures>();
        mGestures!.Happened += OnGesture;
    }

    public void Clear() => mGestures?.Happened -= OnGesture;

    public static bool IsPointerOverUIObject() => EventSystem.Current?.IsOverUI() == true;

    /// <summary>Switched off, they hear no more of the finger that is down: what it holds is dropped.</summary>
    public void SetTouchEnabled(bool enable)
    {
        if (!enable)
            Do(TouchEventType.TouchEnd, new Gesture { Position = UtilBattle.NoPoint });
        mIsEnabled = enable;
    }

    /// <summary>Does nothing when there is a layer with that key.</summary>
    public void AddLayer(LayerInfo layer)
    {
        if (Find(layer.Key) == null)
            mLayers = [.. mLayers.Append(layer).OrderBy(one => one.Key)];
    }

    public void RemoveLayer(LayerInfo layer) => RemoveLayer(layer.Key);
    public void RemoveLayer(int key) => mLayers = Array.FindAll(mLayers, layer => layer.Key != key);
    public LayerInfo Item(int key) => Find(key) ?? throw new KeyNotFoundException($"There is no touch layer {key}.");

    LayerInfo? Find(int key) => Array.Find(mLayers, layer => layer.Key == key);

    /// <summary>Makes the layer when there is none.</summary>
    public void AddEvent(int key, int code, EventCall handler)
    {
        AddLayer(new LayerInfo(key));
        Item(key)[code] = handler;
    }

    public void RemoveEvent(int key, int code, EventCall handler) => Item(key)[code] = null;

    void OnGesture(GestureKind kind, Gesture gesture)
    {
        var code = CodeOf(kind);
        if (code == TouchEventType.Tap)
        {
            if (!UtilClick.IsVaildTouch())
                return;

            UtilClick.last = Clock.Utc;
        }

        Do(code, gesture);
    }

    static int CodeOf(GestureKind kind) => kind switch
    {
        GestureKind.Tap or GestureKind.DoubleTap => TouchEventType.Tap,
        GestureKind.TouchStart => TouchEventType.TouchStart,
        GestureKind.TouchUp => TouchEventType.TouchEnd,
        GestureKind.SwipeStart => TouchEventType.SwipeBegin,
        GestureKind.Swipe => TouchEventType.Swipe,
        GestureKind.SwipeEnd => TouchEventType.SwipeEnd,
        GestureKind.DragStart => TouchEventType.DragBegin,
        GestureKind.Drag => TouchEventType.Drag,
        GestureKind.DragEnd => TouchEventType.DragEnd,
        GestureKind.TwoFingerStart => TouchEventType.PinchBegin,
        GestureKind.PinchIn => TouchEventType.PinchIn,
        GestureKind.PinchOut => TouchEventType.PinchOut,
        GestureKind.TwoFingerUp => TouchEventType.PinchEnd,
        GestureKind.TouchUpOverUI => TouchEventType.TouchUI,
        _ => TouchEventType.None,
    };

    /// <summary>Whoever takes it is announced on the channel of touches, by the layer's key.</summary>
    public void Do(int code, Gesture gesture)
    {
        if (!mIsEnabled)
            return;

        try
        {
            foreach (var layer in mLayers)
            {
                if (layer[code] is not { } handler || Find(layer.Key) != layer || !handler(gesture))
                    continue;

                Facade.TouchChannel.Dispatch(layer.Key, code);
                return;
            }
        }
        catch (Exception e)
        {
            Util.ReportError(e);
        }
    }

    /// <summary>For gestures that scripts make: they pick what lies below them.</summary>
    public void GuideEvent(int code, Gesture gesture)
    {
        if (UtilBattle.GetHits(gesture.Position) is [var hit, ..])
            gesture.Picked ??= hit.Collider.Owner;
        Do(code, gesture);
    }
}
