/*
 * Init draws a triangle between the three points, puts a glow on each and notes where they lie on
 * the screen. Update then waits, moves the markers from there to one common target and ends the
 * effect, which destroys its owner and calls the script once. Init has to come first, since it
 * supplies the positions, the resource and the function.
 */
namespace Brenk;

/// <summary>Joins three towers with lines of light, from each of which a marker then flies into the screen.</summary>
public sealed class PVECombinationFx : Behaviour
{
    const float GlowSeconds = 4;
    const float FlyStartTime = 1.5f;
    const float FlyTotalTime = 0.3f;
    /// <summary>
    /// Counted in flight times, not seconds: 1 stands for another 0.3 s after arrival.
    /// </summary>
    const float DelayHide = 1;
    const float LineYOffset = 1;

    readonly Vector3[] mInitPositions = new Vector3[3];
    Vector3 mUIPos;
    Resource? mRes;
    LuaFunction? mCallBack;
    float mElapseTime;

    [TemplateField] public SceneObject? GlowFx { get; set; }
    [TemplateField] public LineRenderer? Line1 { get; set; }
    [TemplateField] public LineRenderer? Line2 { get; set; }
    [TemplateField] public LineRenderer? Line3 { get; set; }

    /// <summary>Three markers.</summary>
    [TemplateField] public SceneObject[] FlyObjs { get; set; } = [];

    protected override void OnCreate() => GlowFx?.Active = false;

    /// <summary>Keeps the resource that it was made from, and the function, until its end.</summary>
    public void Init(Vector3 point1, Vector3 point2, Vector3 point3, Vector3 targetUIPos, Resource? res, LuaFunction? callBack)
    {
        (mElapseTime, mUIPos, mRes, mCallBack) = (0, targetUIPos, res, callBack);
        Span<Vector3> points = [point1, point2, point3];
        Draw(Line1, point1, point2);
        Draw(Line2, point2, point3);
        Draw(Line3, point1, point3);
        for (var i = 0; i < points.Length; i++)
        {
            Glow(points[i]);
            mInitPositions[i] = new Vector3(UICamera.Instance.FromScenePoint(points[i], null), 0);
            // With fewer than three markers the remaining points still get their glow.
            if (i >= FlyObjs.Length)
                continue;

            FlyObjs[i].Position = mInitPositions[i];
            FlyObjs[i].Active = false;
        }
    }

    static void Draw(LineRenderer? line, Vector3 from, Vector3 to)
    {
        var up = new Vector3(0, LineYOffset, 0);
        line?.SetPoints([from + up, to + up]);
    }

    void Glow(Vector3 at)
    {
        if (GlowFx is not { } original)
            return;

        var glow = original.Clone(at, Quaternion.Identity);
        glow.Active = true;
        glow.Add(new SfxDestory { destoryTime = GlowSeconds });
    }

    protected override void Update(float seconds)
    {
        mElapseTime += seconds;
        // 0 at 1.5 s, when the markers appear, 1 at 1.8 s, when they arrive; End follows past 2,
        // after 2.1 s.
        var share = (mElapseTime - FlyStartTime) / FlyTotalTime;
        if (share <= 0)
            return;

        for (var i = 0; i < Math.Min(FlyObjs.Length, mInitPositions.Length); i++)
        {
            FlyObjs[i].Active = true;
            FlyObjs[i].Position = Vec.Lerp(mInitPositions[i], mUIPos, share);
        }

        if (share > DelayHide + 1)
            End();
    }

    // A script that fails must not be called again in the next frame.
    void End()
    {
        // Emptying the field first keeps OnDestroy from disposing the function before it is
        // called.
        var callBack = mCallBack;
        mCallBack = null;
        Owner.Destroy();
        callBack?.CallOnce();
    }

    protected override void OnDestroy()
    {
        // Still set only if the effect is destroyed before End; the function is then dropped
        // without a call.
        mCallBack?.Dispose();
        mRes?.Release();
    }
}
