/*
 * Holds compile-time text that models, object templates and pools are looked up by. Template paths
 * are joined from a folder path and the shared ending while compiling, so NormalHpBar is
 * "Battle/UI/NormalHp.tmpl". Being constants, the values are copied into each assembly that uses
 * them, and such an assembly must be rebuilt after a change. Two names may carry the same text, so
 * the text alone does not tell which name was meant.
 */
namespace Brenk;

/// <summary>Names that models, templates and pools are known by.</summary>
public static class ConstString
{
    public const string GameName = "一壶守山";

    /// <summary>What the files of object templates end with.</summary>
    public const string Template = ".tmpl";

    // Clips of a model.
    public const string Idle = "stand";
    public const string Move = "run";
    /// <summary>
    /// Same clip as Idle: a falling model plays "stand", and comparing clip names cannot tell the
    /// two apart.
    /// </summary>
    public const string Fall = "stand";
    public const string Dead = "die";
    public const string Attack = "attack";
    public const string Hurt = "hurt";
    public const string Hurt02 = "hurt_02";
    public const string ActiveSkill = "skill";
    public const string Born = "born";
    public const string Stunned = "stun";
    public const string Act = "act";
    public const string AlterShape = "alterShape";
    public const string AlterShapeHide = "alterShapeHide";

    // Nodes of a model.
    public const string BodyName = "body";
    public const string ShotName = "shot";
    public const string TopName = "top";
    public const string HitName = "hit";
    public const string BottomName = "bottom";
    public const string TurnName = "turn";
    /// <summary>
    /// A different node from HitName: "HitMark" against "hit". Ordinary string comparison minds the
    /// case, so the capitals belong to the name, as do the leading underscores of the two weapon
    /// nodes below.
    /// </summary>
    public const string HitMarkName = "HitMark";
    public const string WeaponLeft = "_weaponLeft";
    public const string NewWeapon = "newWeapon";
    public const string WeaponRight = "_weaponRight";

    // Templates of the battles.
    public const string NormalHpBar = "Battle/UI/NormalHp" + Template;
    /// <summary>
    /// Same path as NormalHpBar, yet written out again: changing one leaves the other as it was.
    /// </summary>
    public const string CustomHpBar = "Battle/UI/NormalHp" + Template;
    public const string EliteHpBar = "Battle/UI/EliteHp" + Template;
    public const string BossHpBar = "Battle/UI/BossHp" + Template;
    public const string PVPHpBar = "Battle/UI/PVPHp" + Template;
    public const string NPCHpBar = "Battle/UI/NPCHp" + Template;
    /// <summary>
    /// Here the file name itself ends in "HpBar", while the bars above end in "Hp".
    /// </summary>
    public const string SpecialHpBar = "Battle/UI/SpecialMonsterHpBar" + Template;
    public const string ChantBar = "Battle/UI/ChantBar" + Template;
    public const string KillPrefab = "Battle/UI/kill" + Template;
    public const string RedPrefab = "Battle/UI/red" + Template;
    public const string ShadowPrefab = "Battle/Role/yingzi" + Template;
    public const string ShadowPrefabBattle = "Battle/Role/yingziPVPBattle" + Template;
    public const string AngerPrefab = "Battle/Pendant/effect_nuqi" + Template;

    // Pools.
    public const string PoolNodeName = "Node";
    /// <summary>
    /// A pool is known by its text alone, as ThreadQueueItem shows: it gives the same name when it
    /// takes an object and in GetPoolType. Keep the texts distinct, or two kinds of object would
    /// share one name.
    /// </summary>
    public const string PoolResourceQueueItemName = "ResourceQueueItem";
    public const string PoolTimeInfoName = "TimeInfo";
    public const string PoolFrameInfoName = "FrameInfo";
    public const string PoolBattleTimerInfo = "BattleTimerInfo";
    public const string PoolResourceName = "Resource";
    public const string PoolBattleTipItem = "BattleTipItem";
    /// <summary>
    /// From here on some texts keep the "Pool" of their constant and others drop it, so the value
    /// cannot be guessed from the name.
    /// </summary>
    public const string PoolAttributeEffect = "PoolAttributeEffect";
    public const string PoolComCurve = "PoolComCurve";
    public const string PoolAssetRes = "AssetRes";
    public const string PoolAssetAB = "AssetAB";
    public const string PoolAssetResEditor = "AssetResEditor";
    public const string PoolBundle = "PoolBundle";
    public const string PoolResourceCallback = "PoolResourceCallback";
    public const string PoolDownloadTexture = "PoolDownloadTexture";

    public const string GuideDragData = "GuideDragData";
    public const string ModelResData = "ModelResData";

    // What a unit does by itself.
    public const string AIMove = "Move";
    /// <summary>
    /// Not a clip: the clip for moving is Move, "run".
    /// </summary>
    public const string AIMoveForward = "MoveForward";
}
