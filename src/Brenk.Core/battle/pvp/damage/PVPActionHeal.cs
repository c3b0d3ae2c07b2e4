namespace Brenk;

/// <summary>A bullet heals all whom it has chosen.</summary>
public static class PVPActionHeal
{
    public static bool Run(PVPEntity en, PVPDatas datas) => true;
}
