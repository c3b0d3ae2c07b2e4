namespace Motor;

public static class Layers
{
    public static int Number(string name) => throw new NotImplementedException();
    public static int Mask(params string[] names) => throw new NotImplementedException();
}
