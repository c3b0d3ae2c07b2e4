namespace Brenk;

// What towers do at the player's word.
public sealed partial class BattleController
{
    /// <summary>When the second one can be cast, the first is no longer offered.</summary>
    public bool IsCanCastFirstActiveSkill(int idEntity) =>
        Datas.GetEntity(idEntity) is AttributeTower { FirstActiveSkill: { } first } tower && first.NeedEnergy <= tower.CurEnergy &&
        (tower.SecondActiveSkill is not { } second || tower.CurEnergy < second.NeedEnergy);

    public bool IsCanCastSecondActiveSkill(int idEntity) =>
        Datas.Towers.TryGet(idEntity) is { SecondActiveSkill: { } second } tower && second.NeedEnergy <= tower.CurEnergy;

    /// <summary>Whether its active skill is ready and would meet somebody.</summary>
    public bool IsCanCastSkill(int attributeID) =>
        Datas.GetEntityByTower(attributeID) is { CurActiveSkill: { } skill } tower && skill.IsVaildCast(tower, Datas) &&
        skill.SelectTarget(tower, Datas) && skill.HasAnyInRange(skill.AttackTarget ?? tower);

    /// <summary>Casts at once, whatever else its owner does.</summary>
    public void CastSkill(AttributeEntity attr, PVESkill skill)
    {
        skill.SelectTarget(attr, Datas);
        skill.Cast(attr, Datas);
    }

    /// <summary>The player has let go over this point of the screen.</summary>
    public void OnCastActiveSkill(AttributeTower attr, Vector3 posScreen)
    {
        // What the cast makes is lit by this from its first moment.
        if (attr.CurActiveSkill is { Config.maskTime: > 0 } trick)
            attr.MaskSkillId = trick.SkillConfigId;
        if (Fire(attr) is { } skill)
            CheckSkillPauseFx(attr, skill, posScreen);
    }

    public void CastActiveSkillWithFacePos(AttributeTower attr, Vector3 facePos)
    {
        Fire(attr);
        attr.ForceFacePos(facePos);
    }

    static PVESkill? Fire(AttributeTower tower)
    {
        if (tower.CurActiveSkill is not { } skill)
            return null;

        tower.Skills!.SkillCurrent = skill;
        skill.ForceResetState();
        skill.SelectTarget(tower, Datas);
        skill.Execute(tower, Datas);
        return skill;
    }

    /// <summary>Shows the skill off: all others stand still in the dark for a moment.</summary>
    void CheckSkillPauseFx(AttributeTower tower, PVESkill skill, Vector3 posScreen)
    {
        if (skill.Config is not { maskTime: > 0 } row)
            return;

        SetSkillPause(true);
        tower.SkillAnimSpeedFactor = 1;

        // What the cast has made is to be seen, so everybody has another turn, though the clock stands.
        var battle = BattleModel.Instance.Battle;
        RunLogic();
        if (BattleModel.Instance.Battle != battle)
        {
            SetSkillPause(false);
            return;
        }

        LogicAddEntity();
        var frames = UtilBattle.GetFrameByTime(row.maskTime);
        PauseFor(frames);
        tower.CurAnimationState = eAnimationState.ActiveSkill;
        Stage.Current.Refresh(tower);
        Stage.Current.MaskPause(tower, skill, posScreen, frames);
        var caster = new EntityRef<AttributeTower>(tower);
        RunRealFrame(frames, _ =>
        {
            SetSkillPause(false);
            if (caster.Value is not { } back)
                return;

            back.SkillAnimSpeedFactor = 1;
            back.MaskSkillId = 0;
        });
    }

    static void SetSkillPause(bool isPause)
    {
        SkillMgr.IsSkillPause = isPause;
        UtilBattle.IsBattleNotChangeLayer = !isPause;
    }

    public void ShowRange(AttributeTower? tower) => Facade.ViewChannel.AnnounceCSAndLua(ConstView.ShowTowerRange, tower);

    /// <summary>Shows how far a tower reaches with its own attack.</summary>
    public void OnSelectRange(AttributeEntity data)
    {
        var tower = (AttributeTower)data;
        var range = tower.RangeData ??= new RangeDisplayData { OwnerId = tower.ID };
        range.Col = new Color(0, 1, 1, 1);
        range.RingRadius = tower.NormalSkill?.AttackRing ?? 0;
        range.Range = tower.NormalSkill?.AttackRange ?? 0;
        ShowRange(tower);
    }
}
