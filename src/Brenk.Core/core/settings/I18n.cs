namespace Brenk;

public enum ELang
{
    CN,
    EN,
    Ar,
    zh,
}

/// <summary>Where names from tables pass through on their way to the screen, so that they could be translated.</summary>
public sealed class I18n : QSingleton<I18n>
{
    public const string Root = "Lang/";

    public ELang lang { get; set; } = ELang.zh;

    public static string? _(string? text) => text;
}
