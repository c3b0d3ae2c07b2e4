namespace Brenk;

/// <summary>Makes effects and puts them in their places.</summary>
public static class UtilEffect
{
    /// <summary>An effect on one entity alone.</summary>
    public static AttributeEffect? CreateEffectForAttr(int effectId, AttributeEntity atk) => CreateEffect(effectId, atk, atk, -1, default, 1);

    /// <summary>None while battles show no effects.</summary>
    public static AttributeEffect? CreateEffect(int effectId, AttributeEntity? atk, AttributeEntity? def, int skillId, Vector3 explosePos, float speedFactor) =>
        throw new NotImplementedException();

    /// <summary>What a cast looks like.</summary>
    public static void CreateAttackEffect(AttributeEntity atk, AttributeEntity? def, PVESkill skill) => throw new NotImplementedException();

    /// <summary>A plain effect, for real seconds.</summary>
    public static void ShowFxByResId(int resId, float showTime, Vector3 pos) =>
        Stage.Current.Effect(UtilBattle.GetEffectPathByResId(resId), pos, showTime);
}
