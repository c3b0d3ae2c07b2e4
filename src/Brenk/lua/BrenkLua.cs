namespace Brenk;

public static class BrenkLua
{
    public delegate byte[]? LoadFileHandler(string name);

    /// <summary>Where the scripts' state gets every script from, by its name; null when there is none.</summary>
    public static LoadFileHandler handler { get; set; } = _ => null;
}
