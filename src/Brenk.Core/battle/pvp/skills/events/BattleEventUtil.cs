/*
 * Turns the parsed list of a skill's events into PVPEvent objects. CreateList finds a maker in
 * Kinds by the class key of the entry and hands it the values wrapped in an Item, which reads them
 * by name. The events have no owner yet: EventProcess.InitOwner must give them their skill and
 * load their config before they run.
 */
using System.Collections.Frozen;

namespace Brenk;

/// <summary>Makes the events of a cast from JSON. Each entry names its class; what it leaves out is 0.</summary>
public static class BattleEventUtil
{
    /// <summary>
    /// Only the attack effect reads a startFrame. The others are kinds of PVPEventCreateBullet,
    /// which begins at 0, so they time their bullets themselves.
    /// </summary>
    static readonly FrozenDictionary<string, Func<Item, PVPEvent>> Kinds = new Dictionary<string, Func<Item, PVPEvent>>
    {
        { "PVPEventCreateAttackEffectCfgItem", item => new PVPEventCreateAttackEffect(item.Int("startFrame"), item.Int("idEffect")) },
        { "PVPEventCreateBulletCfgItem", item => new PVPEventCreateBullet(item.Bullet, item.Type, item.Point) },
        { "PVPEventCreateMissileBulletCfgItem", item => new PVPEventCreateMissileBullet(item.Bullet, item.Type, item.Point, item.Seconds("bulletInterval")) },
        { "PVPEventMultipleBulletCfgItem", item => new PVPEventMultipleBullet(item.Bullet, item.Type, item.Point) },
        { "PVPEventSelfExplodeCfgItem", item => new PVPEventSelfExplode(item.Bullet, item.Point) },
    }.ToFrozenDictionary();

    /// <summary>In their order. One of no known class is left out.</summary>
    public static List<PVPEvent> CreateList(List<object?> items)
    {
        var events = new List<PVPEvent>();
        foreach (var entry in items)
        {
            // An entry that is null, no object, or without a known class key is logged and
            // skipped, and those after it are still made.
            if (entry is Dictionary<string, object?> values && Kinds.TryGetValue(values.GetValueOrDefault("__classKey") as string ?? "", out var make))
                events.Add(make(new Item(values)));
            else
                Logger.LogError($"No event of a skill: {Json.Serialize(entry)}");
        }

        return events;
    }

    readonly record struct Item(Dictionary<string, object?> Values)
    {
        public int Int(string key) => UtilObject.ToInt(Values.GetValueOrDefault(key));
        public float Seconds(string key) => UtilObject.ToFloat(Values.GetValueOrDefault(key));
        public int Bullet => Int("idBullet");
        public ePVPBulletType Type => (ePVPBulletType)Int("bulletType");
        public int Point => Int("hangingPoint");
    }
}
