/*
 * Carries the fight's events to what is drawn: models, texts, camera and clock. UpdateRender is
 * the path of a drawn frame: each general first has his queued tips shown and then his view
 * updated, the other entities follow, and pause and HUD come last. Single orders, such as clips,
 * facing or reserves, go to Views or mReserves, mostly through Try, so that a failure there does
 * not reach the caller. End brings the views to where the rules stand when a fight is over, while
 * Clear empties the state kept between frames.
 */
namespace Brenk;

/// <summary>Shows the contest in the scene. Nothing here may decide or disturb it: what fails is logged, and the fight goes on.</summary>
public sealed partial class PVPMotorBridging : PVPNoBridging
{
    readonly PVPPreshowMgr mReserves = new();

    /// <summary>
    /// Sets up what runs without a call from the fight: a look at the pause on every frame, and a
    /// repaint when a general's BattleForceColor changes. Owners of that attribute that are no
    /// PVPEntity are passed over, and so is a general without a view.
    /// </summary>
    public PVPMotorBridging()
    {
        Gamer.Get<CompTimer>()!.EveryFrame(1, _ => CheckPause());
        Facade.CtrlChannel.AddListener<AttributeBase>(ConstCtrl.BattleForceColor, (_, owner) =>
        {
            if (owner is PVPEntity general)
                Try(general, static general => Views.GetGeneral(general.ID)?.ShowColor());
        });
    }

    public static PVPRenders Views { get; } = new();

    static void Try<T>(T what, Action<T> show) => Shown.Try(what, show);

    public override void Init()
    {
        ConstApp.SetFps(ConstApp.BattleFrame);
        BattleTipMgr.Instance.Init();
    }

    /// <summary>After a skip they stand where it has led them. Numbers and words in the air end by themselves, unless a trick was cut off.</summary>
    public override void End(PVPDatas datas)
    {
        // IsDark is read before HideActiveSkillBg is called, since it tells whether a trick was
        // still being shown and has to be cut off.
        if (PVPActiveSkillBgMgr.Instance.IsDark)
            Try(0, static _ => CutOffTrick());
        HideActiveSkillBg();
        CheckPause();
        // The views are drawn once more from the final data before ClearOthers. With IsRender off
        // this does nothing.
        UpdateRender(datas);
        Try(Views, static views => views.ClearOthers());
        Try(0, static _ => BattleHud.ForgetNews());
        Try(0, static _ => SkillCastInfoAtk.HideTricks());
    }

    public override void Clear()
    {
        // Puts the clock back to its normal pace, so that a slowed or hastened fight does not
        // leave its scale behind.
        SetTimeScale(1);
        Shown.Forget();
        (mTotal, mTrick) = (default, null);
        mEscapes.Clear();
        // Places is static, so places taken in this contest would otherwise outlast it.
        Places.Clear();
        Try(mCamera, static camera => camera.GoBack());
        Try(mReserves, static reserves => reserves.Clear());
        Try(Views, static views => views.Clear());
        Try(Stage.Current, static stage => stage.Clear());      // its smoke, lines and words
        Try(BattleTipMgr.Instance, static tips => tips.Clear());
    }

    // Where something is. Whoever has no model yet is where the rules have him.

    public override bool ContainsById(int id) => Views.Get(id) != null;
    public override object? GetPointTrans(int targetId, int point) => Views.GetPointTrans(targetId, point);
    /// <summary>
    /// A null from Views leads to the base class's answer, so a caller gets a point even before the
    /// model is there.
    /// </summary>
    public override Vector3 GetPoint(int targetId, int point) => Views.GetPoint(targetId, point) ?? base.GetPoint(targetId, point);
    public override Vector3 GetPointForEffect(PVPEntity? owner, int targetId, int point) => Views.GetPoint(targetId, point) ?? base.GetPointForEffect(owner, targetId, point);

    // The views.

    public override void Add(PVPEntity en, PVPDatas datas) => Try(en, static en => Views.Add(en));
    public override void Remove(PVPEntity en) => Try(en, static en => Views.Remove(en));

