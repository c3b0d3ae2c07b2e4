namespace Brenk;

// What is seen of a battle besides the battle itself.
public static partial class UtilLua
{
    /// <summary>What a lost battle leaves behind. The function is called once, when that is over.</summary>
    public static void PlayLoserAnim(LuaFunction? function) => LoserAnimMgr.Instance.Play(function);

    public static void ClearLoserAnim() => LoserAnimMgr.Instance.Clear();

    /// <summary>Shakes the scene as its table says.</summary>
    public static void ShakeCam(int id)
    {
        var row = ConfigMgr.GetCameraShakeConfig().GetItem(id) ?? throw new ArgumentException($"There is no camera shake {id}.");
        Gamer.Get<CompTimer>()!.RunTime(row.delayTime, _ =>
            MainCamera.Instance.ShakeCamera(row.duration, row.x, row.y, UtilBattle.CreateCurveFromConfig(row.motionCurve)));
    }
}
