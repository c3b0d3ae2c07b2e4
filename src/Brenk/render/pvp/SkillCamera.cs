namespace Brenk;

/// <summary>Follows whoever shows off a skill, as the skill's looks say, leans towards the last one to fall, and goes back to where it was.</summary>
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

    /// <summary>How far behind what is looked at the caster may stand. Farther, and the clock would hide his head.</summary>
    const float MostBehind = 2.5f;

    // How far it leans, and for how long. Time is slow as it begins.
    const float LeanShare = 0.4f, LeanZoom = 33;
    const float LeanSeconds = 0.2f, LeaningSeconds = 0.3f, BackSeconds = 0.5f;

    readonly List<Tween> mMoves = [];
    (Vector3 Place, Quaternion Turn, float Zoom)? mRest;
    bool mHasTouches;

    /// <summary>Where the caster, his last target, the middle between him and the farthest one, and the middle of all targets are.</summary>
    public readonly record struct Places(Vector3 Caster, Vector3 Target, Vector3 Between, Vector3 Targets);

    static SceneObject Eye => MainCamera.Instance.TSCamera;

    /// <summary>One that is still on its way turns from where it is.</summary>
    public void Play(List<CamEventConfig>? steps, Places places)
    {
        if (steps is not { Count: > 0 })
            return;

        var rest = Leave();
        var camera = MainCamera.Instance.Camera;

        // Everything plays as fast as the battle.
        var pace = 1f / BattleModel.Instance.BattleSpeed;
        var (start, last, zoom) = (0f, 0f, 0f);
        foreach (var step in steps)
        {
            var isBack = (eCamTarget)step.TargetType == eCamTarget.Rest;
            switch ((Step)step.Type)
            {
                case Step.Move when GetPlace(step, places, rest.Place) is { } place:
                    zoom = isBack ? rest.Zoom : zoom;
                    Add(Tween.LocalMove(Eye, place, pace * step.Duration), step, start);
                    break;
                case Step.Zoom:
                    zoom = isBack ? rest.Zoom : step.FOV > 0 ? Widen(step.FOV) : zoom;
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

    /// <summary>Leans towards a place of the ground. It only turns: in full light the scene is right from where it stands.</summary>
    public void LeanTo(Vector3 ground)
    {
        var rest = Leave();
        var (from, to, share) = (Seen(rest.Place), ground * LeanShare - Vector3.UnitZ * Clearance, 0f);
        var pace = 1f / BattleModel.Instance.BattleSpeed;
        mMoves.Add(new Sequence()
            .Append(Tween.Run(() => share, Lean, 1, pace * LeanSeconds, Eye))
            .Wait(pace * LeaningSeconds)
            .Append(Tween.Run(() => share, Lean, 0, pace * BackSeconds, Eye).Ease(Easing.InOut))
            .Then(GoBack));

        void Lean(float value)
        {
            share = value;
            Eye.LookAt(Vector3.Lerp(from, to, share));
            Zoom(float.Lerp(rest.Zoom, Widen(LeanZoom), share));
        }
    }

    /// <summary>Where it goes back to. One that is on its way stops.</summary>
    (Vector3 Place, Quaternion Turn, float Zoom) Leave()
    {
        Stop();
        if (mRest is { } rest)
            return rest;

        mHasTouches = MainCamera.Instance.Comp.Enabled;
        MainCamera.Instance.Comp.Enabled = false;
        mRest = rest = (Eye.LocalPosition, Eye.LocalRotation, MainCamera.Instance.Camera.FieldOfView);
        return rest;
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
        eCamTarget.Between => Above(InSight(places.Between, places.Caster), rest),
        eCamTarget.Targets => Above(InSight(places.Targets, places.Caster), rest),
        eCamTarget.Rest => rest,
        _ => null,
    };

    static Vector3 InSight(Vector3 ground, Vector3 caster) => ground with { Z = MathF.Max(ground.Z, caster.Z - MostBehind) };

    static float Widen(float angle)
    {
        var half = MathF.Tan(float.DegreesToRadians(angle / 2)) * MathF.Max(1, Shape * Screen.Height / Screen.Width);
        return float.RadiansToDegrees(MathF.Atan(half)) * 2;
    }

    /// <summary>From where a place of the ground is near the middle of the picture, as high as before.</summary>
    static Vector3 Above(Vector3 ground, Vector3 rest)
    {
        var root = Eye.Parent!;
        return root.PointToLocal(root.PointToWorld(rest) + ground - Seen(rest) - Vector3.UnitZ * Clearance);
    }

    /// <summary>The place of the ground in the middle of the picture, seen from there.</summary>
    static Vector3 Seen(Vector3 rest)
    {
        var (from, way) = (Eye.Parent!.PointToWorld(rest), Eye.Forward);
        return from - way * (from.Y / way.Y);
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
        (Eye.LocalPosition, Eye.LocalRotation) = (rest.Place, rest.Turn);
        Zoom(rest.Zoom);
        MainCamera.Instance.Comp.Enabled = mHasTouches;
    }
}
