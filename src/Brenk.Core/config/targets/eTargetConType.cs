namespace Brenk;

/// <summary>Conditions that choose targets on the night watch.</summary>
public enum eTargetConType
{
    [BattleTargetSelect("留下攻击范围内的")] eConAttackRange = 0,  // keeps who is in range
    [BattleTargetSelect("留下能攻击到且没有死亡的")] eConIsAttackAndDead = 1,  // keeps who can be attacked and lives
    [BattleTargetSelect("走得最远的排在前面")] eConLast = 2,  // first, who has come farthest on the lane
    [BattleTargetSelect("加入敌方")] eConUnSameSide = 3,  // adds the other side
    [BattleTargetSelect("留下没有死亡的")] eConUnDead = 4,  // keeps who lives
    [BattleTargetSelect("只取集火目标")] eConFireTarget = 5,  // only whom the player has marked
    [BattleTargetSelect("加入自己")] eConSelf = 6,  // adds the owner
    [BattleTargetSelect("最近的排在前面")] eConNearest = 7,  // first, who is nearest
    [BattleTargetSelect("只取前几个")] eConNumber = 8,  // keeps the first num
    [BattleTargetSelect("去掉指定防御类型的")] eComIsExclude = 9,  // drops the kinds of defence in targetTypes
    [BattleTargetSelect("随机取几个")] eConInRangeRandom = 10,  // keeps some by chance
    [BattleTargetSelect("有目标时换成自己")] eConReturnSelf = 11,  // the owner, if there is anybody
    [BattleTargetSelect("去掉子弹已经打过的")] eConSelectUnAttacked = 12,  // drops whom the bullet has hit
    [BattleTargetSelect("加入敌方的场地物")] eConSelectAffect = 13,  // adds what the other side has laid on the field
    [BattleTargetSelect("留下指定类型的怪物")] eConSelectMonsterType = 14,  // keeps the guests in monsterTypes
    [BattleTargetSelect("加入己方")] eConSelectSameSize = 15,  // adds the owner's side
    [BattleTargetSelect("留下没有死亡的")] eConIsDead = 16,  // keeps who lives, too
    [BattleTargetSelect("加入所有塔")] eConTower = 17,  // adds all helpers
    [BattleTargetSelect("去掉自己")] eExcludeSelf = 18,  // drops the owner
    [BattleTargetSelect("目标数量随机")] eNumberRandom = 19,  // num becomes a matter of chance
    [BattleTargetSelect("留下第一次爆炸范围内的")] eAttackRangeFromFirstDamage = 20,  // keeps who is around the first hit of a bullet that jumps on
    [BattleTargetSelect("去掉箱子")] eConIsNotBox = 21,  // drops boxes
    [BattleTargetSelect("按怪物类型排序")] eConSortByMonsterType = 22,  // first, guests of the lowest kind
    [BattleTargetSelect("留下可以复活的")] eConResurectable = 23,  // keeps who can come back to life
    [BattleTargetSelect("去掉不动的怪物")] eConExcludeStaticMonster = 24,  // drops guests that never walk
}
