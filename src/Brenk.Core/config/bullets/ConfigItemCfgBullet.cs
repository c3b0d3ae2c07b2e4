namespace Brenk;

/// <summary>One kind of bullet. Times are seconds.</summary>
public sealed class ConfigItemCfgBullet : IConfigItem
{
    public float moveSpeed { get; init; }
    public int point { get; init; }                     // of the attacker, where it starts
    public int res { get; init; }                       // its look
    [Enum(typeof(ePVPBulletType))] public int bulletType { get; init; }  // the contest alone
    public int isAOE { get; init; }                     // 0 one target, 1 an area, 2 jumps on, 3 a rocket
    [Enum(typeof(eRangeType))] public int aoeRangeType { get; init; }
    public int aoeRangeHeight { get; init; }
    public int aoeRangeWidth { get; init; }
    public int aoeRangeWidthMax { get; init; }          // it grows to this
    public List<float>? spList { get; init; }           // what it does besides: kind and numbers
    public List<int>? bomb { get; init; }               // hangs on its target, as bomb of a skill
    public int motion { get; init; }
    public List<object>? motionCurve { get; init; }     // how high it flies: [time, value, in, out]
    public int affect { get; init; }                    // row of CfgAffect, see isDamageAffect and isExplodeAffect
    public int explode { get; init; }                   // row of CfgAudio
    public List<int>? effect { get; init; }             // rows of CfgEffect where it lands
    public int knockProbability { get; init; }          // percent
    public int knock { get; init; }                     // rows of CfgKnock, this and deadKnock
    public int deadKnock { get; init; }
    public int bounceTaget { get; init; }               // row of CfgTarget for the next jump
    public int explodeTarget { get; init; }             // row of CfgTarget for whom it hits
    public int targetType { get; init; }                // of an area: 1 at the target, 2 at its place, 3 with the attacker, 4 where he stands
    public int ejectionTarget { get; init; }            // most jumps
    public float firstHurtRate { get; init; }           // times the damage; 0: none
    public float hurtDeclineCoefficient { get; init; }  // less with each jump
    public int deadHurt { get; init; }
    public int isDamageAffect { get; init; }            // 1: affect lies at each whom it hits
    public int isExplodeAffect { get; init; }           // 1: affect lies where it lands
    public float delayTime { get; init; }               // before it starts
    public int bulletMark { get; init; }                // row of CfgHitMark
    public int shotPlaneDisappearSec { get; init; }
    [Enum(typeof(eBulletDisappearWay))] public int disappearWay { get; init; }
    public float reflectFactor { get; init; }
    public float ejectionTime { get; init; }            // from jump to jump
    public float reflectDelay { get; init; }
    public float reflectY { get; init; }
    public int dropSpawnMonsterID { get; init; }        // a guest that hatches from it
    public int cameraShakeID { get; init; }             // row of CfgCameraShake
    public int yOffSet { get; init; }
    public int bounceTargetSrc { get; init; }           // not 0: jumps only among those around the first hit
    public int linkBounce { get; init; }                // not 0: a line joins them
    public List<int>? spreadBuff { get; init; }         // radius, kind, row of CfgBuff
    public List<int>? aoeRndAffect { get; init; }       // row of CfgAffect, and for how many of those it hits
    public float boomerangDistance { get; init; }
    public int boomerangtime { get; init; }             // it waits so long before it turns
    public int boomerangNumber { get; init; }           // most turns
    public float spinningBallAngle { get; init; }
    public int isAddToShot { get; init; }
}
