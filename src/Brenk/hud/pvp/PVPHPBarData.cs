namespace Brenk;

/// <summary>Whose bar it is, how many buffs it shows at a time, and whether it belongs to a screen of the scripts.</summary>
public sealed record PVPHPBarData(int OwerId, int BuffCount = 3, bool IsUI = false) : UIPoolableData
{
    public PVPEntity? Owner => PVPController.Instance.DatasInstance.GetRole(OwerId);
}
