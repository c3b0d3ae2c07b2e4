namespace Motor;

public sealed class Raycaster : Component;
