namespace Brenk;

/// <summary>One hit, as the scripts are told of it. There is one object for all: they read it at once.</summary>
[Lua]
public sealed class DamageInfo
{
    public int configId { get; set; }
    public int damage { get; set; }
    public int Id { get; set; }
}
