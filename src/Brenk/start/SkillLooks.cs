/*
 * Requests the render settings for PVE and PVP and the bullet curves. Each request ends in a
 * callback that passes the object to its init function or logs an error, so a missing file does
 * not stop TaskLua, which calls Load.
 */
namespace Brenk;

/// <summary>Loads how skills look. Without these files battles go on, with plainer pictures.</summary>
public static class SkillLooks
{
    const string Curves = "Config/ConfigSkillBulletCurve.asset";

    /// <summary>Lets the engine read these files.</summary>
    public static void Describe()
    {
        Assets.Describe(nameof(ConfigSkillRender), typeof(ConfigSkillRender));
        Assets.Describe(nameof(ConfigSkillBulletCurve), typeof(ConfigSkillBulletCurve));
    }

    public static void Load()
    {
        Describe();
        Load<ConfigSkillRender>(ConfigSkillRender.PVEConfigName, ConfigSkillRender.Init);
        Load<ConfigSkillRender>(ConfigSkillRender.PVPConfigName, ConfigSkillRender.InitPVP);
        Load<ConfigSkillBulletCurve>(Curves, ConfigSkillBulletCurve.Init);
    }

    static void Load<T>(string path, Action<T> init) where T : class =>
        GameMgr.Loader.LoadAsyncAsset(path, (res, _) =>
        {
            // One test covers both failures: null and an object of another type do not match.
            if (res.Obj is T looks)
                init(looks);
            else
                Logger.LogError($"{path} is missing or damaged.");
        });
}
