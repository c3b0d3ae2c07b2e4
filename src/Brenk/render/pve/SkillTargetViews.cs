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

    /// <summary>Others are to be marked. What the trick has brought stays lit.</summary>
    public static void ClearActiveSkillTarget(this AttributePlayer owner) => owner.GetActiveSkillTargets().RemoveAll(static view =>
    {
        if (view.IsAlive() && view is EntityEffect)
            return false;

        Restore(view);
        return true;
    });

    /// <summary>The darkness ends: each goes back to where it is drawn otherwise.</summary>
    public static void RestoreSkillTargetLayer(this AttributePlayer owner)
    {
        owner.GetActiveSkillTargets().ForEach(Restore);
        owner.GetActiveSkillTargets().Clear();
    }

    static void Restore(EntityBattle view)
    {
        if (!view.IsAlive())
            return;

        view.RestoreLayer();
        view.OnActiveSkillDeSelectMe();
    }
}
