/*
 * Gathers the paths of what skills show, effects and bullets, in one shared list that scripts fill
 * skill by skill and then read by count and index. A skill's render config goes before its table
 * row. Repeated paths stay in the list, so a new collection begins with clearing it.
 */
namespace Brenk;

// What the skills of a battle show, so that scripts can load it before the battle begins.
public static partial class UtilLua
{
    /// <summary>Paths, in the order in which they were found.</summary>
    public static List<string>? SkillResList { get; set; }

    public static void ClearSkillResList() => SkillResList?.Clear();
    public static int GetSkillResCount() => SkillResList?.Count ?? 0;

    /// <summary>Counts from 0.</summary>
    public static string GetSkillRes(int index) =>
        SkillResList is { } list && index >= 0 && index < list.Count ? list[index] : throw new ArgumentOutOfRangeException(nameof(index));

    public static void AddSkillResList(int skillId)
    {
        SkillResList ??= [];
        if (UtilBattle.GetPVE_SkillRenderConfig(skillId) is { } look)
        {
            foreach (var effect in look.FxList.Concat(look.MainBullet.ExplodeFxList))
                Add(effect.Res, UtilBattle.GetEffectPathByResId);
            Add(look.MainBullet.Res, UtilBattle.GetBulletPathByResId);
            return;
        }

        var row = ConfigMgr.GetSkillConfig().GetItem(skillId) ?? throw new ArgumentException($"There is no skill {skillId}.");
        foreach (var effect in row.effect ?? [])
            Add(effect, UtilBattle.GetEffectPathByResId);
        // A bullet id without a row gives 0, which Add passes over, while a skill without a row
        // throws.
        if (row.buttleId != 0)
            Add(ConfigMgr.GetBulletConfig().GetItem(row.buttleId)?.res ?? 0, UtilBattle.GetBulletPathByResId);
    }

    /// <summary>
    /// Needs SkillResList to exist, so AddSkillResList creates it first. 0 and NoPicture add no
    /// path.
    /// </summary>
    static void Add(int res, Func<int, string> toPath)
    {
        if (res is not (0 or BulletRenderConfig.NoPicture))
            SkillResList!.Add(toPath(res));
    }
}
