namespace Brenk;

/// <summary>A place that does something to whoever is near: it has a skill, and health of its own.</summary>
public sealed class AttributeAffect : AttributeEffect
{
    readonly Dictionary<int, int> mDamageRecord = [];

    public int SouceSkillId { get; set; }

    /// <summary>1: every hit takes one point.</summary>
    public int HpDamageType { get; set; }

    public int ToTalDamage { get; private set; }
    public Vector3 LastDamagePos { get; private set; }

    public void AddDamage(Vector3 pos, int d)
    {
        LastDamagePos = pos;
        ToTalDamage += d;
    }

    /// <summary>How often it has hit this one.</summary>
    public int GetDamageRecord(int id) => mDamageRecord.GetValueOrDefault(id);
    public void Add(int id) => mDamageRecord[id] = GetDamageRecord(id) + 1;

    public bool IsCanAttacked() => Hp > 0;

    /// <summary>Guests who come nearer than this are pushed back; 0: none.</summary>
    public int ReturnRaius { get; set; }

    public bool IsShowClock { get; set; }
    public int fadeInFrame { get; set; }
    public int fadeOutFrame { get; set; }

    protected override void SetupAI() => SetAI(AIKinds.Affect);

    public void ChangeSkillId(int skillId) => throw new NotImplementedException();

    protected override void OnDispose()
    {
        base.OnDispose();
        mDamageRecord.Clear();
        SouceSkillId = 0;
        HpDamageType = 0;
        ToTalDamage = 0;
        LastDamagePos = default;
        ReturnRaius = 0;
        IsShowClock = false;
        fadeInFrame = 0;
        fadeOutFrame = 0;
    }
}
