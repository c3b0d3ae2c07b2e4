namespace Brenk;

// What is to be seen and heard. Without pictures all of this makes nothing and answers null.
public sealed partial class PVPController
{
    public PVPEntityEffect? GetEffectAttrById(int effectId) => null;
    public PVPEntityEffect? GetEffectAttrFxConfig(SkillFxConfig config) => null;
    public PVPEntityEffect? CreateBattleEffect(PVPEntityEffect? effect, PVPEntity? atk, PVPEntity? def, Vector3 explosePos, PVPSkillBase? skill, float speedFactor) => null;
    public PVPEntityEffect? CreateBattleEffectByCfgID(int id, PVPEntity? atk, PVPEntity? def, Vector3 pos) => null;
    public PVPEntityEffect? CreateEffectOnEntityById(PVPEntity target, int fxId, PVPSkillBase? skill) => null;
    public PVPEntityEffect? CreateFxAtPosById(PVPEntity? atk, Vector3 pos, int effectId, PVPSkillBase? skill) => null;
    public PVPEntityEffect? CreateBuffEffect(int effectId, PVPEntity? atk, PVPEntity? def, PVPSkillBase? skill) => null;
    public PVPEntityEffect? CreateEffectAtPos(int effectId, Vector3 pos, int delay) => null;
    public void CreateExplodeEffect(PVPEntityBullet atk, Vector3 pos, int bullectId, PVPSkillBase? skill) { }
    public void CreateHit(PVPSkillBase? skill, PVPEntity? atk, PVPEntity defense, PVPComAttack attack) { }

    /// <summary>A bomb is no effect: it is there whether anybody looks or not.</summary>
    public PVPEntityHitBomb CreateEntityHitBomb(PVPEntity source, PVPEntity target) => DatasInstance.CreateEntity<PVPEntityHitBomb>();

    public void PlayAudio(int id)
    {
        if (id != 0 && IsRender)
            Stage.Current.Sound(id);
    }

    public void PlayCamShake(int shakeId, float delayTime) { }
    public void AddKill(PVPEntity attack, PVPEntity defense) => PVPRenderCtrl.Instance.AddKill(attack, defense);
}
