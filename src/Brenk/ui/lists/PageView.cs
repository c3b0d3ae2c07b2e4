using Brenk;

/// <summary>A list that turns page by page. Scripts know it without a namespace.</summary>
[Lua]
public sealed class PageView : Behaviour;
