/*
 * Serves as the bridge when there are no views, and is what PVPRenderCtrl.Instance holds at first.
 * Questions about points are answered from the positions of the entities, with the zero vector
 * where there is no entity, and reports are dropped without storing anything. The methods are
 * virtual, so a derived class can show one part and leave the rest. Its override of an empty
 * method loses nothing by not calling the base.
 */
namespace Brenk;

/// <summary>
/// A contest that nobody sees. It knows where everybody stands. Its views see for themselves who rests, who is lit during a
/// trick and when the camera may go home, so the operations about that stay empty in the game, too: ClearCamRes,
/// SetDefaultCapacity, StopOtherAnimation, ClearPause, RefreshHeroPauseState, RefeshHeroPauseStateSingle, AddMaskAttribute,
/// AddMaskAttributeFxLayer, HandlerRenderEventSetLayerFxLayer, SkipEntryCamera and RestartEntryCamera.
/// </summary>
public class PVPNoBridging : IPVPRenderBridging
{
    /// <summary>
    /// False even for an entity that was handed to Add, since Add keeps nothing.
    /// </summary>
    public virtual bool ContainsById(int id) => false;
    /// <summary>
    /// Only the owner counts: targetId and point are ignored, so every point of a body is the same
    /// place.
    /// </summary>
    public virtual Vector3 GetPointForEffect(PVPEntity? owner, int targetId, int point) => owner?.BaseData.Position ?? default;
    /// <summary>
    /// Reads the datas that PVPController holds at the moment, so its instance must be there. A
    /// target unknown to them gives the zero vector.
    /// </summary>
    public virtual Vector3 GetPoint(int targetId, int point) => PVPController.Instance.DatasInstance.Get(targetId)?.BaseData.Position ?? default;
    /// <summary>
    /// Unlike GetPoint it asks the datas it is given, which need not be those of PVPController.
    /// </summary>
    public virtual Vector3 GetTipTextPoint(int targetId, PVPDatas datas) => datas.Get(targetId)?.BaseData.Position ?? default;
    /// <summary>
    /// There is no scene and so no node: a caller has to cope with null.
    /// </summary>
    public virtual object? GetPointTrans(int targetId, int point) => null;
    /// <summary>
    /// A real curve even without views, because the result may not be null and a caller can go on
    /// to evaluate it.
    /// </summary>
    public virtual Curve CreateCurveFromConfig(List<object>? motionCurve) => UtilBattle.CreateCurveFromConfig(motionCurve);

    public virtual void Init() { }
    public virtual void End(PVPDatas datas) { }
    public virtual void Clear() { }
    public virtual void ClearCamRes() { }
    public virtual void SetDefaultCapacity(int size) { }
    public virtual void Add(PVPEntity en, PVPDatas datas) { }
    public virtual void Remove(PVPEntity en) { }
    public virtual void UpdateRender(PVPDatas datas) { }
    public virtual void PreshowShowModelAtPos(PVPEntity entity, float posX, float posY, float posZ,
        float scaleX, float scaleY, float scaleZ, float eularX, float eularY, float eularZ) { }
    public virtual void PreshowHide(PVPEntity entity, int effectID) { }
    public virtual void PlayAnim(int id, string animName) { }
    public virtual void Cheer(int id) { }
    public virtual void ShowLastFall(PVPEntity fallen) { }
    public virtual void RunPVPActionKnock(PVPEntity en, PVPDatas datas) { }
    public virtual void UpdateRotation(PVPEntityRole en, PVPDatas datas) { }
    public virtual void FaceToTarget(PVPEntity en, int target, PVPDatas datas) { }
    public virtual void FaceToAttackTarget(PVPEntity en, List<int> targetList, PVPDatas datas) { }

    public virtual void DoSkillHalfPauseFx(PVPEntity entity, PVPSkillBase skill, PVPDatas datas) { }
    public virtual void StopOtherAnimation(PVPEntity entity, PVPSkillBase skill, PVPDatas datas) { }
    public virtual void PauseAllRender(bool isPause) { }
    public virtual void ClearPause() { }
    public virtual void RefreshHeroPauseState(SlotMap<PVPEntity> heros) { }
    public virtual void RefeshHeroPauseStateSingle(PVPEntity hero) { }
    public virtual void AddMaskAttribute(int id, int targetLayer) { }
    public virtual void AddMaskAttributeFxLayer(int id) { }
    public virtual void HandlerRenderEventSetLayerFxLayer(int id) { }
    public virtual void TryAddHalfPauseMaskOnDamage(PVPSkillBase skill, PVPEntity from, int targetID, PVPDatas datas) { }
    public virtual void ShowActiveSkillBg(int tribal) { }
    public virtual void HideActiveSkillBg() { }
    /// <summary>
    /// No sum is kept, so ResetHalfPauseDamage and CheckHalfPauseTotalDamage have nothing to do
    /// here either.
    /// </summary>
    public virtual void AddHalfPauseDamage(PVPEntity en, int damage) { }
    public virtual void ResetHalfPauseDamage() { }
    public virtual void CheckHalfPauseTotalDamage() { }

    public virtual void ShowPVPDamgeText(int frame, PVPEntity en, eDamageTextType type, int damage, ISkillAdpator? sourceSkill) { }
    public virtual void ShowTip(string strTip) { }
    public virtual void ShowRedUIItem() { }
    public virtual void ShowFloatEffect(int id) { }
    public virtual void AddKill(PVPEntity attack, PVPEntity defense) { }
    public virtual void CheckShowSkillCastInfo(PVPEntity en, PVPSkillBase skill) { }
    /// <summary>
    /// The scale is dropped, so a contest without views does not become slower or faster through
    /// this call.
    /// </summary>
    public virtual void SetTimeScale(float scale) { }
    public virtual void SkipEntryCamera() { }
    public virtual void RestartEntryCamera(bool isStartPVPWhenFinish) { }
}
