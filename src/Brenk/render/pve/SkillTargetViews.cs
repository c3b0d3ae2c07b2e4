using System.Runtime.CompilerServices;

namespace Brenk;

/// <summary>Whom a trick of a tower singles out while all others are dark.</summary>
public static class SkillTargetViews
{
    static readonly ConditionalWeakTable<AttributePlayer, List<EntityBattle>> Targets = [];

    public static void AddActiveSkillTargets(this AttributePlayer owner, EntityBattle view) => Targets.GetOrCreateValue(owner).Add(view);
    public static List<EntityBattle> GetActiveSkillTargets(this AttributePlayer owner) => Targets.GetOrCreateValue(owner);

    /// <summary>Singles somebody out, once and only if he can be hit.</summary>
    public static void AddMaskAttribute(this AttributePlayer owner, AttributeEntity target)
    {
        if (target.IsDeleteFun || target.IsCanNotAttacked || PveStage.Views.SafeGetEntityBy(target) is not { } view || owner.GetActiveSkillTargets().Contains(view))
            return;

        view.OnActiveSkillSelectMe();
        view.SetLayer(ConstLayer.FxLayer);
        owner.AddActiveSkillTargets(view);
    }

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
