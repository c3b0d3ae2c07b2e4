namespace Brenk;

// Cut scenes, and scenes whose cameras scripts lead.
public static partial class UtilLua
{
    /// <summary>Plays the scene that the battle names, over the battle.</summary>
    public static void PlayCutScene() => CommonCutSceneController.PlayCutScene();

    /// <summary>Ends it, whether it plays or is still awaited.</summary>
    public static void SkipCutScene() => CommonCutSceneController.SkipCutScene();

    // Which children of a scene's marked nodes are hidden.
    public static void ClearHideNodes() => HideNodeByAstro.ClearHideDict();
    public static void AddHideNodes(int index) => HideNodeByAstro.AddHideIndex(index);

    static ExplorTargetCam? FindExplorCam()
    {
        if (ExplorTargetCam.Current == null)
            Logger.LogWarning("找不到探宝相机");
        return ExplorTargetCam.Current;
    }

    /// <summary>The camera that follows somebody through a wide scene begins with him.</summary>
    public static void SetExplorCam(SceneObject? role, float px, float py, float pz, float ex, float ey, float ez) =>
        FindExplorCam()?.Init(role, new Vector3(px, py, pz), new Vector3(ex, ey, ez));

    public static void SetExplorCamEnable(bool b) => FindExplorCam()?.Enabled = b;

    public static void SetExplorLimit(float left, float right, float up, float down)
    {
        var camera = ExplorTargetCam.Current ?? throw new InvalidOperationException("There is no camera that follows anybody.");
        (camera.LeftLimit, camera.RightLimit, camera.UpLimit, camera.DownLimit) = (left, right, up, down);
    }

    public static void ExplorExit() => ExplorTargetCam.Current?.Exit();

    /// <summary>Moves the camera along its way through the scene, 0 to 1, in so many seconds.</summary>
    public static void SetSchoolProcess(float process, float time) => SchoolCamProcess.Instance?.SetProcessByTime(process, time, true);
    public static float GetSchoolProcess() => SchoolCamProcess.Instance?.Process ?? 0.5f;
}
