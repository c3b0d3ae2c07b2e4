/*
 * Draws the aim of an elf's skill in the scene. InitBody looks up the three parts of the template
 * once. Each OnRefresh then moves area and arrow to the new data, and asks the attacking side's
 * elf whom the skill would meet at PosEnd.
 */
namespace Brenk;

public readonly record struct PVPSkillRangeData(int SkillID, Vector3 PosBegin, Vector3 PosEnd, float Range) : UIPoolableData;

/// <summary>An arrow to the place, the area there, and a mark below everybody in it.</summary>
public sealed class PVPSkillRangeCom : UIPoolableBase<PVPSkillRangeData>
{
    SceneObject mTsArea = null!, mTsArrow = null!, mTsBot = null!;

    protected override string MainAsset => "UIParts/PVP/PVPElfSkillRange.tmpl";
    protected override bool IsUI => false;

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Pandant, Owner).LocalPosition = Vector3.Zero;
        mTsArea = _goMain!.Find("rect_area")!;
        mTsArrow = _goMain.Find("rect_arrow")!;
        mTsBot = _goMain.Find("rect_bot")!;
    }

    protected override void OnRefresh()
    {
        // True for a target side of 0, and also when the skill has no config; only a nonzero side
        // counts as harm.
        var isSelf = ConfigMgr.GetSkillConfig().GetItem(Data.SkillID) is not { ElfSkillTargetSide: not 0 };
        SetPos();
        ShowSide(mTsArea, "rect_area", isSelf);
        ShowMarks(isSelf);
    }

    void SetPos()
    {
        var (begin, end) = (Data.PosBegin, Data.PosEnd);
        mTsArea.Position = end;
        mTsArea.LocalScale = new Vector3(Data.Range);
        mTsArrow.Position = begin;
        // Only the depth is stretched: from (0, 0, 0) to (3, 0, 4) it becomes 5.
        mTsArrow.LocalScale = new Vector3(1, 1, Vector3.Distance(begin, end));
        // Two equal points give no direction, so the arrow keeps its last rotation.
        if (begin != end)
            mTsArrow.Rotation = Angles.Look(end - begin);
    }

    void ShowMarks(bool isSelf)
    {
        var datas = PVPController.Instance.DatasInstance;
        var targets = datas.GetElf(eBattleSide.Attack)?.GetTargetsAt(Data.SkillID, Data.PosEnd, datas) ?? [];
        // Marks are cloned from the first child, which the template must therefore have, and are
        // kept for later: after five targets, two leave three marks switched off.
        while (mTsBot.Children.Count < targets.Count)
            UtilGameObject.Clone(mTsBot.Children[0], "child", mTsBot);
        for (var i = 0; i < mTsBot.Children.Count; i++)
        {
            var mark = mTsBot.Children[i];
            mark.Active = i < targets.Count;
            if (!mark.Active || datas.Get(targets[i]) is not { } target)
                continue;

            mark.Position = target.BaseData.Position;
            ShowSide(mark, "rect", isSelf);
        }
    }

    // Help is green, harm is gold.
    static void ShowSide(SceneObject holder, string name, bool isSelf)
    {
        holder.Find(name + "_self")?.Active = isSelf;
        holder.Find(name + "_enemy")?.Active = !isSelf;
    }
}
