namespace Brenk;

/// <summary>What buffs do to generals that they do to no guest.</summary>
public static class PVPBuffKinds
{
    public static BuffKind? Get(int attribute) => null;
    public static void Hurt(PVPEntity owner, int damage, BuffBase buff, PVPDatas datas) { }
    public static bool IsProof(PVPEntity target, int attribute) => false;

    public static AttributeBase? BeginEffect(Buff buff, PVPEntity owner) => null;
    public static void EndEffect(Buff buff, PVPEntity owner) { }
    public static void ChangeShape(PVPEntity owner) { }
}
