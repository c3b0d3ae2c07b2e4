namespace Brenk;

/// <summary>A ripple where the player has touched the screen. It goes back to its pool by itself.</summary>
public sealed class GlobalUITouchItem : UIPoolableBase<GlobalUITouchData>
{
    const float Seconds = 0.31f;

    protected override string MainAsset => "UI/Common/Effect/dianji.tmpl";

    protected override void InitBody() => Owner.Rect!.AnchorMin = Owner.Rect.AnchorMax = Vector2.Zero;

    protected override void Reset()
    {
        base.Reset();
        AddTime(Seconds, _ => Dispose());
    }

    // Its animation begins anew when the body is switched on.
    protected override void OnRefresh()
    {
        _goMain!.Active = false;
        Owner.LocalPosition = Data.Pos;
        _goMain.Active = true;
    }
}
