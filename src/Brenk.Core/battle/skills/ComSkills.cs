/*
 * Keeps a unit's skills in one list per trigger type, and beside them the items that spread casts
 * by chance. Subclasses build a skill from its id in CreateSkillById, and AddSkill files it. An
 * item exists only after AddProbalilityItem; from then on AddCastCountByProbalility and SetCasted
 * move its round along, and IsVaildProbalility asks whether its turn has come.
 */
namespace Brenk;

/// <summary>The skills of a unit, in lists by what sets them off.</summary>
public abstract class ComSkills<T> : ICom where T : SkillBase
{
    readonly Dictionary<int, ProbabilityItem> mProbabilityItem = [];

    public OrderedDictionary<eSkillTriggerType, List<T>> AllSkills { get; } = [];

    /// <summary>The skill that is being cast, or was last.</summary>
    public T? SkillCurrent { get; set; }

    public virtual T AddSkill(eSkillTriggerType type, T skill)
    {
        if (!AllSkills.TryGetValue(type, out var list))
            AllSkills[type] = list = [];
        list.Add(skill);
        // IsNormalSkill and IsProbabilitySkill read this, so it has to match the list that the
        // skill stands in.
        skill.SkillTriggerType = type;
        return skill;
    }

    /// <summary>
    /// An id that gives no skill adds nothing and returns null.
    /// </summary>
    public T? AddSkill(eSkillTriggerType type, int configSkillId, float rangeRate) =>
        CreateSkillById(configSkillId, rangeRate) is { } skill ? AddSkill(type, skill) : null;

    public abstract T? CreateSkillById(int configId, float rangeRate);

    public List<T>? GetSkills(eSkillTriggerType type) => AllSkills.GetValueOrDefault(type);
    /// <summary>
    /// Removing a skill can leave an empty list under its type, so finding the key is not enough.
    /// </summary>
    public T? GetFirstSkill(eSkillTriggerType type) => GetSkills(type) is { Count: > 0 } list ? list[0] : null;
    public bool IsHasSkillByTriggerType(eSkillTriggerType type) => GetSkills(type) is { Count: > 0 };

    /// <summary>
    /// If several skills share an id, the first one met wins, in the order in which their types
    /// were added.
    /// </summary>
    public T? GetSkillById(int configId)
    {
        foreach (var list in AllSkills.Values)
        {
            foreach (var skill in list)
            {
                if (skill.SkillConfigId == configId)
                    return skill;
            }
        }

        return null;
    }

    public void ClearSkill(T skill)
    {
        foreach (var list in AllSkills.Values)
        {
            if (list.Remove(skill))
                return;
        }
    }

    public void ClearSkill(eSkillTriggerType type) => AllSkills.Remove(type);

    public void AddProbalilityItem(T skill) => mProbabilityItem[skill.SkillConfigId] = new ProbabilityItem(skill);

    /// <summary>The owner has cast once more, which brings all these skills nearer to their turn.</summary>
    public void AddCastCountByProbalility()
    {
        foreach (var item in mProbabilityItem.Values)
            item.AddCastCount();
    }

    public bool IsVaildProbalility(int configSkillid)
    {
        // A skill without an item is not held back here; one with an item waits for its drawn
        // turn.
        var isValid = !mProbabilityItem.TryGetValue(configSkillid, out var item) || item.IsCanCast();
        UtilBattle.Debug($"IsVaildProbalility configSkillid {configSkillid} {isValid}");
        return isValid;
    }

    public void SetCasted(int configSkillId) => mProbabilityItem.GetValueOrDefault(configSkillId)?.SetCasted();

    public void ResetAllProbalilitySkill()
    {
        // Each item drops its count and draws its turn anew from the skill's present chance.
        foreach (var item in mProbabilityItem.Values)
            item.CaleCastRound();
    }

    protected override void OnDispose()
    {
        AllSkills.Clear();
        mProbabilityItem.Clear();
        SkillCurrent = null;
    }
}
