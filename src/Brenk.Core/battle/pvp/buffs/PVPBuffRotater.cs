namespace Brenk;

/// <summary>The buff effects at one point of a model. They are seen in turn.</summary>
public sealed class PVPBuffRotater
{
    const int FramesEach = 90;

    /// <summary>A buff that ends often comes again at once; then its effect just stays.</summary>
    const int FramesToStay = 3;

    // The first one is seen, when its turn has begun.
    readonly List<Effect> mTurns = [];
    Effect? mSeen;
    int mSeenSince;

    public void AddBuffEffect(int effectId, PVPEntity? attacker, PVPEntity? defense, PVPSkillBase? sourceSkill)
    {
        if (effectId == 0)
            return;

        var effect = mTurns.Find(effect => effect.Id == effectId);
        if (effect == null)
        {
            if (PVPController.Instance.CreateBuffEffect(effectId, attacker, defense, sourceSkill) is not { } entity)
                return;

            mTurns.Add(effect = new Effect(effectId, entity));
        }

        effect.Buffs++;
        effect.Entity.BaseData.SetAsNotDisapear();
        mSeen = null;
    }

    public void MinusEffectCount(int effectId)
    {
        if (mTurns.Find(effect => effect.Id == effectId) is { Buffs: > 0 } effect && --effect.Buffs == 0)
            effect.EndFrame = effect.Entity.Now;
    }

    public void UpdateBuffEffect(PVPDatas datas)
    {
        RemoveEnded();
        if (mTurns.Count == 0 || mSeen != null && datas.Now - mSeenSince <= FramesEach)
            return;

        if (mTurns[0] == mSeen)
        {
            mTurns.RemoveAt(0);
            mTurns.Add(mSeen);
        }

        mSeen = mTurns[0];
        mSeenSince = datas.Now;
        foreach (var effect in mTurns)
            effect.Entity.SetVisible(effect == mSeen);
    }

    /// <summary>One at a time.</summary>
    void RemoveEnded()
    {
        for (var i = 0; i < mTurns.Count; i++)
        {
            var effect = mTurns[i];
            if (effect.Buffs > 0 || effect.Entity.Now <= effect.EndFrame + FramesToStay)
                continue;

            effect.Entity.BaseData.SetDisappear(0);
            mTurns.RemoveAt(i);
            if (effect == mSeen)
                mSeen = null;
            return;
        }
    }

    public void ForceClearBuffEffect()
    {
        foreach (var effect in mTurns)
            effect.Entity.BaseData.SetDisappear(effect.Entity.Now);
        mTurns.Clear();
        mSeen = null;
    }

    sealed class Effect(int id, PVPEntityEffect entity)
    {
        public int Id => id;
        public PVPEntityEffect Entity => entity;
        public int Buffs { get; set; }

        /// <summary>When its last buff ended, by its own clock.</summary>
        public int EndFrame { get; set; }
    }
}
