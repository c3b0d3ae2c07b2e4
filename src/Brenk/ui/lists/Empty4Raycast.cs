namespace Brenk;

/// <summary>Draws nothing and takes touches.</summary>
public sealed class Empty4Raycast : Graphic
{
    protected override void Build(UIMesh mesh) { }
}
