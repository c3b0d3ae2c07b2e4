namespace Brenk;

public static partial class UtilBattle
{
    /// <summary>Whether an attack reaches this kind of target: on the ground, in the air, hidden.</summary>
    public static bool IsCanAttack(int attack, int defense) => (attack & defense) > 0;

    public static ComTarget? GetTarget(AttributeBase attr) => attr.GetComp<ComTarget>();

    /// <summary>Sorts the entries into the list. Of equal ones, whoever comes later stands first.</summary>
    public static void SortList<T>(List<T> source, List<T> targetList, Comparison<T> fun)
    {
        foreach (var entry in source)
        {
            var index = 0;
            while (index < targetList.Count && fun(targetList[index], entry) < 0)
                index++;
            targetList.Insert(index, entry);
        }
    }

    /// <summary>The number of a lane that runs beside another.</summary>
    public static int GetSplitPathIndex(int sourcePath, int splitIndex) => sourcePath * 100 + 100 + splitIndex;

    /// <summary>Shakes the camera after a while of the battle's time. 0: not at all.</summary>
    public static void PlayCamShake(int shakeId, float delayTime)
    {
        if (shakeId != 0 && ConfigMgr.GetCameraShakeConfig().GetItem(shakeId) is { } row)
            DelayShakeCamera(row.duration, row.x, row.y, delayTime, CreateCurveFromConfig(row.motionCurve));
    }

    /// <summary>Nobody feels one whose moment comes while the battle is skipped.</summary>
    public static void DelayShakeCamera(float time, float x, float z, float delay, Curve curve) =>
        BattleModel.Instance.RunFrame(GetFrameByTime(delay), _ =>
        {
            if (BattleModel.Instance.IsSeen)
                Stage.Current.Shake(time, x, z, curve);
        });
}
