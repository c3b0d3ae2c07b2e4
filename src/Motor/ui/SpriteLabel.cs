namespace Motor;

public sealed class SpriteLabel : Label
{
    public string Prefix { get; set; } = "";
}
