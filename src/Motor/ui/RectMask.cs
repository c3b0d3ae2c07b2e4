namespace Motor;

public class RectMask : Component;
