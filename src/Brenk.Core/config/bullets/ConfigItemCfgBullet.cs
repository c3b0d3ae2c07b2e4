namespace Brenk;

/// <summary>One kind of bullet. Times are seconds.</summary>
public sealed class ConfigItemCfgBullet : IConfigItem
{
    public float moveSpeed { get; init; }
    public int point { get; init; }
    public int res { get; init; }
    public int bulletType { get; init; }
    public int isAOE { get; init; }
    public int aoeRangeType { get; init; }
    public int aoeRangeHeight { get; init; }
    public int aoeRangeWidth { get; init; }
    public int aoeRangeWidthMax { get; init; }
    public List<float>? spList { get; init; }
    public List<int>? bomb { get; init; }
    public int motion { get; init; }
    public List<object>? motionCurve { get; init; }
    public int affect { get; init; }
    public int explode { get; init; }
    public List<int>? effect { get; init; }
    public int knockProbability { get; init; }
    public int knock { get; init; }
    public int deadKnock { get; init; }
    public int bounceTaget { get; init; }
    public int explodeTarget { get; init; }
    public int targetType { get; init; }
    public int ejectionTarget { get; init; }
    public float firstHurtRate { get; init; }
    public float hurtDeclineCoefficient { get; init; }
    public int deadHurt { get; init; }
    public int isDamageAffect { get; init; }
    public int isExplodeAffect { get; init; }
    public float delayTime { get; init; }
    public int bulletMark { get; init; }
    public int shotPlaneDisappearSec { get; init; }
    public int disappearWay { get; init; }
    public float reflectFactor { get; init; }
    public float ejectionTime { get; init; }
    public float reflectDelay { get; init; }
    public float reflectY { get; init; }
    public int dropSpawnMonsterID { get; init; }
    public int cameraShakeID { get; init; }
    public int yOffSet { get; init; }
    public int bounceTargetSrc { get; init; }
    public int linkBounce { get; init; }
    public List<int>? spreadBuff { get; init; }
    public List<int>? aoeRndAffect { get; init; }
    public float boomerangDistance { get; init; }
    public int boomerangtime { get; init; }
    public int boomerangNumber { get; init; }
    public float spinningBallAngle { get; init; }
    public int isAddToShot { get; init; }
}
