namespace Motor;

public static class Input
{
    public static Vector2 Pointer => throw new NotImplementedException();
    public static Vector2 PointerMove => throw new NotImplementedException();
    public static float Wheel => throw new NotImplementedException();
    public static string Typed => throw new NotImplementedException();
    public static IReadOnlyList<Finger> Fingers => throw new NotImplementedException();
    public static bool IsDown(int button) => throw new NotImplementedException();
    public static bool Pressed(int button) => throw new NotImplementedException();
    public static bool Released(int button) => throw new NotImplementedException();
    public static bool IsDown(Key key) => throw new NotImplementedException();
    public static bool Pressed(Key key) => throw new NotImplementedException();
    public static bool Released(Key key) => throw new NotImplementedException();
}
