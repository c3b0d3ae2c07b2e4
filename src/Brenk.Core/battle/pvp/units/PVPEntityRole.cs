/*
 * Builds a general and takes him through his time on the field. SetData adds the components and
 * must come before Init with the battle data and before SetInitPos, as both use MoveData. Each
 * frame UpdateLogic runs the shared update and then claims the ground under him. PVPComClone ties
 * a general to his images: they vanish when he dies or when their own time is up. Clear takes him
 * off the field with his components still attached, while OnDispose resets him.
 */
namespace Brenk;

/// <summary>A general: a spirit who fights by himself.</summary>
public partial class PVPEntityRole : PVPEntity
{
    public override eAutoIdKey IdKind => eAutoIdKey.General;

    public PVPStationItem? StationItem { get; set; }
    public PVPSkillBase? NormalSkill => SkillData?.NormalSkill;

    /// <summary>Gives him what makes a general of him.</summary>
    public void SetData()
    {
        Category = eEntityCategory.Generals;
        AddComp<PVPComBaseData>();
        // Scale falls back to 0 when nothing is stored, so it needs this 1.
        AddComp<ComBasicData>().SetData(eAttribute.Scale, 1);
        AddComp<ComTarget>();
        AddComp<PVPComFear>();
        AddComp<ComPVPSkills>();
        AddComp<ComBuff>().OnUpdate = UpdateBuffEffect;
        AddComp<PVPComMove>();
        InitRenderComp();
    }

    public override void Init(PVPDatas datas)
    {
        MoveData!.Init(ID, datas.GetMap());
        AddTrigger<TriggerCastHpChangeSkill>();
        AddComp<ComDigitData<int>>();
    }

    public void SetInitPos(Vector3 position)
    {
        InitPos(position);
        // The old cell is let go before the new one is taken from X and Z.
        MoveData!.Clear();
        MoveData.SetCellByWorld(position.X, position.Z);
    }

    /// <summary>Who has come in stays on the field.</summary>
    public override void SetPos(Vector3 position, PVPDatas datas)
    {
        // Only somebody already on the field is held there, which shows when Nearest gives back
        // his own position. One who is still outside can walk in freely.
        if (!IsEntrancing && datas.mMap.Nearest(BaseData.Position) == BaseData.Position)
            position = datas.mMap.Nearest(position);

        PVPRenderCtrl.Instance.UpdateRotation(this, datas);
        base.SetPos(position, datas);
    }

    public override void UpdateLogic(IBattleData datas)
    {
        base.UpdateLogic(datas);

        // He holds the ground that he stands on, however he got there.
        if (IsRun && !IsDead)
            MoveData!.UpdatePos(BaseData.Position.X, BaseData.Position.Z);
        // Outside the check of IsRun, so this is called for the stopped and the dead too.
        PVPSkillMgr.CastBattleStart(this, (PVPDatas)datas);
    }

    public override void OnEntityCreate(PVPDatas datas)
    {
        if (GetComp<PVPComClone>() is not { } clone)
            return;

        // Its general has fallen while it was on its way.
        if (IsDead)
            datas.AddDelete(this);

        clone.LifeStartFrame = Now;
        // Only a clone has a parent, so a general who merely owns clones gets no timer. Now is
        // read when the timer fires, not when it is set.
        if (clone.CloneParent != null)
            BattleModel.Instance.RunFrameWithSelfTimer(clone.CloneLifeTime, _ => BaseData.SetDisappear(Now), null, this);
    }

    /// <summary>His images go with him.</summary>
    public void OnDie()
    {
        PVPController.Instance.CreateBattleEffectByCfgID(Const.PVP_EFFECT_ID_DIE, this, this, BaseData.Position);
        ClearClones();
    }

    public void AddCloneEntity(PVPEntity clone)
    {
        UtilBattle.Debug($"[AddCloneEntity] AddHp {this} {ID}");
        // Without the component the clone is not listed, and ClearClones will not reach it.
        GetComp<PVPComClone>()?.cloneList.Add(clone);
    }

    public void ClearClones()
    {
        if (GetComp<PVPComClone>() is not { } clones)
            return;

        foreach (var clone in clones.cloneList)
        {
            clone.SetAsDead();
            // Uses the clone's own clock, which need not agree with that of its general. The list
            // is not emptied here, only on dispose.
            clone.BaseData.SetDisappear(clone.Now);
        }
    }

    /// <summary>He leaves the field. He may come back: he is not given back to the factory.</summary>
    public override void Clear(PVPDatas datas)
    {
        GetBuff()?.Clear(this, datas);
        MoveData?.Clear();
        ForceClearBuffEffect();
        GetComp<PVPComBulletCollection>()?.Clear();
    }

    public override void OnGotDelete()
    {
        if (GetComp<PVPComClone>() is { DeleteFx: not 0 } clone)
        {
            PVPController.Instance.CreateFxAtPosById(null, BaseData.Position, clone.DeleteFx, null);
            // Set to 0 so that a second call does not play the effect again.
            clone.DeleteFx = 0;
        }

        MoveData?.Clear();
    }

    protected override void OnDispose()
    {
        // The shared state is reset first, then that of the general. Each part of the class clears
        // its own fields, so a new field belongs in the method of its part.
        base.OnDispose();
        StationItem = null;
        ClearHealth();
        ClearLooks();
    }
}
