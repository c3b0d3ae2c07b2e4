namespace Brenk;

// A clear area behind a view that takes all touches around it.
public sealed partial class ComViewLoader
{
    const float Beyond = 1000;

    SceneObject? mBg;
    LuaFunction? mLuaFuncBg;

    public void AddBg()
    {
        if (mBg != null)
            return;

        mBg = new SceneObject("__bg", mOwner) { SiblingIndex = 0 };
        mBg.Add(new UIRect { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, OffsetMin = new Vector2(-Beyond), OffsetMax = new Vector2(Beyond) });
        mBg.Add<Empty4Raycast>();
    }

    public void SetBgActive(bool active) => mBg?.Active = active;

    /// <summary>In front of the view, or behind it again.</summary>
    public void SetBgToTop(bool isTop) => mBg?.SiblingIndex = isTop ? int.MaxValue : 0;

    /// <summary>What a tap beside the view does. Every tap counts.</summary>
    public void SetBgCallback(LuaFunction? function)
    {
        if (mBg == null)
        {
            function?.Dispose();
            return;
        }

        if (mBg.Get<ButtonEx>() == null)
            mBg.Add<ButtonEx>().AddListener(() => mLuaFuncBg.Tell());
        mLuaFuncBg?.Dispose();
        mLuaFuncBg = function;
    }
}
