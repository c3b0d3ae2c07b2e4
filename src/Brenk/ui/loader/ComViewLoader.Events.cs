namespace Brenk;

// What scripts hear from widgets.
public sealed partial class ComViewLoader
{
    public void BindBtn(int name, LuaFunction? function) => BindClick(GetWidget<ButtonEx>(eUIWidgetName.btn_, name), function);
    public void BindBtn(string name, LuaFunction? function) => BindBtn(TextHash.Of(name), function);

    public void BindClick(ButtonEx? button, LuaFunction? function) => throw new NotImplementedException();
}
