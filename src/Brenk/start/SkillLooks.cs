namespace Brenk;

/// <summary>Loads how skills look. Without these files battles go on, with plainer pictures.</summary>
static class SkillLooks
{
    const string Curves = "Config/ConfigSkillBulletCurve.asset";

    public static void Load()
    {
        Assets.Describe(nameof(ConfigSkillRender), typeof(ConfigSkillRender));
        Assets.Describe(nameof(ConfigSkillBulletCurve), typeof(ConfigSkillBulletCurve));
        Load<ConfigSkillRender>(ConfigSkillRender.PVEConfigName, ConfigSkillRender.Init);
        Load<ConfigSkillRender>(ConfigSkillRender.PVPConfigName, ConfigSkillRender.InitPVP);
        Load<ConfigSkillBulletCurve>(Curves, ConfigSkillBulletCurve.Init);
    }

    static void Load<T>(string path, Action<T> init) where T : class =>
        GameMgr.Loader.LoadAsyncAsset(path, (res, _) =>
        {
            if (res.Obj is T looks)
                init(looks);
            else
                Logger.LogError($"{path} is missing or damaged.");
        });
}
