namespace Brenk;

// Numbers and words over the field.
public sealed partial class PveStage
{
    /// <summary>From where somebody is hit to above his head.</summary>
    const float OverHead = 1.9f;

    readonly Bubbles mBubbles = new();

    partial void ClearTexts() => mBubbles.Clear();

    public override void FrameDone() => BattleHud.FrameDone();
    public override void DamageText(Vector3 at, int damage, eDamageTextType type, ISkillAdpator? skill) =>
        DamageTextMgr.Instance.ShowDamage(at + DamageTextMgr.Instance.Root.Up * OverHead, damage, type, null, skill);
    public override void Bubble(int entityId, BattleBubbleData? bubble) => mBubbles.Say(entityId, bubble);

    public override bool IsSeen(AttributeBase entity) =>
        entity is AttributeEntity { IsFinishRender: true, IsDeleteFun: false } one && one.GetVisible();
}
