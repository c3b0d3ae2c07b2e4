namespace Brenk;

/// <summary>What either battle leaves behind on the field and the screens: darkness, things that fly, bars and signs.</summary>
public static class BattleRemains
{
    public static void Clear()
    {
        BlackBlockController.Hide();
        FlyEffect.Instance.Clear();
        UIPoolableFactory.Clear();
    }
}
