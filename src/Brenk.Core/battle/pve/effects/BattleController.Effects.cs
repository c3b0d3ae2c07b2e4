namespace Brenk;

// What is to be seen of it all.
public sealed partial class BattleController
{
    public AttributeEffect? CreateEffectAtPos(int effectId, Vector3 pos) => throw new NotImplementedException();
    public void CreateEffectLua(int effectID, int delay) => throw new NotImplementedException();

    // What a landing, a hit, a buff and a cast look like.
    public void CreateExplodeEffect(AttributeBullet atk, Vector3 pos, int skillId) => throw new NotImplementedException();
    public void CreateHit(AttributeEntity atk, AttributeEntity defense, int skillId) => throw new NotImplementedException();
    public AttributeEffect? CreateBuffEffect(int effectId, AttributeEntity? atk, AttributeEntity def) => throw new NotImplementedException();
    public void CreateAttackEffect(AttributeEntity atk, AttributeEntity? def, PVESkill skill) => UtilEffect.CreateAttackEffect(atk, def, skill);

    public void ShowEffectAtStartPoint(string effctName) => throw new NotImplementedException();
    public void AddAnimEffect(AttributeEntity attr, eAnimationState state, int effectId) => BattleModel.Instance.AddAnimEffect(attr, state, effectId);
    public void SetColorAutoRestore(AttributeEntity def) => throw new NotImplementedException();

    public void PlayCamShake(int shakeId, float delayTime) => throw new NotImplementedException();
    public void DelayShakeCamera(float time, float x, float z, float delay, Curve curve) => throw new NotImplementedException();

    /// <summary>The player has marked somebody for his towers, or takes the mark away.</summary>
    public void OnSetFire(AttributeEntity target) => throw new NotImplementedException();
    public void ClearSetFire() => throw new NotImplementedException();

    /// <summary>Pauses, and takes away all that lies and flies about.</summary>
    public void ClearBattleEffect() => throw new NotImplementedException();
    public void ClearBattleEffectNoLogic() => throw new NotImplementedException();
}
