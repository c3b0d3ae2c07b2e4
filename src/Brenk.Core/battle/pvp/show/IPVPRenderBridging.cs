/*
 * Separates the running contest from its picture: an implementation is reached through
 * PVPRenderCtrl.Instance, is told what happens and is asked for a few points, a curve or a node.
 * The reports return nothing, so the caller does not learn what was shown. PVPNoBridging
 * implements it without any picture, so a caller must also get along with its plain answers.
 */
namespace Brenk;

/// <summary>What the contest shows, and the few things that it asks its views. No answer may decide a rule.</summary>
public interface IPVPRenderBridging
{
    // Questions.
    bool ContainsById(int id);
    /// <summary>
    /// The owner may be null and an answer is due even then; PVPNoBridging gives the zero vector.
    /// </summary>
    Vector3 GetPointForEffect(PVPEntity? owner, int targetId, int point);
    /// <summary>
    /// No datas come with this call, so an implementation has to find the target by itself;
    /// GetTipTextPoint is handed them.
    /// </summary>
    Vector3 GetPoint(int targetId, int point);
    Vector3 GetTipTextPoint(int targetId, PVPDatas datas);

    /// <summary>A node of the scene.</summary>
    object? GetPointTrans(int targetId, int point);
    /// <summary>
    /// The list may be null, the result may not. PVPComKnock takes its curve straight from
    /// UtilBattle, so another implementation here does not change how it throws somebody.
    /// </summary>
    Curve CreateCurveFromConfig(List<object>? motionCurve);

    // Views.
    void Init();

    /// <summary>The battle is over. Whoever is left stays to be seen until <see cref="Clear"/>.</summary>
    void End(PVPDatas datas);
    void Clear();
    void ClearCamRes();
    void SetDefaultCapacity(int size);
    void Add(PVPEntity en, PVPDatas datas);
    void Remove(PVPEntity en);
    void UpdateRender(PVPDatas datas);
    void PreshowShowModelAtPos(PVPEntity entity, float posX, float posY, float posZ,
        float scaleX, float scaleY, float scaleZ, float eularX, float eularY, float eularZ);
    void PreshowHide(PVPEntity entity, int effectID);
    void PlayAnim(int id, string animName);
    void Cheer(int id);
    void ShowLastFall(PVPEntity fallen);
    void RunPVPActionKnock(PVPEntity en, PVPDatas datas);
    void UpdateRotation(PVPEntityRole en, PVPDatas datas);
    void FaceToTarget(PVPEntity en, int target, PVPDatas datas);
    void FaceToAttackTarget(PVPEntity en, List<int> targetList, PVPDatas datas);

    // The half pause.
    void DoSkillHalfPauseFx(PVPEntity entity, PVPSkillBase skill, PVPDatas datas);
    void StopOtherAnimation(PVPEntity entity, PVPSkillBase skill, PVPDatas datas);
    void PauseAllRender(bool isPause);
    void ClearPause();
    void RefreshHeroPauseState(SlotMap<PVPEntity> heros);
    void RefeshHeroPauseStateSingle(PVPEntity hero);
    void AddMaskAttribute(int id, int targetLayer);
    void AddMaskAttributeFxLayer(int id);
    void HandlerRenderEventSetLayerFxLayer(int id);
    void TryAddHalfPauseMaskOnDamage(PVPSkillBase skill, PVPEntity from, int targetID, PVPDatas datas);
    void ShowActiveSkillBg(int tribal);
    void HideActiveSkillBg();
    void AddHalfPauseDamage(PVPEntity en, int damage);
    void ResetHalfPauseDamage();
    void CheckHalfPauseTotalDamage();

    // Texts, time, cameras.
    void ShowPVPDamgeText(int frame, PVPEntity en, eDamageTextType type, int damage, ISkillAdpator? sourceSkill);
    void ShowTip(string strTip);
    void ShowRedUIItem();
    void ShowFloatEffect(int id);
    void AddKill(PVPEntity attack, PVPEntity defense);
    void CheckShowSkillCastInfo(PVPEntity en, PVPSkillBase skill);
    void SetTimeScale(float scale);
    void SkipEntryCamera();
    void RestartEntryCamera(bool isStartPVPWhenFinish);
}
