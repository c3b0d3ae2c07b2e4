namespace Brenk;

/// <summary>A mark in templates.</summary>
public sealed class CheckUIRaycast : Component;
