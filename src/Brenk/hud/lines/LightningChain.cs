using System.Runtime.InteropServices;

namespace Brenk;

public readonly record struct LightningChainData(EntityRef<AttributeBounceBullet> Owner) : UIPoolableData;

/// <summary>Lightning along those whom a jumping bullet has hit last.</summary>
public sealed class LightningChain : UIPoolableUpdateBase<LightningChainData>
{
    const int MAX_LINK = 3;
    const float SecondsAfterEnd = 0.5f;

    readonly List<LineRenderer> mLines = [];
    readonly List<Vector3> mPoints = [];

    protected override string MainAsset => "Battle/Pendant/LightningChain.tmpl";
    protected override bool IsUI => false;

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Effect, Owner).LocalPosition = Vector3.Zero;
        _goMain!.GetAllInChildren(inactive: true, mLines);
    }

    protected override void Reset() => mLines.ForEach(line => line.Count = 0);
    protected override void OnRefresh() { }

    protected override void OnUpdateFrame()
    {
        // Without its bullet it stays as it is until it fades.
        FindPoints();
        foreach (var line in mLines)
            line.SetPoints(CollectionsMarshal.AsSpan(mPoints));
    }

    void FindPoints()
    {
        if (Data.Owner.Value is not { } bullet)
            return;

        mPoints.Clear();
        for (var i = bullet.AttackedEntities.Count - 1; i >= 0 && mPoints.Count < MAX_LINK; i--)
        {
            if (BattleProxy.Instance.Datas.GetEntity(bullet.AttackedEntities[i]) is { IsFinishRender: true } hit)
                mPoints.Add(hit.GetPoint(eHangingPoint.Hit));
        }

        if (mPoints.Count is > 0 and < MAX_LINK && bullet.Source is AttributeEntity { IsFinishRender: true } source)
            mPoints.Add(source.GetPoint(eHangingPoint.Shot));
    }

    /// <summary>The bullet is about to go, its lightning still fades. It may not even be loaded yet.</summary>
    public void DelayDispose()
    {
        FindPoints();
        DisposeIn(SecondsAfterEnd);
    }

    public override void Remove()
    {
        base.Remove();
        mPoints.Clear();
    }
}
