/*
 * Handles the visible side of a battle: effects on request, the mark on a target, and clearing the
 * field. The mark lives in Datas as FocusID, which OnSetFire and ClearSetFire change and then
 * announce to the views. ClearBattleEffect pauses first and leaves the deleting to
 * ClearBattleEffectNoLogic one frame later.
 */
namespace Brenk;

// What is to be seen of it all.
public sealed partial class BattleController
{
    const float StartPointSeconds = 3;

    public void CreateEffectLua(int effectID, int delay) => RunFrame(delay, _ => UtilEffect.CreateEffectAtPos(effectID, default));

    public void ShowEffectAtStartPoint(string effctName)
    {
        // Drawn through Stage, not as entities in Datas.Effects, so ClearBattleEffectNoLogic does
        // not delete these.
        foreach (var point in Proxy.Map.GetStartPointListByOffSet(1))
            Stage.Current.Effect(UtilBattle.GetBattleEffectPath(effctName), point, StartPointSeconds);
    }

    public void AddAnimEffect(AttributeEntity attr, eAnimationState state, int effectId) => BattleModel.Instance.AddAnimEffect(attr, state, effectId);

    /// <summary>The player has marked somebody for his towers, or takes the mark away.</summary>
    public void OnSetFire(AttributeEntity target)
    {
        if (target.IsDead)
            return;

        if (Datas.FocusID == target.ID)
        {
            ClearSetFire();
            return;
        }

        // The fire id is set only when the proxy allows it, but the focus moves either way, so
        // marking the same target again still takes the mark away.
        if (Proxy.IsCanSetFire)
            Datas.SetFireId(target.ID);
        Datas.FocusID = target.ID;
        Facade.ViewChannel.AnnounceCSAndLua(ConstView.BattleSetFire, target.ID);
    }

    public void ClearSetFire()
    {
        Datas.ClearFireId();
        Datas.FocusID = -1;
        Facade.ViewChannel.AnnounceCSAndLua(ConstView.BattleClearSetFire);
    }

    /// <summary>Pauses, and takes away all that lies and flies about.</summary>
    public void ClearBattleEffect()
    {
        mNeedClearBattleEffect = true;
        Proxy.IsPause = true;
        RunRealFrame(1, _ => ClearBattleEffectNoLogic());
    }

    public void ClearBattleEffectNoLogic()
    {
        DeleteAll(Datas.Affects);
        DeleteAll(Datas.Effects);

        static void DeleteAll(PVEAttributes<AttributeEntity> list)
        {
            // Copied first, because deleting while walking the live list by index could skip
            // entries.
            var all = new AttributeEntity[list.Count];
            for (var i = 0; i < all.Length; i++)
                all[i] = list.GetIndex(i);
            foreach (var entity in all)
                BattleController.Instance.DeleteEnity(entity);
        }
    }
}
