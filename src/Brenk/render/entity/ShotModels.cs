namespace Brenk;

/// <summary>What somebody throws is loaded when he comes: a shot is over before a file is read, so the first ones would not be seen.</summary>
static class ShotModels
{
    static readonly HashSet<string> mLoading = [];

    public static void Prepare<T>(ComSkills<T>? skills) where T : SkillBase
    {
        foreach (var skill in skills?.AllSkills.Values.SelectMany(list => list) ?? [])
        {
            if (skill.GetRenderConfig() is { } look)
                Prepare(look);
            else if (skill.Config is { } row)
                Prepare(row);
        }
    }

    static void Prepare(ConfigSkillRenderItem look)
    {
        Load(look.MainBullet.Res, UtilBattle.GetBulletPathByResId);
        foreach (var effect in look.FxList.Concat(look.HitFxList).Concat(look.MainBullet.ExplodeFxList))
            Load(effect.Res, UtilBattle.GetEffectPathByResId);
    }

    static void Prepare(ConfigItemCfgSkill row)
    {
        var bullet = ConfigMgr.GetBulletConfig().GetItemNoCheck(row.buttleId);
        Load(bullet?.res ?? 0, UtilBattle.GetBulletPathByResId);
        foreach (var effect in (row.hitEffect ?? []).Concat(bullet?.effect ?? []))
            Load(effect, UtilBattle.GetEffectPath);
    }

    static void Load(int number, Func<int, string> toPath)
    {
        if (number is <= 0 or BulletRenderConfig.NoPicture)
            return;

        // Many who come together often throw the same.
        var path = toPath(number);
        if (ModelPoolMgr.Instance.ContainKey(path) || !mLoading.Add(path))
            return;

        ModelPoolMgr.Instance.Load(path, ResourceRefType.Effect, (model, _) =>
        {
            mLoading.Remove(path);
            ModelPoolMgr.Instance.UnLoad(model);
        });
    }
}
