namespace Brenk;

/// <summary>Conditions that choose targets on the night watch.</summary>
public enum eTargetConType
{
    eConAttackRange,
    eConIsAttackAndDead,
    eConLast,
    eConUnSameSide,
    eConUnDead,
    eConFireTarget,
    eConSelf,
    eConNearest,
    eConNumber,
    eComIsExclude,
    eConInRangeRandom,
    eConReturnSelf,
    eConSelectUnAttacked,
    eConSelectAffect,
    eConSelectMonsterType,
    eConSelectSameSize,
    eConIsDead,
    eConTower,
    eExcludeSelf,
    eNumberRandom,
    eAttackRangeFromFirstDamage,
    eConIsNotBox,
    eConSortByMonsterType,
    eConResurectable,
    eConExcludeStaticMonster,
}
