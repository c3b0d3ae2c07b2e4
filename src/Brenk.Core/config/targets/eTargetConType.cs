namespace Brenk;

/// <summary>Conditions that choose targets on the night watch.</summary>
public enum eTargetConType
{
    [BattleTargetSelect("留下攻击范围内的")] eConAttackRange,
    [BattleTargetSelect("留下能攻击到且没有死亡的")] eConIsAttackAndDead,
    [BattleTargetSelect("走得最远的排在前面")] eConLast,
    [BattleTargetSelect("加入敌方")] eConUnSameSide,
    [BattleTargetSelect("留下没有死亡的")] eConUnDead,
    [BattleTargetSelect("只取集火目标")] eConFireTarget,
    [BattleTargetSelect("加入自己")] eConSelf,
    [BattleTargetSelect("最近的排在前面")] eConNearest,
    [BattleTargetSelect("只取前几个")] eConNumber,
    [BattleTargetSelect("去掉指定防御类型的")] eComIsExclude,
    [BattleTargetSelect("随机取几个")] eConInRangeRandom,
    [BattleTargetSelect("有目标时换成自己")] eConReturnSelf,
    [BattleTargetSelect("去掉子弹已经打过的")] eConSelectUnAttacked,
    [BattleTargetSelect("加入敌方的场地物")] eConSelectAffect,
    [BattleTargetSelect("留下指定类型的怪物")] eConSelectMonsterType,
    [BattleTargetSelect("加入己方")] eConSelectSameSize,
    [BattleTargetSelect("留下没有死亡的")] eConIsDead,
    [BattleTargetSelect("加入所有塔")] eConTower,
    [BattleTargetSelect("去掉自己")] eExcludeSelf,
    [BattleTargetSelect("目标数量随机")] eNumberRandom,
    [BattleTargetSelect("留下第一次爆炸范围内的")] eAttackRangeFromFirstDamage,
    [BattleTargetSelect("去掉箱子")] eConIsNotBox,
    [BattleTargetSelect("按怪物类型排序")] eConSortByMonsterType,
    [BattleTargetSelect("留下可以复活的")] eConResurectable,
    [BattleTargetSelect("去掉不动的怪物")] eConExcludeStaticMonster,
}
