namespace Motor;

public static class Picking
{
    public static List<PickHit> All(Ray ray, int mask = -1, List<PickHit>? into = null) => throw new NotImplementedException();
}
