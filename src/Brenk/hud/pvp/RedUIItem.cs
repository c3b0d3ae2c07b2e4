/*
 * Lays the red prefab over the main canvas; RedData carries nothing, so all set-up is in InitBody
 * and a refresh changes nothing.
 */
namespace Brenk;

public readonly record struct RedData : UIPoolableData;

/// <summary>Glows round the screen while only one of the player's side is left.</summary>
public sealed class RedUIItem : UIPoolableBase<RedData>
{
    protected override string MainAsset => ConstString.RedPrefab;

    protected override void InitBody()
    {
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_MAIN, Owner);
        Stretch(Owner);
        _goMain!.SetLayers(Owner.Layer);
    }

    protected override void OnRefresh() { }

    /// <summary>
    /// Anchors in the parent's opposite corners with zero offsets make the rect follow the parent's
    /// size.
    /// </summary>
    internal static void Stretch(SceneObject o)
    {
        var rect = o.Rect!;
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        (rect.OffsetMin, rect.OffsetMax) = (Vector2.Zero, Vector2.Zero);
    }
}
