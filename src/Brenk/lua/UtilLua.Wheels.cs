namespace Brenk;

// Wheels that stop at a slot, and what flies to a counter.
public static partial class UtilLua
{
    /// <summary>Turns a wheel on to a slot, after so many rounds. The function is called there.</summary>
    public static void PlayWheelAnim(WheelRotate wheel, int targetIndex, int Round, int countPerRound, float angel, LuaFunction? function) =>
        wheel.PlayAnimation(targetIndex, Round, countPerRound, angel, function);

    public static void StopWheelAnim(WheelRotate wheel) => wheel.StopAnim();

    /// <summary>Turns it on and on.</summary>
    public static void PlayWheelIdle(WheelRotate wheel, int countPerRound, float angle) => wheel.PlayIdle(countPerRound, angle);

    public static void SetWheelIndex(WheelRotate wheel, int index) => wheel.SetCurIndex(index);
    public static int GetWheelIndex(WheelRotate wheel) => wheel.CurIndex;

    /// <summary>Lets a light run round a ring. The last function hears of each slot that it passes in the last round.</summary>
    public static void PlayWheelActive(
        WheelActive wheel, int startIndex, int targetIndex, int round, int countPerRound, LuaFunction? function, LuaFunction? callAtOverIndex) =>
        wheel.PlayAnimation(startIndex, targetIndex, round, countPerRound, function, callAtOverIndex);

    /// <summary>Lets so many copies fly to a part of the interface, and calls when all are there.</summary>
    public static void ShowDropFxWithCallBack(SceneObject go, SceneObject target, int count, LuaFunction function) =>
        ShowDropFxWithCallBack(go, target.Position.X, target.Position.Y, target.Position.Z, count, function);

    public static void ShowDropFxWithCallBack(SceneObject go, float x, float y, float z, int count, LuaFunction function)
    {
        var flight = Needed<FlyChildByCount>(go);
        go.Active = false;
        flight.InitData(new Vector3(x, y, z), count, function);
        go.Active = true;
    }
}
