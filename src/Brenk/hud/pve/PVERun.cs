/*
 * Draws a column of buttons and runs the command of the one that is pressed, on all guests or all
 * towers of the battle. The pairs of text and command are set up in the constructor. The template
 * fields are read at the press, so a changed value counts from the next press on.
 */
namespace Brenk;

/// <summary>Buttons that drive a running battle by hand, for developers. Nothing in the game adds it.</summary>
public sealed class PVERun : SBehaviour
{
    readonly List<(string Text, Action Command)> mDic;

    /// <summary>
    /// BattleController.Instance is looked up here, once, for the first entry; the other commands
    /// find the battle when they run.
    /// </summary>
    public PVERun() => mDic =
    [
        ("杀死怪物", BattleController.Instance.KillAllMonster),
        ("对攻击者添加buff", () => Guests.ForEach(guest => BuffMgr.AddBuff(int.Parse(buffId), guest, guest, null, Datas))),
        ("释放技能", () => Guests.ForEach(guest => guest.Skills?.FirstNormalSkill?.Cast(guest, Datas))),
        ("删武将普攻", () => Towers.ForEach(tower => tower.Skills?.NormalSkillList?.Clear())),
        ("设主动技能", () => Towers.ForEach(SetActiveSkill)),
        ("设置武将攻速", () => Towers.ForEach(tower => tower.AttackSpeed = AttackSpeed)),
    ];

    // Pixels.
    [TemplateField] public int height { get; set; } = 50;
    [TemplateField] public int width { get; set; } = 100;

    // For the commands.
    [TemplateField] public string buffId { get; set; } = "10";
    /// <summary>
    /// Has to read as a whole number, as buffId does: int.Parse throws on other text.
    /// </summary>
    [TemplateField] public string SkillId { get; set; } = "41950";
    [TemplateField] public float AttackSpeed { get; set; } = 1;

    static BattleDatas Datas => BattleProxy.Instance.Datas;
    /// <summary>
    /// A new list at each access, so a command may add to or remove from the battle's own list
    /// while ForEach walks this one.
    /// </summary>
    static List<AttributeEntity> Guests => [.. Enumerable.Range(0, Datas.Attacks.Count).Select(Datas.Attacks.GetIndex)];
    static List<AttributeTower> Towers => [.. Enumerable.Range(0, Datas.Towers.Count).Select(Datas.Towers.GetIndex)];

    protected override void DrawOverlay(Overlay overlay)
    {
        for (var i = 0; i < mDic.Count; i++)
        {
            // With a height of 50 the third button starts at 100.
            if (overlay.Button(new Rect(0, i * height, width, height), mDic[i].Text))
                mDic[i].Command();
        }
    }

    void SetActiveSkill(AttributeTower tower)
    {
        // Emptied first, so that the new skill does not join the old ones.
        tower.Skills?.ActiveSkillList?.Clear();
        var place = tower.PosCurrent;
        BattleController.Instance.AddActiveSkillByTower(tower, int.Parse(SkillId), place.X, place.Y, place.Z, 1, 1);
    }

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
