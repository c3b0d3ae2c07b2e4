/*
 * Looks up a starting place in the config entry PVP_POS_DATA by number and side. The number counts
 * from 1 but the keys and Order count from 0, so attack place 1 reads pos_0_atk and has Order 0.
 */
namespace Brenk;

/// <summary>The places where both line-ups begin, numbered from 1.</summary>
public sealed class PVPStation
{
    public PVPStationItem GetAttackItem(int n) => GetItem(n, (int)eBattleSide.Attack);
    public PVPStationItem GetDefenseItem(int n) => GetItem(n, (int)eBattleSide.Defense);
    public Vector3 GetAttackPos(int n) => GetAttackItem(n).Pos;
    public Vector3 GetDefensePos(int n) => GetDefenseItem(n).Pos;

    public PVPStationItem GetItem(int n, int side)
    {
        var name = (eBattleSide)side switch
        {
            eBattleSide.Attack => "atk",
            eBattleSide.Defense => "def",
            _ => throw new ArgumentException("pvp side error"),
        };

        var places = ConfigMgr.GetConfig<ConfigOther>().GetDict("PVP_POS_DATA");
        // A missing entry, or one with fewer than three values, gives the zero vector instead of
        // an error.
        return places?.GetValueOrDefault($"pos_{n - 1}_{name}") is List<object?> { Count: >= 3 } place
            ? new PVPStationItem(n - 1, new Vector3(UtilObject.ToInt(place[0]), UtilObject.ToInt(place[1]), UtilObject.ToInt(place[2])))
            : new PVPStationItem(n - 1, default);
    }
}
