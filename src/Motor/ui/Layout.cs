namespace Motor;

public static class Layout
{
    public static void MarkDirty(UIRect rect) => throw new NotImplementedException();
    public static void Rebuild(UIRect rect) => throw new NotImplementedException();
    public static float Preferred(UIRect rect, int axis) => throw new NotImplementedException();
}
