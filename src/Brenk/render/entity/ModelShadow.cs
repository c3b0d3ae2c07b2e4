namespace Brenk;

/// <summary>The shadow of a unit. It hangs on its own, so that it neither turns nor rises with the model.</summary>
public sealed class ModelShadow : RenderComp
{
    readonly AttributeBase mEntity;
    readonly SceneObject mNode;
    readonly RenderCompBattlePoint mPoints;
    readonly bool mIsOnGround;
    SceneObject? mShadow, mMark;
    bool mIsGone;

    /// <summary>On the ground it stays below somebody who flies; otherwise it keeps to the bottom of the model.</summary>
    public ModelShadow(AttributeBase entity, SceneObject node, RenderCompBattlePoint points, string path, float size, bool isOnGround)
    {
        (mEntity, mNode, mPoints, mIsOnGround) = (entity, node, points, isOnGround);
        ModelPoolMgr.Instance.LoadWithInitPos(path, node.Position, ResourceRefType.Effect, (shadow, _) =>
        {
            mShadow = SceneRoot.Instance.AddTo(RootTag.Shadow, shadow);
            shadow.LocalScale = new Vector3(size);
            if (entity is PVPEntity general)
                mMark = ShowSide(shadow, general.Side);
            Light(shadow);
            OnFrame();
        }, () => !mIsGone && !QualityMgr.Instance.IsNoShadowForEntity());
    }

    /// <summary>In the contest a mark tells whose he is, and whom he looks at.</summary>
    static SceneObject? ShowSide(SceneObject shadow, eBattleSide side)
    {
        shadow.Find("pivotAtk")?.Active = side == eBattleSide.Attack;
        shadow.Find("pivotDef")?.Active = side == eBattleSide.Defense;
        return shadow.Find(side == eBattleSide.Attack ? "pivotAtk/mark" : "pivotDef/mark");
    }

    public override void SetLit(bool isLit)
    {
        base.SetLit(isLit);
        Light(mShadow);
    }

    /// <summary>Nothing is left that could throw one.</summary>
    public bool IsHidden
    {
        get;
        set
        {
            field = value;
            OnFrame();
        }
    }

    public override void OnFrame()
    {
        if (!mShadow.IsAlive())
            return;

        var place = (mPoints.Bottom ?? mNode).Position;
        mShadow.Position = mIsOnGround ? place with { Y = 0 } : place;
        mMark?.LocalEuler = new Vector3(0, mNode.LocalEuler.Y, 0);
        var isShown = !IsHidden && mNode.Active && mEntity.GetComp<CommonComKnock>() is not { IsKnock: true };
        if (mShadow.Active != isShown)
            mShadow.Active = isShown;
    }

    public override void Clear()
    {
        mIsGone = true;
        if (mShadow.IsAlive())
            ModelPoolMgr.Instance.UnLoad(mShadow);
        mShadow = mMark = null;
    }
}
