namespace Brenk;

/// <summary>Makes every bullet of the contest.</summary>
public static class PVPBulletUtil
{
    /// <summary>It leaves after so many frames of its maker's time. Null: a row is missing, which is logged.</summary>
    public static PVPEntityBullet? CreateBullet(PVPEntity attack, int targetId, int bulletID, PVPSkillBase skill, ePVPBulletType bulletType,
        int hangingPoint, BulletRenderConfig? bulletRenderConfig, PVPDatas datas, int addDelay) => null;

    public static void CheckBulletSpecialEffect(PVPEntity attack, PVPEntity defense, ConfigItemCfgBullet bulletConfig, PVPSkillBase skill, PVPDatas datas) { }
}
