/*
 * Reads and sets what sliders, dropdowns, toggles and input fields hold. Each call looks its
 * control up by hash through Need, under the one kind that belongs to that control, and works on
 * it directly; no value is stored here. The widgets must therefore be loaded first, and a wrong
 * hash throws instead of being passed over. Glides of a slider are handed to TweenUtil, and
 * setting a value at once has to end them first.
 */
namespace Brenk;

// Controls with a value. A change is announced like one that the player makes.
public sealed partial class ComViewLoader
{
    public Slider GetSlider(int name) => Need<Slider>(eUIWidgetName.sld_, name);

    public void SetSldValue(int name, float value)
    {
        var slider = GetSlider(name);
        // A glide that is still running would write over the new value at its next step, so it has
        // to stop before the value is set.
        TweenUtil.StopCount(slider);
        slider.Value = value;
    }

    public float GetSldValue(int name) => GetSlider(name).Value;
    public void SetSldMax(int name, float value) => GetSlider(name).Max = value;
    public float GetSldMax(int name) => GetSlider(name).Max;
    public void SetSldMin(int name, float value) => GetSlider(name).Min = value;
    public float GetSldMin(int name) => GetSlider(name).Min;
    public void SetSldIsWholeNumbers(int name, bool isWhole) => GetSlider(name).WholeNumbers = isWhole;
    public bool GetSldIsWholeNumbers(int name) => GetSlider(name).WholeNumbers;

    /// <summary>Glides to a value.</summary>
    public Sequence SetSldValueAnim(int name, float value, float duration) => TweenUtil.TweenSlider(GetSlider(name), value, duration);
    /// <summary>
    /// Drops the Sequence, so a caller who wants to follow or stop the glide needs SetSldValueAnim.
    /// </summary>
    public void SetSldAnim(int name, float value, float duration) => SetSldValueAnim(name, value, duration);
    public void SetSldAnim(string name, float value, float duration) => SetSldAnim(GetHash(name), value, duration);

    public int GetDropDownValue(int name) => GetDropdown(name).Index;
    public void SetDropDownValue(int name, int index) => GetDropdown(name).Index = index;
    public void AddDropDownValue(int name, string option) => GetDropdown(name).Options.Add(option);

    public void ClearDropDownValue(int name)
    {
        var list = GetDropdown(name);
        list.Options.Clear();
        list.Index = 0;         // the old choice must not come back with new options
    }

    public void SetTogValue(int name, bool isOn) => Need<Toggle>(eUIWidgetName.tog_, name).IsOn = isOn;
    public bool GetTogValue(int name) => Need<Toggle>(eUIWidgetName.tog_, name).IsOn;

    public string GetInputValue(int name) => GetInput(name).Text;
    public void SetInputValue(int name, string text) => GetInput(name).Text = text;
    /// <summary>
    /// The placeholder must exist and be a Label: any other type makes the cast throw.
    /// </summary>
    public void SetInputPlaceHolder(int name, string text) => ((Label)GetInput(name).Placeholder!).Text = text;
    public void SetInputCharacterLimit(int name, int limit) => GetInput(name).Limit = limit;

    /// <summary>Gives it the focus, whatever the flag says.</summary>
    public void SetInputFocus(int name, bool isFocus) => GetInput(name).Select();

    /// <summary>
    /// Throws for an unknown hash, so the dropdown methods above need no null check.
    /// </summary>
    Dropdown GetDropdown(int name) => Need<Dropdown>(eUIWidgetName.drop_, name);
    InputField GetInput(int name) => Need<InputField>(eUIWidgetName.inp_, name);
}
