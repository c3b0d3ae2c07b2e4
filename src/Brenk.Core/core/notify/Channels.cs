namespace Brenk;

/// <summary>Commands and events of the game.</summary>
public sealed class CompNotifyCtrl : CompNotifyLuaAndCS;

/// <summary>What is shown has changed.</summary>
public sealed class CompNotifyView : CompNotifyLuaAndCS;

public sealed class CompNotifyTouch : CompNotifyLuaAndCS;