    public override void UpdateRender(PVPDatas datas)
    {
        if (!PVPController.IsRender)
            return;

        foreach (var general in datas.AttackGenerals)
            Update(general);
        foreach (var general in datas.DefenseGenerals)
            Update(general);
        for (var i = 0; i < datas.Others.Count; i++)
            Views.OnUpdate(datas.Others.GetIndex(i));
        Views.CheckPause();         // the darkness behind a skill must not be drawn over those who stand out from it
        BattleHud.FrameDone();
    }

    void Update(PVPEntity general)
    {
        // The texts run inside Try and the view is updated after it, so a text that fails does not
        // keep the general from moving. The tuple hands over this object because a static lambda
        // can capture nothing.
        Try((Me: this, general), static tips => tips.Me.ShowTips(tips.general));
        Views.OnUpdate(general);
    }

    public override void PlayAnim(int id, string animName) =>
        Try((id, animName), static clip => Views.GetGeneral(clip.id)?.ComAnimation?.PlayFromStart(clip.animName));

    public override void Cheer(int id) => Try(id, static id => Views.GetGeneral(id)?.Cheer());

    /// <summary>
    /// Leans the camera to the position the rules hold for him, not to a point of his model, so it
    /// needs no view.
    /// </summary>
    public override void ShowLastFall(PVPEntity fallen)
    {
        Try((mCamera, fallen), static fall => fall.mCamera.LeanTo(fall.fallen.BaseData.Position));
        Try(BattleUIMgr.Instance, static notices => notices.Hide<RedUIItem>());
    }

    public override void FaceToTarget(PVPEntity en, int target, PVPDatas datas) =>
        Try((en, target, datas), static face => Views.GetGeneral(face.en.ID)?.FaceToTarget(face.target, face.datas));

    /// <summary>
    /// Only the first target counts. An empty list gives id 0, and if datas has nobody under that
    /// id the general falls back to the facing of his side.
    /// </summary>
    public override void FaceToAttackTarget(PVPEntity en, List<int> targetList, PVPDatas datas) => FaceToTarget(en, targetList is [var first, ..] ? first : 0, datas);
    public override void UpdateRotation(PVPEntityRole en, PVPDatas datas) => FaceToTarget(en, en.TargetData!.MoveTargetId, datas);

    /// <summary>He flies in a curve, over whatever he cannot walk on.</summary>
    public override void RunPVPActionKnock(PVPEntity en, PVPDatas datas)
    {
        if (!PVPController.IsRender || en.GetComp<PVPComKnock>() is not { KnockTotalFrames: > 0 } knock)
            return;

        // KnockFrames counts what is left: with 20 frames in total and 5 left, share is 0.75,
        // three quarters of the way from KnockStartPos to KnockEndPos.
        var share = 1 - (float)knock.KnockFrames / knock.KnockTotalFrames;
        var place = Vector3.Lerp(knock.KnockStartPos, knock.KnockEndPos, share);
        // Only the place on the ground is tested; the height of the curve is added afterwards. If
        // he cannot move there, or has no MoveData, his drawn position is not set in this call.
        if (en.MoveData?.IsCanMoveTo(place.X, place.Z) == true)
            en.SetRenderPos(place + Vector3.UnitY * (knock.KnockCurve?.At(share) ?? 0));
    }

    // Who waits beside the field.

    public override void PreshowShowModelAtPos(PVPEntity entity, float posX, float posY, float posZ,
        float scaleX, float scaleY, float scaleZ, float eularX, float eularY, float eularZ) =>
        Try(mReserves, reserves => reserves.ShowModelAtPos(entity, new Vector3(posX, posY, posZ), new Vector3(scaleX, scaleY, scaleZ), new Vector3(eularX, eularY, eularZ)));

    public override void PreshowHide(PVPEntity entity, int effectID) => Try(mReserves, reserves => reserves.HideModel(entity, effectID));

    public override void SetTimeScale(float scale) => Clock.Scale = scale;
}
