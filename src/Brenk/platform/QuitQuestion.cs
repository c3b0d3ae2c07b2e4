namespace Brenk;

/// <summary>Asks for a second press before the game ends.</summary>
sealed class QuitQuestion : Behaviour
{
    const float Seconds = 2;
    const int TextSize = 24;

    static QuitQuestion? mAsked;

    /// <summary>True when the question is still on the screen; otherwise it is asked now.</summary>
    public static bool IsAnswered()
    {
        if (mAsked.IsAlive())
            return true;

        mAsked = new SceneObject("quit").Add<QuitQuestion>();
        return false;
    }

    protected override void Start() => CallLater(Owner.Destroy, Seconds);

    protected override void DrawOverlay(Overlay overlay) => overlay.Label("再按一次退出游戏", TextSize);
}
