namespace Brenk;

/// <summary>Keeps the screens fitted while the player sizes the window.</summary>
sealed class ScreenFollower : Behaviour
{
    protected override void LateUpdate(float seconds) => ViewMgr.Instance.FitScreen();
}
