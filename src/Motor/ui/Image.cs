namespace Motor;

public class Image : Graphic
{
    public Sprite? Sprite { get; set; }
    public FillWay Filling { get; set; }
    public float FillAmount { get; set; } = 1;
    public void SetNativeSize() => throw new NotImplementedException();
}
