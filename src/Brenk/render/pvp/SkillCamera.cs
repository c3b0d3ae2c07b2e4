namespace Brenk;

/// <summary>Follows whoever shows off a skill, as the skill's looks say, and goes back to where it was.</summary>
public sealed class SkillCamera
{
    enum Step
    {
        Move = 0,
        Interval = 1,
        Zoom = 2,
    }

    /// <summary>The window for which the angles are written. A narrower one needs wider ones to show as much.</summary>
    const float Shape = 16 / 9f;

    /// <summary>What is looked at stands this much farther off than the middle of the picture, clear of the heads below.</summary>
    const float Clearance = 4.5f;

    readonly List<Tween> mMoves = [];
    (Vector3 Place, float Zoom)? mRest;
    bool mHasTouches;

    /// <summary>Where the caster, his last target, the middle between him and the farthest one, and the middle of all targets are.</summary>
    public readonly record struct Places(Vector3 Caster, Vector3 Target, Vector3 Between, Vector3 Targets);

    static SceneObject Eye => MainCamera.Instance.TSCamera;

    /// <summary>One that is still on its way turns from where it is.</summary>
    public void Play(List<CamEventConfig>? steps, Places places)
    {
        if (steps is not { Count: > 0 })
            return;

        Stop();
        var camera = MainCamera.Instance.Camera;
        if (mRest is not { } rest)
        {
            mRest = rest = (Eye.LocalPosition, camera.FieldOfView);
            mHasTouches = MainCamera.Instance.Comp.Enabled;
            MainCamera.Instance.Comp.Enabled = false;
        }

        // Everything plays as fast as the battle.
        var pace = 1f / BattleModel.Instance.BattleSpeed;
        var (start, last, zoom) = (0f, 0f, 0f);
        foreach (var step in steps)
        {
            switch ((Step)step.Type)
            {
                case Step.Move when GetPlace(step, places, rest.Place) is { } place:
                    Add(Tween.LocalMove(Eye, place, pace * step.Duration), step, start);
                    break;
                case Step.Zoom:
                    zoom = (eCamTarget)step.TargetType == eCamTarget.Rest ? rest.Zoom : step.FOV > 0 ? Widen(step.FOV) : zoom;
                    if (zoom > 0)
                        Add(Tween.Run(() => camera.FieldOfView, Zoom, zoom, pace * step.Duration, camera), step, start);
                    break;
                case Step.Interval:
                    start += pace * (last + step.Interval);
                    break;
            }

            last = step.Duration;
        }

        mMoves.Add(new Sequence().Wait(start + pace * last).Then(GoBack));
    }

    enum eCamTarget
    {
        Caster = 0,
        Target = 1,
        Between = 2,
        Rest = 3,
        Targets = 4,
    }

    static Vector3? GetPlace(CamEventConfig step, in Places places, Vector3 rest) => (eCamTarget)step.TargetType switch
    {
        eCamTarget.Caster => Above(places.Caster, rest),
        eCamTarget.Target => Above(places.Target, rest),
        eCamTarget.Between => Above(places.Between, rest),
        eCamTarget.Targets => Above(places.Targets, rest),
        eCamTarget.Rest => rest,
        _ => null,
    };

    static float Widen(float angle)
    {
        var half = MathF.Tan(float.DegreesToRadians(angle / 2)) * MathF.Max(1, Shape * Screen.Height / Screen.Width);
        return float.RadiansToDegrees(MathF.Atan(half)) * 2;
    }

    /// <summary>From where a place of the ground is near the middle of the picture, as high as before.</summary>
    static Vector3 Above(Vector3 ground, Vector3 rest)
    {
        var root = Eye.Parent!;
        var (from, way) = (root.PointToWorld(rest), Eye.Forward);
        var seen = from - way * (from.Y / way.Y);
        return root.PointToLocal(from + ground - seen - Vector3.UnitZ * Clearance);
    }

    static void Zoom(float angle)
    {
        MainCamera.Instance.Camera.FieldOfView = angle;
        MainCamera.Instance.FXCam?.FieldOfView = angle;
    }

    void Add(Tween move, CamEventConfig step, float start) =>
        mMoves.Add(move.Delay(start).Ease(UtilBattle.CreateCurveFromCurveKeyFrame(step.ListCurve)));

    public void SetStill(bool isStill)
    {
        foreach (var move in mMoves)
        {
            if (isStill)
                move.Pause();
            else
                move.Play();
        }
    }

    void Stop()
    {
        mMoves.ForEach(move => move.Kill());
        mMoves.Clear();
    }

    /// <summary>At once, whatever it was doing.</summary>
    public void GoBack()
    {
        Stop();
        if (mRest is not { } rest)
            return;

        mRest = null;
        Eye.LocalPosition = rest.Place;
        Zoom(rest.Zoom);
        MainCamera.Instance.Comp.Enabled = mHasTouches;
    }
}
