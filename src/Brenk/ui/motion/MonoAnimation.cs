namespace Brenk;

/// <summary>Lets scripts play the clips of a model that a screen shows.</summary>
[Lua]
public sealed class MonoAnimation : SBehaviour
{
    RenderComAnimateBase? ComAnimate;

    /// <summary>Models of roles have states, others only clips.</summary>
    internal void Init(bool isRole) => ComAnimate = isRole ? new RenderComAnimateRole(Owner) : new RenderComAnimation(Owner);

    public void Play(string name)
    {
        try
        {
            ComAnimate?.PlayFromStart(name);
        }
        catch (Exception e)
        {
            UtilLog.LogError(e.ToString());
        }
    }

    /// <summary>Its seconds.</summary>
    public float GetLength(string name) => Animate.GetLength(name);

    internal void Stop() => Animate.Stop();
    internal void SetSpeed(float speed) => Animate.SetSpeed(speed);

    RenderComAnimateBase Animate => ComAnimate ?? throw new InvalidOperationException($"{Owner.FullPath} has no model yet.");

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
