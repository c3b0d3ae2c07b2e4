using System.Globalization;

namespace Brenk;

// Texts.
public sealed partial class ComViewLoader
{
    const float SecondsToGrow = 0.1f;

    public void SetTxt(int name, string text)
    {
        var label = GetText(name);
        TweenUtil.StopCount(label);
        ViewTool.SetText(label, text);
    }

    public void SetTxt(int name, int number) => SetTxt(name, number.ToString(CultureInfo.InvariantCulture));
    public string GetTxt(int name) => GetText(name).Text;
    public float GetTextPreferredHeight(int name) => GetText(name).PreferredHeight;

    /// <summary>Lets it flash green and grow to a size, then shrink back.</summary>
    public void SetTxtAnim(int name, string text, int fontSize) => TweenUtil.TweenTextFont(GetText(name), text, fontSize, SecondsToGrow);

    /// <summary>Counts up a time in minutes and seconds.</summary>
    public void SetTxtTimeAnim(int name, int start, int end, float duration) => TweenUtil.TweenTimeValue(GetText(name), start, end, duration);

    /// <summary>Counts from the number that it shows.</summary>
    public void SetTxtNumberAnim(int name, int end, float duration) => TweenUtil.TweenValue(GetText(name), end, duration);

    /// <summary>The format's {0} is the number.</summary>
    public Tween SetTxtNumberAnimWithFmt(int name, int start, int end, string format, float duration) =>
        TweenUtil.TweenValueWithFormat(GetText(name), start, end, format, duration);

    public void SetInlineTxt(int name, string text) => ViewTool.SetInlineText(GetInlineText(name), text);
    public float GetInlineTextPreferredWidth(int name) => GetInlineText(name).Preferred(0);
    public float GetInlineTextPreferredHeight(int name) => GetInlineText(name).Preferred(1);
    public void SetInlineTextAutoAdaptive(int name, bool isAuto) => GetInlineText(name).isAutoAdaptiveWidthHeight = isAuto;
    public void SetInlineCharOffX(int name, float offset) => GetInlineText(name).offCharX = offset;
    public void SetInlineTextOutline(int name, bool hasOutline) => GetInlineText(name).isNeedOutLine = hasOutline;

    /// <summary>0 breaks lines, 1 lets them run on.</summary>
    public void SetInlineTextHorizontalOverflow(int name, int overflow) => GetInlineText(name).horizontalOverflow = overflow;

    /// <summary>Lets it turn gray with what is around it.</summary>
    public void AddGrayText(int name) => ViewTool.AddGrayText(GetComp(eUIWidgetName.txt_, name));

    public void InlineTxtUpdateLines(int name) => GetInlineText(name).UpdateLines();

    Label GetText(int name) => Need<Label>(eUIWidgetName.txt_, name);
    InlineText GetInlineText(int name) => Need<InlineText>(eUIWidgetName.txt_, name);
}
