/*
 * Feeds the state that the fight depends on into a running hash, so that two runs of one battle
 * can be compared. Clock, side, position, attributes and buffs come first, then the optional
 * components, then the skills. A value that only exists with rendering on must stay out, or runs
 * with and without views would differ.
 */
namespace Brenk;

// What of it must be the same in a battle that is played again. Nothing that only views have.
public abstract partial class PVPEntity
{
    public void AddTo(ref StateHash hash)
    {
        hash.Add(PVPDatas.Stable(ID), Now);
        hash.Add((int)Category, (int)Side);
        hash.Add(BaseData.Position);
        hash.Add(EntranceNow, GetComp<PVPComAI>()?.CurrentName ?? 0);
        hash.Add(SheepStateCount, DamageMark);
        GetBasicData()?.AddTo(ref hash);
        GetBuff()?.AddTo(ref hash);
        GetComp<ComDigitData<int>>()?.AddTo(ref hash);
        // A missing component adds nothing, not zeros.
        if (MoveData is { } way)
            hash.Add(way.CX, way.CY);
        if (GetComp<PVPComKnock>() is { } knock)
            hash.Add(knock.KnockFrames, knock.KnockTotalFrames);
        if (FearData is { } fear)
            hash.Add(fear.FearTargetPos);
        if (SheepData is { } sheep)
            hash.Add(sheep.StateEndFrame);
        if (BulletData is { } flight)
            hash.Add(flight.CurDelayFrames, flight.CurMoveFrames);
        if (GetComp<PVPComAttack>() is { } attack)
            hash.Add(PVPDatas.Stable(attack.AttackId), attack.Damage);
        if (SkillData is { } skills)
            AddTo(ref hash, skills);
    }

    static void AddTo(ref StateHash hash, ComPVPSkills skills)
    {
        foreach (var list in skills.AllSkills.Values)
        {
            foreach (var skill in list)
            {
                hash.Add(skill.SkillConfigId, (int)skill.mState);
                // CastFrame is hashed by its bits, so 10.2 and 10.7 differ, where a cast to int
                // would make both 10.
                hash.Add(BitConverter.SingleToInt32Bits(skill.CastFrame), skill.CastCount);
            }
        }
    }
}
