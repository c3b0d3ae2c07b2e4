using System.Runtime.CompilerServices;

namespace Brenk;

/// <summary>Whom a trick of a tower singles out while all others are dark.</summary>
public static class SkillTargetViews
{
    static readonly ConditionalWeakTable<AttributePlayer, List<EntityBattle>> Targets = [];

    public static void AddActiveSkillTargets(this AttributePlayer owner, EntityBattle view) => Targets.GetOrCreateValue(owner).Add(view);
    public static List<EntityBattle> GetActiveSkillTargets(this AttributePlayer owner) => Targets.GetOrCreateValue(owner);

    /// <summary>Each goes back to where it is drawn otherwise.</summary>
    public static void RestoreSkillTargetLayer(this AttributePlayer owner)
    {
        foreach (var view in owner.GetActiveSkillTargets())
        {
            if (!view.IsAlive())
                continue;

            view.RestoreLayer();
            view.OnActiveSkillDeSelectMe();
        }

        owner.GetActiveSkillTargets().Clear();
    }
}
