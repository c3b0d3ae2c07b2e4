using System.Collections;

namespace Brenk;

public static partial class UtilBattle
{
    static readonly Dictionary<int, string> mBulletCache = [];
    static readonly Dictionary<int, string> mEffectCache = [];

    public static string GetTowerPath(object towerResId) => $"Battle/Constellation/{towerResId}{ConstString.Template}";
    public static string GetRolePath(object resId) => $"Battle/Role/{resId}{ConstString.Template}";
    public static string GetBattleEffectPath(string effectName) => $"Battle/Effect/{effectName}{ConstString.Template}";

    public static string GetBulletPath(int bulletId) => GetBulletPathByResId(ConfigMgr.GetBulletConfig().GetItem(bulletId)?.res ?? 0);
    public static string GetEffectPath(int id) => GetEffectPathByResId(ConfigMgr.GetEffectConfig().GetItem(id)?.res ?? 0);

    public static string GetBulletPathByResId(int temp)
    {
        if (!mBulletCache.TryGetValue(temp, out var path))
            mBulletCache[temp] = path = $"Battle/Bullet/{temp}{ConstString.Template}";
        return path;
    }

    public static string GetEffectPathByResId(int temp)
    {
        if (!mEffectCache.TryGetValue(temp, out var path))
            mEffectCache[temp] = path = GetBattleEffectPath(temp.ToString());
        return path;
    }

    /// <summary>Seconds that an effect lives.</summary>
    public static float GetEffectTime(int resId) => ConfigMgr.GetEffectTimeConfig().GetItemNoCheck(resId)?.time ?? 1;

    public static int GetSkillRenderId(int skillId) => ConfigMgr.GetSkillConfig().GetItem(skillId) is { renderId: not 0 } skill ? skill.renderId : skillId;

    /// <summary>How a skill looks, if somebody has said so.</summary>
    public static ConfigSkillRenderItem? GetPVE_SkillRenderConfig(int skillId)
    {
        var id = GetSkillRenderId(skillId);
        return id >= 1 && ConfigSkillRender.Config?.TryGetItem(id, out var item) == true ? item : null;
    }

    public static ConfigSkillRenderItem? GetPVP_SkillRenderConfig(int skillId) =>
        ConfigSkillRender.ConfigPVP?.TryGetItem(GetSkillRenderId(skillId), out var item) == true ? item : null;

    public static List<int>? GetHitFxList(int skillId) => ConfigMgr.GetSkillConfig().GetItem(skillId)?.hitEffect;
    public static List<int>? GetAttackFxList(int skillId) => ConfigMgr.GetSkillConfig().GetItem(skillId)?.effect;

    /// <summary>Attacks a second. A slowed attack may stand nearly still, but the time it takes has to stay a number.</summary>
    public const float SlowestAttack = 0.01f;

    /// <summary>How much of its time in the table a skill takes at this many attacks a second.</summary>
    public static float GetAttackSpeedRatio(int SkillConfigId, float attackSpeed)
    {
        var skill = ConfigMgr.GetSkillConfig().GetItem(SkillConfigId);
        var seconds = skill == null ? 1 : skill.implementTime + skill.waitTime;
        return 1 / MathF.Max(seconds, 0.01f) / MathF.Max(attackSpeed, SlowestAttack);
    }

    /// <summary>In the contest, every skill takes its time by the speed alone.</summary>
    public static float GetAttackSpeedRatioPVP(int SkillConfigId, float attackSpeed) => 1 / MathF.Max(attackSpeed, SlowestAttack);

    /// <summary>A curve from a table: lists of time, value and the slopes before and after.</summary>
    public static Curve CreateCurveFromConfig(List<object>? motionCurve)
    {
        var curve = new Curve();
        foreach (var entry in motionCurve ?? [])
        {
            if (entry is IList { Count: >= 4 } key)
                curve.Add(new CurveKey(UtilObject.ToFloat(key[0]), UtilObject.ToFloat(key[1]), UtilObject.ToFloat(key[2]), UtilObject.ToFloat(key[3])));
        }

        return curve;
    }

    public static Curve CreateCurveFromRenderConfig(Curve? motionCurve) => motionCurve?.Copy() ?? [];

    public static Curve CreateCurveFromCurveKeyFrame(List<CurveKeyFrame>? cfgList) =>
        new([.. (cfgList ?? []).Select(key => new CurveKey(key.time, key.value, key.inTangent, key.outTangent))]);
}
