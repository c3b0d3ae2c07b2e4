namespace Brenk;

// What scripts hear from widgets.
public sealed partial class ComViewLoader
{
    const int ClosingSound = 657;

    public void BindBtn(int name, LuaFunction? function) => BindClick(GetWidget<ButtonEx>(eUIWidgetName.btn_, name), function);
    public void BindBtn(string name, LuaFunction? function) => BindBtn(TextHash.Of(name), function);

    /// <summary>Clicks count only while the player may do something, and not twice at once.</summary>
    public void BindClick(ButtonEx? button, LuaFunction? function)
    {
        AddFunction(function, button?.Name ?? "");
        button?.AddListener(() => Click(button, function));
    }

    static void Click(ButtonEx button, LuaFunction? function)
    {
        try
        {
            var sprite = (button.TargetGraphic as Image)?.Sprite.OrNull()?.Name;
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
}
