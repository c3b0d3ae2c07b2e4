/*
 * Stretches a buff's line between the hit points of its owner and its source, anew in each frame.
 * It disposes itself once either of them is dead or gone, so whoever keeps a reference must check
 * that Data still names his buff, as BuffLines does.
 */
namespace Brenk;

public readonly record struct BuffRenderLineData(BuffDrawLine Buff, EntityRef<AttributeBase> From, EntityRef<AttributeBase> To, int EffectID) : UIPoolableData;

/// <summary>Joins the owner of a buff with whom he has it from.</summary>
public sealed class BuffRenderLine : UIPoolableUpdateBase<BuffRenderLineData>
{
    readonly List<LineRenderer> mLines = [];

    protected override string MainAsset => UtilBattle.GetBattleEffectPath($"{Data.EffectID}");
    protected override bool IsUI => false;

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Pandant, Owner).LocalPosition = Vector3.Zero;
        Owner.GetAllInChildren(inactive: true, mLines);
    }

    // It still lies where the last one was.
    protected override void Reset() => mLines.ForEach(line => line.Count = 0);
    /// <summary>
    /// Nothing to do: Reset has emptied the lines, and the next update sets their points.
    /// </summary>
    protected override void OnRefresh() { }

    protected override void OnUpdateFrame()
    {
        if (Data.From.Value is not { IsDead: false } owner || Data.To.Value is not { IsDead: false } source)
        {
            Dispose();
            return;
        }

        var (from, to) = (owner.HitPoint, source.HitPoint);
        foreach (var line in mLines)
            line.SetPoints([from, to]);
    }
}
