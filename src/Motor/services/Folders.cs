namespace Motor;

public static class Folders
{
    public static string StreamingAssets => throw new NotImplementedException();
    public static string PersistentData => throw new NotImplementedException();
    public static string Application => throw new NotImplementedException();
}
