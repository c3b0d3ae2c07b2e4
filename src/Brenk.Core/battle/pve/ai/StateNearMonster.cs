/*
 * Tests an NPC against everything in datas.Attacks: whoever it touches gives up, and the NPC pays
 * one health point for each. SayAnything picks a random bubble, for StateEnemyStand as well.
 */
namespace Brenk;

/// <summary>Somebody who is led through the field runs into guests.</summary>
public static class StateNearMonster
{
    const float Touch = 1.2f;
    const int BumpEffect = 911702;

    /// <summary>Never a state to be in: it happens in passing.</summary>
    public static bool Bump(AttributeEntity entity, BattleDatas datas)
    {
        if (entity is not AttributeNpc npc)
            return false;

        var battle = BattleProxy.Instance;
        for (var i = 0; i < datas.Attacks.Count; i++)
        {
            var other = datas.Attacks.GetIndex(i);
            if (other == npc || other.IsDead || Vec.Distance(other.PosCurrent, npc.PosCurrent) >= Touch)
                continue;

            other.GiveUp(null);
            npc.AddHp(-1, null, false);
            // The cast makes this a float division: 7 of 10 gives 0.7.
            battle.NpcHealth = (float)npc.Hp / npc.MaxHp;
            UtilEffect.CreateEffectAtPos(BumpEffect, other.PosCurrent);
            SayAnything(npc, npc.listNpcBubble);
        }

        // Stands after the loop, which does not stop at a deadly bump: the others in reach still
        // give up in the same frame.
        if (npc.IsDead)
            (battle.IsWin, battle.IsNpcDead, battle.NpcHealth) = (false, true, 0);
        return false;
    }

    /// <summary>One of its lines, whichever.</summary>
    public static void SayAnything(AttributeEntity entity, BubbleData? lines)
    {
        // Without lines, or with an empty list, nothing is said.
        if (lines is { BubbleUnits: { Count: > 0 } units })
            BattleController.Instance.GenBubbleCSByData(units[Rng.Shared.Int(0, units.Count)], entity.ID, true);
    }
}
