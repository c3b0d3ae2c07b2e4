/*
 * Keeps what is needed to show an entity: its model path, animation, visibility, buff effects and
 * tips. Changing the animation or mVisible also sets IsModify, which marks the entity as changed.
 * Some values live in the attribute data, where the second argument of the getter is the default;
 * the others are plain fields, and ClearLooks resets those.
 */
namespace Brenk;

// What its view reads.
public abstract partial class AttributeEntity
{
    PVEBuffRotater? mBuffRotater;
    readonly List<BuffTextData> mBuffListTip = [];

    /// <summary>Its model.</summary>
    public string ViewAssetPath { get; set; } = "";
    public virtual string FormatViewAssetPath => ViewAssetPath;

    /// <summary>The pool that its views wait in.</summary>
    public string ObjectPoolPath => $"{ViewAssetPath}_{Category}";

    public eAnimationState CurAnimationState { get; set; } = eAnimationState.Idle;
    public override eAnimationState AnimationState => CurAnimationState;

    /// <summary>The clip of <see cref="eAnimationState.Other"/>.</summary>
    public string OtherAnimationName { get; set; } = "";

    /// <summary>
    /// CalAttribute sets it to MoveSpeed / BaseSpeed times the battle speed: slowed to half in a
    /// battle at speed 2, it plays at 1.
    /// </summary>
    public float mAnimationSpeed { get => GetBasicData(eAttribute.mAnimationSpeed, 1); set => SetBasicData(eAttribute.mAnimationSpeed, value); }
    public float AnimationSpeed => mAnimationSpeed;

    public override void SetAnimation(eAnimationState state)
    {
        // An attack may follow an attack, and the same state alone would not start the clip again.
        // PlayOther sets the flag itself for the same reason.
        if (state == eAnimationState.Attack)
            IsClearAnimation = true;
        IsModify = true;
        CurAnimationState = state;
    }

    public void ForceChangeAnimation(eAnimationState state) => SetAnimation(state);

    public bool mVisible
    {
        get => GetBoolData(eAttribute.mVisible, true);
        set
        {
            SetBoolData(eAttribute.mVisible, value);
            IsModify = true;
        }
    }

    /// <summary>Plays a clip of its own, from the beginning.</summary>
    public void PlayOther(string clip)
    {
        OtherAnimationName = clip;
        IsClearAnimation = true;
        SetAnimation(eAnimationState.Other);
    }

    /// <summary>Plays what a buff wants to be seen, once.</summary>
    public void PlayBuffAnim()
    {
        // An empty name means that nothing waits; it is emptied again below, so the next call
        // plays nothing.
        if (BuffAnimName == "")
            return;

        Stage.Current.PlayClip(this, BuffAnimName);
        BuffAnimName = "";
    }

    public void SetVisible(bool visible) => mVisible = visible;
    public bool IsHide => GetBuffValue(eAttribute.EndPointShowAndHide) > 0;
    /// <summary>
    /// Both must agree. The buff leaves mVisible alone, so when it ends the entity is as visible as
    /// it was set to be, and SetVisible(true) cannot show it before.
    /// </summary>
    public bool GetVisible() => mVisible && !IsHide;
    public void HideView() => mVisible = false;

    public bool NoRotation { get => GetBoolData(eAttribute.NoRotation, false); set => SetBoolData(eAttribute.NoRotation, value); }
    public bool NeedSetViewAsFxLayer { get => GetBoolData(eAttribute.NeedSetViewAsFxLayer, false); set => SetBoolData(eAttribute.NeedSetViewAsFxLayer, value); }
    public int MaskSkillId { get => GetIntData(eAttribute.MaskSkillId, 0); set => SetIntData(eAttribute.MaskSkillId, value); }

    /// <summary>A value that scripts keep here for the description of skills.</summary>
    public int astro { get => GetIntData(eAttribute.astro, 0); set => SetIntData(eAttribute.astro, value); }

    public void AddBuffEffect(int effectId, AttributeEntity? attacker, AttributeEntity? defender)
    {
        // Id 0 stands for no effect. The rotater is made with the first real one, so whoever never
        // gets an effect has none.
        if (effectId != 0)
            (mBuffRotater ??= new PVEBuffRotater()).AddBuffEffect(effectId, attacker, defender);
    }

    public void RemoveBuffEffect(int effectId)
    {
        if (effectId != 0)
            mBuffRotater?.RemoveBuffEffect(effectId);
    }

    public string BuffEffectStr() => mBuffRotater?.BuffEffectStr() ?? "";
    public virtual void ForceClearBuffEffect() => mBuffRotater?.ForceClearBuffEffect();

    public override void AddBuffTip(BuffTipData tipData, IBattleData datas) => mBuffListTip.Add(new BuffTextData(tipData.TipText, default));
    /// <summary>
    /// Hands out the list itself, no copy: ClearBuffTipList empties it for whoever still holds it.
    /// </summary>
    public List<BuffTextData> GetBuffTipList() => mBuffListTip;
    public void ClearBuffTipList() => mBuffListTip.Clear();

    /// <summary>Says these lines, each at its time.</summary>
    public void SetTimeBubbles(BubbleData? listBubble)
    {
        if (listBubble == null || BattleProxy.Instance.IsGuaji())
            return;

        foreach (var unit in listBubble.BubbleUnits)
            BattleController.Instance.GenBubbleCSByData(unit, ID, true);
    }

    /// <summary>
    /// Touches fields only. mVisible, mAnimationSpeed and the other values in the attribute data
    /// stay as they are.
    /// </summary>
    void ClearLooks()
    {
        mBuffRotater = null;
        mBuffListTip.Clear();
        ViewAssetPath = "";
        CurAnimationState = eAnimationState.Idle;
        OtherAnimationName = "";
    }
}
