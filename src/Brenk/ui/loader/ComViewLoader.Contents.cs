/*
 * Sets and reads single values on a view's widgets for its script. Each method hands Need a widget
 * kind and a name's number, then touches one property of the component it gets; the overloads for
 * whole numbers turn them into text first.
 */
using System.Globalization;

namespace Brenk;

// Texts, pictures and values.
public sealed partial class ComViewLoader
{
    public void SetTxt(int name, string text) => Need<Label>(eUIWidgetName.txt_, name).Text = text;
    /// <summary>
    /// The invariant culture keeps the minus sign the same whatever the device's language, so -5
    /// gives "-5".
    /// </summary>
    public void SetTxt(int name, int number) => SetTxt(name, number.ToString(CultureInfo.InvariantCulture));
    public string GetTxt(int name) => Need<Label>(eUIWidgetName.txt_, name).Text;
    /// <summary>
    /// Shares the txt_ kind with SetTxt, but asks for an InlineText instead of a Label.
    /// </summary>
    public void SetInlineTxt(int name, string text) => Need<InlineText>(eUIWidgetName.txt_, name).text = text;

    public void SetImg(int name, string sprite) => BrenkExt.SetSprite(Need<Image>(eUIWidgetName.img_, name), sprite);
    /// <summary>
    /// The number's digits are the sprite's name: 120 asks for "120".
    /// </summary>
    public void SetImg(int name, int sprite) => SetImg(name, sprite.ToString(CultureInfo.InvariantCulture));
    public void SetImgFillAmount(int name, float amount) => Need<Image>(eUIWidgetName.img_, name).FillAmount = amount;

    public void SetSldValue(int name, float value) => Need<Slider>(eUIWidgetName.sld_, name).Value = value;
    public float GetSldValue(int name) => Need<Slider>(eUIWidgetName.sld_, name).Value;
    public void SetTogValue(int name, bool isOn) => Need<Toggle>(eUIWidgetName.tog_, name).IsOn = isOn;
    public bool GetTogValue(int name) => Need<Toggle>(eUIWidgetName.tog_, name).IsOn;
}
