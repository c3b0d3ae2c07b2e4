namespace Brenk;

/// <summary>An effect by its row, and where it plays.</summary>
public readonly record struct FloatEffectData(int ID, Vector3 Pos) : UIPoolableData;

/// <summary>Plays an effect once, above the darkness.</summary>
public sealed class FloatEffect : UIPoolableBase<FloatEffectData>
{
    protected override string MainAsset => UtilBattle.GetEffectPath(Data.ID);
    protected override bool IsUI => false;

    protected override void InitBody() => SceneRoot.Instance.AddTo(RootTag.Effect, Owner);

    protected override void OnRefresh()
    {
        Owner.Position = Data.Pos;
        Owner.SetLayers(ConstLayer.FxLayer);
        ClearTimer();
        AddTime(UtilBattle.GetEffectTime(ConfigMgr.GetEffectConfig().GetItem(Data.ID)?.res ?? 0), _ =>
        {
            Owner.SetLayers(ConstLayer.Default);
            Dispose();
        });
    }
}
