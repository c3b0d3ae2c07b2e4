namespace Brenk;

// One frame of the rules. The order of these steps is part of every recorded battle.
public sealed partial class PVPDatas
{
    public void UpdateLogic(PVPDatas datas)
    {
        // Scripts that hear of energy, casts or blows may begin another battle, which must not get the rest of this frame.
        var battle = BattleModel.Instance.Battle;
        BattleModel.Instance.AddTime();
        RecoverEnergy();
        if (BattleModel.Instance.Battle != battle)
            return;

        if (!PVPHalfPauseMgr.IsAnyHalfPausingNow())
            BattleModel.Instance.AddUITime();
        Record.Update(datas);
        foreach (var general in AttackGenerals)
            UpdateGeneral(general);
        foreach (var general in DefenseGenerals)
            UpdateGeneral(general);

        // Those who come meanwhile wait for the next frame.
        var count = Others.Count;
        for (var i = 0; i < count && i < Others.Count; i++)
            Update(Others.GetIndex(i));
        if (BattleModel.Instance.Battle == battle)
            UpdateThoseBeside();
        if (BattleModel.Instance.Battle == battle)
            NoteTimeLeft();
    }

    void UpdateThoseBeside()
    {
        foreach (var artifact in mArtifactSkillDic)
            Update(artifact);
        foreach (var elf in _dictElf)
            Update(elf);

        // Until here, everybody has seen the others where they stood before.
        foreach (var general in AttackGenerals)
            general.Sync();
        foreach (var general in DefenseGenerals)
            general.Sync();
        for (var i = 0; i < Others.Count; i++)
            Others.GetIndex(i).Sync();

        if (PVPGod != null)
            Update(PVPGod);
    }

    void UpdateGeneral(PVPEntity general)
    {
        Update(general);
        HandleTrigger(general);
    }

    /// <summary>One whose turn fails must not take it from the others.</summary>
    void Update(PVPEntity entity)
    {
        try
        {
            entity.UpdateLogic(this);
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
        }
    }

    /// <summary>Lets happen what its turn has set off. What sets itself off again and again goes on in the next frame.</summary>
    public void HandleTrigger(PVPEntity entity)
    {
        const int Most = 50;
        for (var i = 0; i < Most && entity.TriggerQueue.TryDequeue(out var trigger); i++)
        {
            try
            {
                entity.GetComp<CompTrigger>()?.Run(trigger, entity, this);
            }
            catch (Exception e)
            {
                UtilReport.ReportError(e);
            }
        }
    }

    /// <summary>
    /// Somebody has fallen: skills that count their hits on him begin anew. All defenders hear of it, but only those attackers
    /// who live. Leave it so: contests that players have kept would end in another way.
    /// </summary>
    public void NotifyEntityDead(PVPEntity entity)
    {
        foreach (var general in AttackGenerals)
        {
            if (!general.IsDead)
                general.SkillData?.OnEntityDead(entity, this);
        }

        foreach (var general in DefenseGenerals)
            general.SkillData?.OnEntityDead(entity, this);
    }
}
