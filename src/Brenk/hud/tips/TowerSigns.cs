namespace Brenk;

/// <summary>Whose sign it is.</summary>
public readonly record struct TowerSignData(AttributeTower Owner) : UIPoolableData;

/// <summary>A sign that lies at a tower.</summary>
public abstract class TowerSign : UIPoolableUpdateBase<TowerSignData>
{
    protected override void InitBody() => DamageTextMgr.Instance.TakeIn(Owner);

    protected override void OnRefresh() => _goMain!.Position = Data.Owner.PosCurrent;
}

/// <summary>Shows while taps can free a frozen tower.</summary>
public sealed class TowerFreezeTip : TowerSign
{
    protected override string MainAsset => "Battle/Role/TowerFrezeTip.tmpl";
    protected override void OnUpdateFrame() => _goMain!.Active = Data.Owner is { IsDeleteFun: false, FrozenClickCount: > 0, IsFrozenCanClick: true };
}

/// <summary>How far a tower has grown with its kills.</summary>
public sealed class BuffLevelInfoUI : TowerSign
{
    int mShown = -1;

    protected override string MainAsset => "Battle/Role/BuffLevelInfoUI.tmpl";
    protected override void Reset() => mShown = -1;

    protected override void OnUpdateFrame()
    {
        var level = Data.Owner.KillEnemyBuffLevel;
        if (level == mShown || UtilGameObject.FindChild<Label>(_goMain, "rect_Icon/rect_icon/txt_buffLevel") is not { } label)
            return;

        mShown = level;
        label.Text = $"{level}";
    }
}
