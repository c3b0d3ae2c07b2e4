namespace Brenk;

/// <summary>Shows sprites one after another: "face_1", "face_2" ...</summary>
public sealed class SpriteSheet : Behaviour
{
    public void Set(string prefix, int count, int interval) => throw new NotImplementedException();
}
