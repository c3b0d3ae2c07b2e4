/*
 * Hands tips and speech bubbles from scripts to what shows them and keeps no state here: tips go
 * to one shared manager, bubbles to a factory as a single data object.
 */
namespace Brenk;

// Tips and speech bubbles.
public static partial class UtilLua
{
    /// <summary>
    /// Goes in through Add as data with an icon and two flags, whereas ShowTip gives the same
    /// manager's Show bare text.
    /// </summary>
    public static void ShowRewardTip(string txt, string icon, bool isNeedIcon, bool isNeedFit) =>
        RewardTipMgr.Instance.Add(new RewardTipData(txt, icon, isNeedIcon, isNeedFit));

    public static void ShowTip(string txt) => RewardTipMgr.Instance.Show(txt);

    /// <summary>Lets a scene object say something.</summary>
    public static void GenBubbleWithGO(
        string txt, float duration, string icon, int scaleX, float offsetX, float offsetY, float posXText, float posYText, float width,
        SceneObject target, bool isFindSceneCam) =>
        UIPoolableFactory.Get<BattleBubble, BattleBubbleData>(new BattleBubbleData
        {
            Txt = txt, Duration = duration, Icon = icon, ScaleX = scaleX, OffsetX = offsetX, OffsetY = offsetY,
            PosXText = posXText, PosYText = posYText, WidthText = width, TargetTS = target, IsFindSceneCam = isFindSceneCam,
        });
}
