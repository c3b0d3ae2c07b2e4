namespace Motor;

public sealed class DrawList
{
    public ReadOnlySpan<DrawPass> Passes => throw new NotImplementedException();
    public ReadOnlySpan<DrawPart> Parts => throw new NotImplementedException();
    public bool Shows(SceneObject o) => throw new NotImplementedException();
    public ReadOnlySpan<DrawItem> Items => throw new NotImplementedException();
    public ReadOnlySpan<DrawInstance> Instances => throw new NotImplementedException();
    public ReadOnlySpan<DrawVertex> Vertices => throw new NotImplementedException();
    public ReadOnlySpan<int> Indices => throw new NotImplementedException();
    public ReadOnlySpan<int> Gone => throw new NotImplementedException();
}
