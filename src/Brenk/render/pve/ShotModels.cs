namespace Brenk;

/// <summary>What somebody throws is loaded when he comes: a shot is over before a file is read, so the first ones would not be seen.</summary>
static class ShotModels
{
    public static void Prepare(ComPVESkills skills)
    {
        Prepare(skills.NormalSkillList);
        Prepare(skills.ActiveSkillList);
    }

    static void Prepare(List<PVESkill>? skills)
    {
        foreach (var skill in skills ?? [])
        {
            Prepare(skill.Config?.hitEffect);
            if (ConfigMgr.GetBulletConfig().GetItemNoCheck(skill.Config?.buttleId ?? 0) is not { } bullet)
                continue;

            Prepare(bullet.effect);
            if (bullet.res > 0)
                Prepare(UtilBattle.GetBulletPathByResId(bullet.res));
        }
    }

    static void Prepare(List<int>? effects)
    {
        foreach (var id in effects ?? [])
        {
            if (id > 0)
                Prepare(UtilBattle.GetEffectPath(id));
        }
    }

    static void Prepare(string path)
    {
        if (!ModelPoolMgr.Instance.ContainKey(path))
            BattleRender.AddEffectPool(path, 1);
    }
}
