namespace Brenk;

// Who has done how much, for the table at the end.
public sealed partial class PVPDamageUtil
{
    readonly Totals mDamage = new();
    readonly Totals mHeal = new();
    readonly Totals mGotDamage = new();

    public void Reset()
    {
        mDamage.Clear();
        mHeal.Clear();
        mGotDamage.Clear();
    }

    /// <summary>Every change of health in the contest is booked here; above 0, it heals.</summary>
    public void Note(PVPEntity? atk, PVPEntity def, int value, ISkillAdpator? sourceSkill, bool isFromSelf)
    {
        UtilBattle.Debug($"[DoDamage] Note old {def.Hp} {def.ID}");
        def.AddHp(value, sourceSkill, isFromSelf);
        UtilBattle.Debug($"[DoDamage] Note {def.Hp} {def.ID}");
        if (value > 0)
        {
            // What an enemy lets him heal is his own doing.
            var healer = atk?.Side == def.Side ? atk : def;
            PVPRenderCtrl.Instance.AddHalfPauseDamage(GetBooked(healer), value);
            mHeal.Add(healer, value);
        }
        else if (value < 0)
        {
            def.SendTrigger<PassiveGetAttackTrigger>();
            NoteDamage(atk, value);
            NoteGotDamage(def, -(long)value);
        }
    }

    void NoteDamage(PVPEntity? atk, int value)
    {
        if (atk == null)
        {
            Logger.LogError("记录的攻击者为空的!");
            return;
        }

        PVPRenderCtrl.Instance.AddHalfPauseDamage(GetBooked(atk), value);
        mDamage.Add(atk, -(long)value);
    }

    /// <summary>Also what a shield has kept off.</summary>
    internal void NoteGotDamage(PVPEntity def, long damage) => mGotDamage.Add(def, damage);

    /// <summary>What a clone does counts for whose clone it is.</summary>
    static PVPEntity GetBooked(PVPEntity entity)
    {
        while (entity.GetComp<PVPComClone>()?.CloneParent is { } parent)
            entity = parent;
        return entity;
    }

    public int GetTotalDamage(eBattleSide side) => mDamage.Sum(side);
    public int GetAttackerTotalDamage() => GetTotalDamage(eBattleSide.Attack);

    // The scripts bring a table, and find in it how much each kind of general has done.
    public void GetAttackDamageList(LuaTable table) => mDamage.WriteTo(table, eBattleSide.Attack);
    public void GetDefendDamageList(LuaTable table) => mDamage.WriteTo(table, eBattleSide.Defense);
    public void GetAttackHealList(LuaTable table) => mHeal.WriteTo(table, eBattleSide.Attack);
    public void GetDefendHealList(LuaTable table) => mHeal.WriteTo(table, eBattleSide.Defense);
    public void GetAttacksSumGotDamageList(LuaTable table) => mGotDamage.WriteTo(table, eBattleSide.Attack);
    public void GetDefendSumGotDamageList(LuaTable table) => mGotDamage.WriteTo(table, eBattleSide.Defense);

    /// <summary>Both sides in one; who is on both has there what he did for the attackers.</summary>
    public void GetDamageList(LuaTable table)
    {
        GetDefendDamageList(table);
        GetAttackDamageList(table);
    }

    /// <summary>The table at the end as a text.</summary>
    public override string ToString() => $"""
        attack damage:
        {mDamage.Write(eBattleSide.Attack, "damage")}
        defense damage:
        {mDamage.Write(eBattleSide.Defense, "damage")}
        _healAttackDic :
        {mHeal.Write(eBattleSide.Attack, "heal")}
        _healDefensesDic :
        {mHeal.Write(eBattleSide.Defense, "heal")}
        """;

    /// <summary>One number for each kind of general on each side.</summary>
    sealed class Totals
    {
        readonly OrderedDictionary<int, int> mAttack = [];
        readonly OrderedDictionary<int, int> mDefense = [];

        OrderedDictionary<int, int> Of(eBattleSide side) => side == eBattleSide.Attack ? mAttack : mDefense;

        public void Add(PVPEntity entity, long amount)
        {
            entity = GetBooked(entity);
            if (entity.ConfigId == 0 || entity.GetComp<PVPComBaseData>() == null)
                return;

            var rows = Of(entity.Side);
            rows[entity.ConfigId] = Saturate(rows.GetValueOrDefault(entity.ConfigId) + amount);
        }

        public int Sum(eBattleSide side)
        {
            var sum = 0L;
            foreach (var (_, amount) in Of(side))
                sum += amount;
            return Saturate(sum);
        }

        public void WriteTo(LuaTable table, eBattleSide side)
        {
            foreach (var (id, amount) in Of(side))
                table.Set(id, amount);
        }

        public string Write(eBattleSide side, string what) => string.Concat(Of(side).Select(row => $"id {row.Key} {what} {row.Value} "));

        public void Clear()
        {
            mAttack.Clear();
            mDefense.Clear();
        }
    }
}
