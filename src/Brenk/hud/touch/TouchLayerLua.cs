namespace Brenk;

/// <summary>A script's own layer of touches.</summary>
public sealed class TouchLayerLua
{
    public TouchLayerLua(int key, LuaTable module) => throw new NotImplementedException();

    public LayerInfo Layer { get; }
}
