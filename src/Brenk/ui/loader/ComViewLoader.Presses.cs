/*
 * Connects script functions to buttons that can be held, to items that can be pulled out of a list
 * and to areas that report drags. A bind call finds its widget by hash, or gets the object itself,
 * takes a signal from it or from a component added to it, and hands signal and function on
 * together. Drags that report a point run through ListenToDrags and ListenToPlace, which also
 * registers the function with AddFunction so that Dispose releases it. Widgets asked for by hash
 * must be loaded before, because a lookup that finds nothing throws.
 */
namespace Brenk;

// Buttons that can be held, and drags. All of these count, however fast they come.
public sealed partial class ComViewLoader
{
    public void BindBtnLongPressClick(int name, LuaFunction? function) => BindClick(GetHeldButton(name), function);
    /// <summary>
    /// Hashes the name without the error that GetHash logs, unlike the setters for repeat and press
    /// time that take a name.
    /// </summary>
    public void BindBtnLongPressClick(string name, LuaFunction? function) => BindBtnLongPressClick(TextHash.Of(name), function);

    public void BindBtnLongPress(string name, LuaFunction? function) => Listen(GetHeldButton(name).onLongPress, function);
    public void BindBtnLongPressUp(string name, LuaFunction? function) => Listen(GetHeldButton(name).onLongPressUp, function);
    public void BindBtnLongPressDown(string name, LuaFunction? function) => Listen(GetHeldButton(name).onPressDown, function);
    public void BindBtnLongPressNormalUp(string name, LuaFunction? function) => Listen(GetHeldButton(name).onPressUp, function);
    public void BindBtnLongPressNormalClick(string name, LuaFunction? function) => Listen(GetHeldButton(name).onNormalClick, function);
    public void BindBtnLongPressDownEnter(string name, LuaFunction? function) => Listen(GetHeldButton(name).onDownEnter, function);
    public void BindBtnLongPressDownExit(string name, LuaFunction? function) => Listen(GetHeldButton(name).onDownExit, function);

    /// <summary>
    /// Drags come from a BrenkEventTrigger on the button's object, not from the button. GetTrigger
    /// keeps it by hash after the first request, so the three drag bindings of one button share it.
    /// </summary>
    public void BindBtnLongPressDrag(string name, LuaFunction? function) => Listen(GetHeldTrigger(name).onDrag, function);
    public void BindBtnLongPressDragBegin(string name, LuaFunction? function) => Listen(GetHeldTrigger(name).onDragBegin, function);
    public void BindBtnLongPressDragEnd(string name, LuaFunction? function) => Listen(GetHeldTrigger(name).onDragEnd, function);

    /// <summary>
    /// The kind matters only at the first request: GetDragItem keeps the item by hash alone and
    /// later finds it without the kind.
    /// </summary>
    public void BindDragItemOnDrag(eUIWidgetName kind, int name, LuaFunction? function) => Listen(GetDragItem(kind, name).onDrag, function);
    public void BindDragItemOnDragBegin(eUIWidgetName kind, int name, LuaFunction? function) => Listen(GetDragItem(kind, name).onDragBegin, function);
    public void BindDragItemOnDragEnd(eUIWidgetName kind, int name, LuaFunction? function) => Listen(GetDragItem(kind, name).onDragEnd, function);
    public void BindDragItemOnDragOut(eUIWidgetName kind, int name, LuaFunction? function) => Listen(GetDragItem(kind, name).onDragOut, function);

    public void BindDragItemOnDragOutAtFirst(eUIWidgetName kind, int name, LuaFunction? function) =>
        Listen(GetDragItem(kind, name).onDragOutAtFirst, function);

    /// <summary>Whether its long press comes again and again while it is held.</summary>
    public void SetLongPressBtnRepeat(int name, bool isRepeat) => GetHeldButton(name).IsRepeatLongPress = isRepeat;
    /// <summary>
    /// The error that GetHash logs doesn't stop the call: the setting is still made, with the hash
    /// of the name.
    /// </summary>
    public void SetLongPressBtnRepeat(string name, bool isRepeat) => SetLongPressBtnRepeat(GetHash(name), isRepeat);

    /// <summary>Seconds until a press is a long one.</summary>
    public void SetLongPressBtnPressTime(int name, float time) => GetHeldButton(name).PressTime = time;
    public void SetLongPressBtnPressTime(string name, float time) => SetLongPressBtnPressTime(GetHash(name), time);

    /// <summary>Calls back with the point of the screen.</summary>
    public void BindImgDrag(int name, LuaFunction? onBegin, LuaFunction? onDrag, LuaFunction? onEnd) =>
        ListenToDrags(Need<Empty4Raycast>(eUIWidgetName.empty_, name).Owner, onBegin, onDrag, onEnd);

    public void BindImgDrag(string name, LuaFunction? onBegin, LuaFunction? onDrag, LuaFunction? onEnd) => BindImgDrag(TextHash.Of(name), onBegin, onDrag, onEnd);
    /// <summary>
    /// Needs no loaded widget, but the object must carry a RawImage: without one this throws before
    /// anything is bound.
    /// </summary>
    public void BindRawImgDrag(SceneObject go, LuaFunction? onBegin, LuaFunction? onDrag, LuaFunction? onEnd) => ListenToDrags(go.Get<RawImage>()!.Owner, onBegin, onDrag, onEnd);

    void ListenToDrags(SceneObject go, LuaFunction? onBegin, LuaFunction? onDrag, LuaFunction? onEnd)
    {
        var trigger = UtilGameObject.AddComponetIfNone<BrenkEventTrigger>(go);
        ListenToPlace(trigger.onDrag, onDrag);
        ListenToPlace(trigger.onDragEnd, onEnd);
        ListenToPlace(trigger.onDragBegin, onBegin);
    }

    /// <summary>
    /// A null function is logged and not kept for Dispose, but it doesn't throw here, so the other
    /// handlers of the same drag are still bound.
    /// </summary>
    void ListenToPlace(ButtonEx.EventDataEvent signal, LuaFunction? function)
    {
        AddFunction(function);
        // The script gets the position alone, not the event data.
        signal.Add(e => function.Tell(e.Position));
    }

    /// <summary>
    /// Throws when the hash is unknown, and also when the widget under it is no LongPressButton.
    /// </summary>
    LongPressButton GetHeldButton(int name) => Need<LongPressButton>(eUIWidgetName.btnLP_, name);
    LongPressButton GetHeldButton(string name) => GetHeldButton(TextHash.Of(name));
    BrenkEventTrigger GetHeldTrigger(string name) => GetTrigger(eUIWidgetName.btnLP_, TextHash.Of(name));
}
