namespace Brenk;

// A clear area behind a view that takes all touches around it.
public sealed partial class ComViewLoader
{
    const float Beyond = 1000;

    SceneObject? _bg;
    LuaFunction? _luaFuncBg;

    public void AddBg()
    {
        if (_bg != null)
            return;

        _bg = new SceneObject("__bg", _owner) { SiblingIndex = 0 };
        _bg.Add(new UIRect { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, OffsetMin = new Vector2(-Beyond), OffsetMax = new Vector2(Beyond) });
        _bg.Add<Empty4Raycast>();
    }

    public void SetBgActive(bool active) => _bg?.Active = active;

    /// <summary>In front of the view, or behind it again.</summary>
    public void SetBgToTop(bool isTop) => _bg?.SiblingIndex = isTop ? int.MaxValue : 0;

    /// <summary>What a tap beside the view does. Every tap counts.</summary>
    public void SetBgCallback(LuaFunction? function)
    {
        if (_bg == null)
        {
            function?.Dispose();
            return;
        }

        if (_bg.Get<ButtonEx>() == null)
            _bg.Add<ButtonEx>().AddListener(() => _luaFuncBg.Tell());
        _luaFuncBg?.Dispose();
        _luaFuncBg = function;
    }
}
