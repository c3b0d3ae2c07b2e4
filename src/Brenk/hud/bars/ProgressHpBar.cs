/*
 * Draws health or damage in units of 10,000, with the slider showing the fraction of the current
 * unit. UpdateBars sets the speed, and OnFrame moves mShown towards its target and redraws.
 * SpecialHpBar counts CurBlood down, while EndLessHpBar adds up the amounts from AddHpEvent, which
 * it hears while enabled. The shared ShowColour picks the sprites, and each Remove resets the
 * progress for the next owner.
 */
namespace Brenk;

/// <summary>A bar that counts in large units. Each has a colour, and the colours come again and again.</summary>
public abstract class ProgressHpBar : HpBars
{
    protected const float HP_UNIT = 10_000;
    const int HPLoopCount = 4;

    // From the last unit to the first.
    static readonly string[] Colours = ["zd_hp_3_up_5", "zd_hp_3_up_4", "zd_hp_3_up_3", "zd_hp_3_up_2", "zd_hp_3_up_1"];

    (int Colour, bool IsLastUnit) mPainted = (-1, false);

    protected override string GetHpPath() => "Battle/UI/SpecialHp.tmpl";

    protected void ShowColour(long amount, bool isLastUnit)
    {
        // Runs from 1 to 4, so both indexes stay within the five names: 25,000 gives 3, with
        // Colours[3] on top of Colours[2]; 45,000 gives 1 again.
        var colour = (int)(amount / (long)HP_UNIT % HPLoopCount) + 1;
        if (mPainted == (colour, isLastUnit))
            return;

        mPainted = (colour, isLastUnit);
        SetHpSprite(isLastUnit ? "" : Colours[colour - 1], isLastUnit ? Colours[1] : Colours[colour]);
    }

    public override void Remove()
    {
        // No colour is -1, so the next owner's first draw sets its sprites.
        mPainted = (-1, false);
        base.Remove();
    }
}

/// <summary>Runs out smoothly, one unit after the other.</summary>
public sealed class SpecialHpBar : ProgressHpBar
{
    float mShown = -1;
    float mSpeed;

    float Target => CurBlood / HP_UNIT;

    protected override void UpdateBars()
    {
        if (Slider == null)
            return;

        // What is gained is there at once.
        if (mShown < 0 || Target > mShown)
            mShown = Target;
        // The whole gap per second: from 5 units down to 3, the speed is 2 and the slide takes one
        // second.
        mSpeed = mShown - Target;
        if (LayerCount != null)
            LayerCount.Text = $"x{MathF.Ceiling(Target)}";
        Draw();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Slider == null || mShown <= Target)
            return;

        mShown = MathF.Max(Target, mShown - Clock.Delta * mSpeed);
        Draw();
    }

    void Draw()
    {
        ShowColour(CurBlood, mShown < 1);
        Slider!.Value = mShown - MathF.Floor(mShown);
    }

    public override void Remove()
    {
        // Below zero means nothing shown yet, so the next owner's bar starts at its own health
        // instead of sliding there.
        mShown = -1;
        base.Remove();
    }
}

/// <summary>For a target without end: shows what it has taken. Where there are two, both show what both have taken.</summary>
public sealed class EndLessHpBar : ProgressHpBar
{
    long mDamage;
    float mShown;
    float mSpeed;

    protected override void OnEnable()
    {
        base.OnEnable();
        Facade.CtrlChannel.AddListener<int>(ConstCtrl.AddHpEvent, OnAddHp);
    }

    protected override void OnDisable()
    {
        Facade.CtrlChannel.RemoveListener<int>(ConstCtrl.AddHpEvent, OnAddHp);
        base.OnDisable();
    }

    void OnAddHp(int key, int addHp)
    {
        // The key isn't checked, so endless bars that listen at the same time add the same
        // amounts.
        if (addHp <= 0)
            return;

        mDamage += addHp;
        UpdateBars();
    }

    protected override void UpdateBars()
    {
        if (Slider == null)
            return;

        mSpeed = mDamage / HP_UNIT - mShown;
        if (LayerCount != null)
            LayerCount.Text = "";
        if (Infinite != null)
            Infinite.Active = true;
        Draw();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var target = mDamage / HP_UNIT;
        if (Slider == null || mShown >= target)
            return;

        mShown = MathF.Min(target, mShown + Clock.Delta * mSpeed);
        Draw();
    }

    void Draw()
    {
        ShowColour(mDamage, false);
        // Empties as damage grows: 2.3 units shown leave the slider at 0.7, and each full unit
        // starts it at 1 again.
        Slider!.Value = 1 - (mShown - MathF.Floor(mShown));
    }

    public override void Remove()
    {
        (mDamage, mShown, mSpeed) = (0, 0, 0);
        base.Remove();
    }
}
