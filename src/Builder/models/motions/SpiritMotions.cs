namespace Builder;

/// <summary>How the spirits of the tea contest fight in their own way.</summary>
static class SpiritMotions
{
    public static readonly Motion[] All = [];
}
