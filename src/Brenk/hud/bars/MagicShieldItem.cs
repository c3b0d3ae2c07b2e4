/*
 * Draws a shield as pieces on a turning ring around its owner. OnRefresh turns the shield value
 * into a number of pieces, measured against the highest value seen, and Place spreads them evenly;
 * when the number falls, Break plays on one that has gone. OnUpdateFrame moves the ring with the
 * owner and hides it when the owner is dead or unseen. Dispose delays the return to the pool for
 * the last break, and Remove resets the counts for the next owner.
 */
namespace Brenk;

/// <summary>Whose shield it is.</summary>
public readonly record struct MagicShieldData(EntityRef<AttributeBase> Owner) : UIPoolableData;

/// <summary>Up to three pieces of shield that circle a unit. A piece that is used up breaks.</summary>
public class MagicShieldItem : UIPoolableUpdateBase<MagicShieldData>
{
    const int TOTAL_COUNT = 3;
    const float Radius = 2;
    const float SecondsToBreak = 0.8f;
    const float DegreesPerSecond = 240;

    readonly List<(SceneObject Whole, SceneObject Broken)> mPieces = [];
    SceneObject? mRing;
    int mMaxCount;
    int mLastCount;

    protected override string MainAsset => UtilBattle.GetBattleEffectPath("941101");
    protected override bool IsUI => false;

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Pandant, Owner);
        mRing = _goMain!.Find("dun");
        // One whole and one broken child form the pattern that Place clones for further pieces.
        if (mRing is { Children.Count: >= 2 } ring)
            mPieces.Add((ring.Children[0], ring.Children[1]));
    }

    protected override void OnRefresh()
    {
        if (mRing == null || Data.Owner.Value is not { IsDeleteFun: false } owner)
            return;

        var shield = (int)owner.GetBuffValue(eAttribute.MagicShield);
        mMaxCount = Math.Max(mMaxCount, shield);
        // Adding a third rounds up by thirds: at a highest value of 900, 800 gives 3 pieces, 500
        // gives 2 and 200 gives 1.
        var count = mMaxCount == 0 ? 0 : Math.Min(TOTAL_COUNT, (int)(((float)shield / mMaxCount + 0.33333334f) * TOTAL_COUNT));
        if (count == mLastCount)
            return;

        Place(count);
        // From 3 to 2, index 2 is the piece that has gone; Place left its broken half where it
        // stood.
        if (count < mLastCount && count < mPieces.Count)
            Break(mPieces[count].Broken);
        mLastCount = count;
    }

    void Place(int count)
    {
        while (mPieces.Count > 0 && mPieces.Count < count)
            mPieces.Add((mPieces[0].Whole.Clone(mRing), mPieces[0].Broken.Clone(mRing)));

        for (var i = 0; i < mPieces.Count; i++)
        {
            var (whole, broken) = mPieces[i];
            whole.Active = i < count;
            var degrees = 360f / Math.Max(1, count) * i;
            if (i >= count)
                continue;

            whole.LocalPosition = broken.LocalPosition = Vec.TurnY(new Vector3(0, 0, Radius), degrees);
            whole.LocalEuler = broken.LocalEuler = new Vector3(0, degrees, 0);
        }
    }

    static void Break(SceneObject broken)
    {
        // Off and on again, so the break plays anew.
        broken.Active = false;
        broken.Active = true;
    }

    protected override void OnUpdateFrame()
    {
        var owner = Data.Owner.Value;
        _goMain!.Active = owner is { IsDead: false } && Stage.Current.IsSeen(owner);
        if (!_goMain.Active)
            return;

        _goMain.Position = owner!.HitPoint;
        // 240 degrees a second makes a full turn in 1.5 seconds.
        if (mRing != null)
            mRing.LocalEuler = new Vector3(0, (Clock.Game * DegreesPerSecond) % 360, 0);
    }

    /// <summary>The last piece breaks, then it goes.</summary>
    public override void Dispose()
    {
        // The end of the battle was faster.
        if (IsGivenBack)
            return;

        if (mPieces.Count > 0)
        {
            mPieces[0].Whole.Active = false;
            Break(mPieces[0].Broken);
        }

        // The item outlives this call by 0.8 seconds, so that the break can be seen.
        AddTime(SecondsToBreak, _ => base.Dispose());
    }

    public override void Remove()
    {
        (mMaxCount, mLastCount) = (0, 0);
        mPieces.ForEach(piece => piece.Broken.Active = false);
        base.Remove();
    }
}

/// <summary>The same around the end of a lane, where each hit that it takes is a guest.</summary>
public sealed class MagicShieldItemEndPoint : MagicShieldItem
{
    protected override string MainAsset => UtilBattle.GetBattleEffectPath("810002");
}
