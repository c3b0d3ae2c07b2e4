using System.Globalization;

namespace Brenk;

// What scripts hear from widgets. Who binds twice hears it twice.
public sealed partial class ComViewLoader
{
    const int ClosingSound = 657, ChoosingSound = 612;

    public void BindBtn(int name, LuaFunction? function) => BindClick(Need<ButtonEx>(eUIWidgetName.btn_, name), function);
    public void BindBtn(string name, LuaFunction? function) => BindBtn(TextHash.Of(name), function);

    /// <summary>Clicks count only while the player may do something, and not twice at once.</summary>
    public void BindClick(ButtonEx button, LuaFunction? function)
    {
        AddFunction(function, button.Name);
        button.AddListener(() => Click(button, function));
    }

    static void Click(ButtonEx button, LuaFunction? function)
    {
        try
        {
            var sprite = ImageOf(button)?.Sprite.OrNull()?.Name;
            if (UtilClick.IsVaildTouch())
            {
                UtilClick.Accept();
                function?.Call(button);
                PlaySound(button, sprite);
            }

            if (sprite != null)
                AudioMgr.Instance.PlayBySpriteName(sprite);
        }
        catch (Exception e)
        {
            Util.ReportError(e);
        }
    }

    static void PlaySound(ButtonEx button, string? sprite)
    {
        var sound = button.Name == "btn_close" ? ClosingSound
            : sprite != null ? ConfigMgr.GetButtonAudioConfig().GetAudio(sprite)
            : 0;
        if (sound > 0)
            AudioMgr.Instance.PlayAudio(sound);
    }

    /// <summary>Calls back with the link's text.</summary>
    public void BindRichTextHRefClick(int name, LuaFunction? function) => Listen(GetInlineText(name).onLinkClick, function);
    public void BindRichTextHRefClick(string name, LuaFunction? function) => BindRichTextHRefClick(TextHash.Of(name), function);

    public void BindSld(string name, LuaFunction? function) => Listen(GetSlider(TextHash.Of(name)).Changed, function);
    public void BindDropdown(string name, LuaFunction? function) => Listen(GetDropdown(TextHash.Of(name)).Changed, function);
    public void BindTog(string name, LuaFunction? function) => Listen(Need<Toggle>(eUIWidgetName.tog_, TextHash.Of(name)).Changed, function);

    void Listen(Signal signal, LuaFunction? function)
    {
        AddFunction(function);
        signal.Add(() => function.Tell());
    }

    void Listen<T>(Signal<T> signal, LuaFunction? function)
    {
        AddFunction(function);
        signal.Add(value => function.Tell(value));
    }

    /// <summary>Calls back with the new state, the toggle and its index in the group.</summary>
    public void BindToggleGroup(string name, LuaFunction? function)
    {
        AddFunction(function);
        var toggles = GetToggles(TextHash.Of(name));
        for (var i = 0; i < toggles.Length; i++)
            Listen(toggles[i], i, function);
    }

    /// <summary>The same in place of all who listened before. It also makes the children a group.</summary>
    public void BindToggleGroupAndRemove(string name, LuaFunction? function)
    {
        // Scripts hand the same function over in a new handle each time.
        var known = mListAllFunc.Find(one => one.Equals(function));
        if (known == null && function != null)
            mListAllFunc.Add(known = function);

        var group = Need<ToggleGroup>(eUIWidgetName.tog_group_, TextHash.Of(name));
        var toggles = GetToggles(TextHash.Of(name));
        for (var i = 0; i < toggles.Length; i++)
        {
            toggles[i].Changed.Clear();
            toggles[i].Group = group;
            toggles[i].Owner.Get<UIToggleCheck>()?.BindEvent();
            Listen(toggles[i], i, known);
        }
    }

    static void Listen(Toggle toggle, int index, LuaFunction? function)
    {
        toggle.Changed.Add(isOn => function.Tell(isOn, toggle, index));
        EventTriggerListener.Get(toggle.Owner).onClick = PlayChoice;
    }

    static void PlayChoice(SceneObject toggle) => AudioMgr.Instance.PlayAudio(ChoosingSound);

    /// <summary>Whoever listens is told, also when the toggle is in that state already.</summary>
    public void SetToggleWithGroupIndex(int name, bool isOn, int index)
    {
        var toggle = GetToggles(name)[index];
        if (toggle.IsOn == isOn)
            toggle.Changed.Raise(isOn);
        else
            toggle.IsOn = isOn;
    }

    Toggle[] GetToggles(int name) =>
    [
        .. Need<ToggleGroup>(eUIWidgetName.tog_group_, name).Owner.Children
            .Select(child => child.Get<Toggle>() ?? throw new InvalidOperationException($"{child.FullPath} is no toggle.")),
    ];

    /// <summary>The first function hears of every change, the second of the end. Emoji never get into the field.</summary>
    public void BindInp(string name, LuaFunction? onChange, LuaFunction? onEnd)
    {
        if (onChange != null)
        {
            AddFunction(onChange);
            var input = GetInput(TextHash.Of(name));
            input.Changed.Add(text =>
            {
                // What is written back is announced as well.
                var plain = WithoutSymbols(text);
                if (plain == text)
                    onChange.Tell(text);
                else
                    input.Text = plain;
            });
        }

        if (onEnd != null)
            Listen(GetInput(TextHash.Of(name)).Ended, onEnd);
    }

    static string WithoutSymbols(string text) => string.Concat(text.Where(c =>
        char.GetUnicodeCategory(c) is not (UnicodeCategory.Surrogate or UnicodeCategory.OtherSymbol or UnicodeCategory.OtherNotAssigned)));
}
