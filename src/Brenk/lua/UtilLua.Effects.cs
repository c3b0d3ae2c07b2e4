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

    /// <summary>Lets bright things glow in the battle's picture, or not.</summary>
    public static void SetCamBloom(bool value) => SetBloom(MainCamera.Instance.TSCamera, value);

    public static void SetLadyCamEff(bool value) => SetBloom(Scenes.Find("Scene_Lady_Camera"), value);

    static void SetBloom(SceneObject? camera, bool value)
    {
        foreach (var effect in camera?.Components.Where(component => component.GetType().Name == "Bloom") ?? [])
            effect.Enabled = value;
    }

    /// <summary>Short words over things of the scene. Made once, they are kept until they are cleared.</summary>
    public static void InitBattleTip() => BattleTipMgr.Instance.Init();

    public static void ClearBattleTip() => BattleTipMgr.Instance.Clear();

    /// <summary>Shows the circle that a trick reaches, or the ring when it reaches nobody near.</summary>
    public static void SetSkillRangeScale(SceneObject? go, float outRange, float innerRange)
    {
        var (circle, ring) = (UtilGameObject.FindChild(go, "NormalRange"), UtilGameObject.FindChild(go, "RingRange"));
        circle?.Active = innerRange <= 0;
        ring?.Active = innerRange > 0;
        circle?.LocalScale = Across(outRange);
        ring?.Find("OutRange")?.LocalScale = Across(outRange);
        ring?.Find("InnerRange")?.LocalScale = Across(innerRange);

        static Vector3 Across(float radius) => new(2 * radius, 1, 2 * radius);
    }

    /// <summary>Draws a closed outline, all sides at once.</summary>
    public static void SetTriangleAnimation(SceneObject go, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var outline = Needed<LineRenderAnimation>(go);
        outline.points = [p1, p2, p3];
        go.Active = true;
        outline.Replay();
    }

    /// <summary>Draws a line from corner to corner.</summary>
    public static void SetLineTitleAnimation(SceneObject go, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var line = Needed<TriangleAnimation>(go);
        line.points = [p1, p2, p3];
        go.Active = true;
        line.Replay();
    }

    public static void SetRadar(SceneObject go, float v1, float v2, float v3, float v4, float v5)
    {
        var radar = Needed<Radar>(go);
        radar.Values = [v1, v2, v3, v4, v5];
        radar.refresh();
    }
}
