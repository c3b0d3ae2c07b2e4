/*
 * Loads a pendant, hangs it at the general's bottom point and lights the one child that fits his
 * health. The load may end after the first frames, so both its callback and InitView call Hang,
 * and OnFrame waits until the pendant is there.
 */
namespace Brenk;

/// <summary>Some generals get stronger the weaker they are. It shows in four levels.</summary>
public sealed class AngerPendant : RenderComp
{
    readonly PVPEntityRole mGeneral;
    readonly RenderCompBattlePoint mPoints;
    SceneObject? mPendant;
    /// <summary>
    /// Matches no level, so the first pass sets the children even at level 0.
    /// </summary>
    int mLevel = -1;
    bool mIsGone;

    public AngerPendant(PVPEntityRole general, RenderCompBattlePoint points)
    {
        (mGeneral, mPoints) = (general, points);
        ModelPoolMgr.Instance.LoadWithInitPos(ConstString.AngerPrefab, general.BaseData.Position, ResourceRefType.Effect, (pendant, _) =>
        {
            mPendant = pendant;
            Hang();
            OnFrame();
        }, () => !mIsGone);
    }

    /// <summary>0 while he is well, or dead.</summary>
    int Level => mGeneral.IsDead ? 0 : mGeneral.GetHpRatio() switch
    {
        > 0.8f => 0,
        >= 0.6f => 1,
        >= 0.4f => 2,
        >= 0.2f => 3,
        _ => 4,
    };

    public override void InitView(SceneObject model) => Hang();

    void Hang()
    {
        if (!mPendant.IsAlive() || mPoints.Bottom is not { } bottom)
            return;

        mPendant.SetParent(bottom, keepWorld: false);
        mPendant.LocalPosition = Vector3.Zero;
        Light(mPendant);
    }

    public override void SetLit(bool isLit)
    {
        base.SetLit(isLit);
        Light(mPendant);
    }

    public override void OnFrame()
    {
        var level = Level;
        // The level is not remembered while the pendant is missing, or it would never be shown
        // later.
        if (!mPendant.IsAlive() || level == mLevel)
            return;

        mLevel = level;
        // At half health the level is 2 and only child 1 is active; level 0 turns all off.
        for (var i = 0; i < mPendant.Children.Count; i++)
            mPendant.Children[i].Active = i + 1 == level;
    }

    public override void Clear()
    {
        // Set for a load still under way, whose condition reads it.
        mIsGone = true;
        if (mPendant.IsAlive())
            ModelPoolMgr.Instance.UnLoad(mPendant);
        mPendant = null;
    }
}
