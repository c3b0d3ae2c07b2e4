namespace Brenk;

/// <summary>In scenes that are played by a testing program: lets it in.</summary>
public sealed class AutomationSdkHook : Behaviour
{
    protected override void Start() => Owner.Add<Automation>();
}
