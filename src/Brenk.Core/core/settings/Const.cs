/*
 * Gathers fixed numbers, adjustable offsets and get-only switches in one static class without
 * logic. The three kinds behave differently when changed: a const is copied into the code that
 * uses it at compile time, so other assemblies must be rebuilt to see a new value. A get-only
 * property is read at run time, and a property with a setter is shared state that changes for all
 * its readers at once.
 */
namespace Brenk;

/// <summary>Numbers of the battles and their pictures, and the switches for testing them.</summary>
[Lua]
public static class Const
{
    public const float fEFFECT_CAM_DEPTH_BETWEEN_UI_FRONT_AND_BACK = 6;
    public const float fEFFECT_HIGH = 0.5f;
    public const float tCOLOR_ALTER_NORMAL_ATK_PRE = 0.2f;
    public const float tCOLOR_ALTER_NORMAL_ATK_SUR = 0.2f;
    /// <summary>
    /// Equals the two values above added together, 0.2 + 0.2 = 0.4, but nothing ties them, so a
    /// change to one does not carry over.
    /// </summary>
    public const float tCOLOR_ALTER_NORMAL_ATK_DURATION = 0.4f;
    public const float tTINY_TIP_TIME = 0.6f;
    public const float tREWARD_TIP_TIME = 0.3f;
    public const int AUTO_CAST_IN_GUA_JI_SCENE_INTERVAL = 90;
    public const bool IS_GUA_JI_CANT_ADD_ACTIVE_SKILL = false;
    public const bool IS_GUA_JI_CANT_DISPLAY_ACTIVE_SKILL_ENERGY = true;
    public const int PVP_EFFECT_ID_DIE = 230001002;
    public const int PVP_EFFECT_ID_SKILL = 800041;
    public const float SKILL_ARTIFACT_RATE_PVE_A = 126.6f;
    public const float SKILL_ARTIFACT_RATE_PVE_B = 1.47f;
    public const float SKILL_ARTIFACT_RATE_PVP_A = 104.5f;
    /// <summary>
    /// Same number as SKILL_ARTIFACT_RATE_PVE_B, yet held separately, so each can change alone.
    /// </summary>
    public const float SKILL_ARTIFACT_RATE_PVP_B = 1.47f;
    public const float AttackTurnAngle = 40;
    public const float ChangeShapeTime = 30;
    public const float DefaultAngle = 90;
    public const float TowerRotateFactorX = 10;
    public const float TowerRotateFactorY = 0.2f;
    public const float ChaseJudgeDistance = 1;
    public const int MAX_DAMAGE_TEXT_NUM = 30;
    public const float ENERGY_RECOVER_FRAMES = 1.1f;
    public const int CheckAutoSkillFrames = 15;
    public const int SkllComboBreakFrames = 60;
    public const int WandererChangeFrames = 60;
    public const float TowerChangeModelTime = 0.5f;
    public const int TowerChangeModelFxID = 6004;
    public const float FearMoveSpeedRatio = 1.5f;
    public const float PVP_SKILL_DAMAGE_FACTOR = 1;
    public const int MAP_WIDTH = 50;
    public const int MAP_HEIGHT = 40;

    /// <summary>
    /// A vector cannot be const, hence a property. It returns a copy of the struct, so one
    /// component cannot be set in place; assign a whole new vector.
    /// </summary>
    public static Vector3 vEFFECT_OFFSET { get; set; } = new(0, 0.5f, 0);
    public static Vector4 vPVP_BUFF_OFFSET { get; set; } = new(-0.1f, 0.1f, -0.1f, 0.1f);
    public static Vector3 vPVP_SCENE_UI_OFFSET { get; set; } = new(0, 1.5f, 0);
    public static int PVP_BUFF_INTERVAL { get; set; } = 30;

    /// <summary>
    /// From here on the members have no setter: turning one on means editing its value here.
    /// </summary>
    public static bool IS_TEST_BATTLE => false;
    public static int TestMonsterId => 0;
    public static int TestMonsterLine => 0;
    public static int TestMonsterHp => 0;
    public static bool IS_DONT_LOAD_SCENE => false;
    public static bool IsTestSkill => false;
    public static bool IS_ALL_SYS_OPEN => false;
    /// <summary>
    /// The only one of these get-only switches that is true.
    /// </summary>
    public static bool IsOpenGuide => true;
    public static int ForceGuideGroupID => 0;
    public static bool IsGuideCanBack => false;
    public static bool IsGuideAutoPlay => false;
    public static bool IsMotorEditor => false;
    public static bool IsDebug => false;
}
