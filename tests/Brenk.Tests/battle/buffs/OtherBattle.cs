/*
 * Answers IBattleData with rules simple enough to work out by hand, so that buffs and triggers can
 * run without a real battle. Add makes a Fighter and files it under its id, where GetEntity finds
 * it. Step moves one fighter's own clock, does the delayed work he gave, and then sends him his
 * update. What would be drawn ends up as text in Shown, in the order it was asked for.
 */
namespace Brenk.Tests;

/// <summary>A battle of neither guests nor towers. It has rules of its own and writes down what it is asked to show.</summary>
sealed class OtherBattle : IBattleData
{
    /// <summary>
    /// Entries stay after they have run. Each still runs once, because Step asks for the exact
    /// frame and a fighter's clock only counts up while he is in use.
    /// </summary>
    readonly List<(int Frame, AttributeBase Giver, Action Work)> mLater = [];

    readonly Dictionary<int, Fighter> mFighters = [];

    public List<string> Shown { get; } = [];
    public Dictionary<int, BuffKind> Kinds { get; } = [];
    public Func<TriggerAction>? Action { get; set; }

    public Fighter Add(int id, long hp = 1000)
    {
        var fighter = BattleFactory.Create<Fighter>();
        fighter.SetGeneralId(id);
        fighter.Begin(hp);
        mFighters[id] = fighter;
        return fighter;
    }

    /// <summary>One frame of somebody's own clock.</summary>
    public void Step(Fighter fighter, int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            fighter.Now++;
            // ToList takes a copy, since the work may call Later and so add to mLater, which would
            // break a running enumeration. The clock has already moved, so a delay must be at
            // least one frame to be met.
            foreach (var (_, _, work) in mLater.Where(later => later.Giver == fighter && later.Frame == fighter.Now).ToList())
                work();
            fighter.NotifyUpdate(fighter, fighter.Now, this);
        }
    }

    public AttributeBase? GetEntity(int id) => mFighters.GetValueOrDefault(id);
    public BuffKind? GetBuffKind(int attribute) => Kinds.GetValueOrDefault(attribute);
    public TriggerAction? MakeTriggerAction(eTriggerType type) => Action?.Invoke();
    /// <summary>
    /// Neither type nor target counts, so a hit is worth exactly the attacker's PhysicalAttack.
    /// </summary>
    public int GetDamage(eAttackDamageType type, AttributeBase attacker, AttributeBase target) => attacker.PhysicalAttack;
    public void Hurt(AttributeBase owner, int damage, BuffBase buff) => owner.AddHp(-damage, buff.SourceSkill, buff.SourceAttr == owner);
    public bool IsProof(AttributeBase target, int attribute) => false;
    public bool HasBuffActions => true;
    /// <summary>
    /// Only the first entry decides: 1 holds and every other number fails. The list must not be
    /// empty.
    /// </summary>
    public bool IsCondValid(List<int> conditions, AttributeBase entity, SkillBase? skill) => conditions[0] == 1;
    public AttributeBase? GetSource(AttributeBase attacker, ISkillAdpator? skill) => attacker;
    public void Later(int frames, AttributeBase giver, Action work) => mLater.Add((giver.GetMyTimeNow() + frames, giver, work));
    public bool HasBuffTips => true;
    public void ShowDamage(AttributeBase owner, int damage, eDamageTextType type, ISkillAdpator? skill) => Shown.Add($"{owner.ID} loses {damage}");
    public void ShowEffect(int effectId, AttributeBase owner) => Shown.Add($"{owner.ID} effect {effectId}");

    public AttributeBase? BeginEffect(Buff buff, AttributeBase owner)
    {
        Shown.Add($"{owner.ID} begins {buff.BuffConfig.effect}");
        // The effect is itself a fighter with the id 77, which EndEffect later writes down. A
        // second effect takes the place of the first in mFighters.
        return Add(77);
    }

    public void EndEffect(Buff buff, AttributeBase owner, AttributeBase? effect) => Shown.Add($"{owner.ID} ends {effect?.ID}");
    public void ChangeShape(AttributeBase owner) => Shown.Add($"{owner.ID} changes");
    public void RecoverShape(AttributeBase owner) => Shown.Add($"{owner.ID} recovers");

    /// <summary>Has a clock of his own, and casts nothing but what a test gives him.</summary>
    public sealed class Fighter : AttributeBase
    {
        public int Now { get; set; }
        public SkillBase? Skill { get; set; }
        public ILastHit? Hit { get; set; }

        public override int GetMyTimeNow() => Now;
        public override SkillBase? CurrentSkill => Skill;
        public override ILastHit? LastHit => Hit;
        public override eAnimationState AnimationState => eAnimationState.Idle;
        public override Vector3 GetPoint(eHangingPoint point) => default;

        public void Begin(long hp)
        {
            AddComp<ComBasicData>();
            AddComp<ComBuff>();
            AddComp<CompTrigger>();
            SetBase(eAttribute.MaxHp, hp);
            SetBase(eAttribute.HP, hp);
        }

        /// <summary>
        /// Clock, skill and hit are set back so that nothing of them carries over if the factory
        /// hands this object out again.
        /// </summary>
        protected override void OnDispose()
        {
            base.OnDispose();
            Now = 0;
            Skill = null;
            Hit = null;
        }
    }
}
