namespace Brenk;

/// <summary>
/// The kinds of skills: up to 38 for the night watch, from 102 on for the contest, where any other number is a plain attack.
/// </summary>
public enum eSkill
{
    // By night
    SkillRangedAttack = 2,                 // one shot at one target
    SkillBuff = 4,                         // gives its buffs to all whom it chooses
    SkillSummon = 5,                       // calls guests, by its row of CfgSummon
    SkillInfectAttack = 6,                 // hunts one after the other until nobody is left
    SkillSummonObstacle = 7,               // puts something in the guests' way
    SkillRepeat = 8,                       // several shots in one cast
    SkillDevour = 9,                       // takes the health of guests near by for itself
    SkillSummonGate = 10,                  // opens a shorter way for guests
    SkillSummonAlly = 11,                  // calls a friend, who stays for a while
    SkillManyBullet = 12,                  // a shot at each of its targets
    SkillSpawn = 13,                       // throws somebody ahead on the lane
    SkillSacrifice = 14,                   // SkillDevour, and nobody can hurt the caster meanwhile
    SkillFlyAndSummon = 15,                // calls guests and flies on to the next of its places
    SkillSelfDestroy = 16,                 // ends the caster, who may leave others behind
    SkillSpawnAffectOnGrid = 17,           // lays a trail of places ahead on the lane
    SkillLaser = 18,                       // a beam that burns a moment later
    SkillSummonAffect = 19,                // lays places on the lanes, one after the other
    SkillTriggerSummonMonster = 20,        // calls wave after wave of guests
    SkillMultipleBullet = 21,              // a burst of shots, shared out among its targets
    SkillScrapeByDirection = 22,           // sweeps over the field and hits whatever is in the way
    SkillScrapeHorizontal = 23,            // sweeps in from the left edge of the field
    SkillScrapeByTargetDirection = 24,     // sweeps to where its target was
    SkillIncludeSkill = 25,                // shoots, and every so often casts atkCountSkill instead
    SkillMultipleAOE = 26,                 // a salvo on the place that was aimed at
    SkillScrapeEightDir = 27,              // sweeps out of one place in eight directions
    SkillLifeLink = 28,                    // the caster shares his health with the next guest
    SkillFanSplit = 29,                    // narrow fans of five bullets while the cast lasts
    SkillCreateAffectAtBirthPoint = 30,    // lays places where guests appear
    SkillSpawnAtPos = 31,                  // throws somebody to the beginning of a lane
    SkillFanScrapeByTargetDirection = 32,  // sweeps in a fan to where its target was
    SkillResurrection = 33,                // calls guests back to life
    SkillMonsterBreathing = 34,            // gives its buffs while the caster cannot be seen
    SkillScrapeByTarget = 35,              // sweeps to where its target is by then
    SkillBoomerangScrape = 36,             // sweeps out and comes back
    SkillSpinningBall = 37,                // balls that circle the caster on their way out and back
    SkillScrapeByFaceToDirection = 38,     // sweeps to where the caster looks

    // In the contest
    PVPSkillHeal = 102,                         // heals its targets
    PVPSkillSelfmutilation = 103,               // gives own health to take some from its targets
    PVPDieSkillSelfExplode = 104,               // bursts as the caster falls
    PVPSkillSetHp = 105,                        // brings the fallen back and gives its buffs
    PVPSkillMissileAttack = 106,                // one missile after the other, at each target once
    PVPSkillMultipleAttack = 107,               // one volley after the other
    PVPDieSkillReborn = 108,                    // the first time, the caster does not fall
    PVPSkillMissileAttackFixBulletCount = 109,  // so many missiles, each at anybody
    PVPSkillAngel = 110,                        // whoever it meets may live on when he falls
    PVPSkillSpecialAttack = 111,                // some missiles at each target, the backmost first
    PVPSkillSetHpTriggers = 112,                // sets off others at some thresholds of health
    PVPSkillAttackFixBulletCount = 113,         // so many bullets, each at anybody
    PVPSkillScrapeBullet = 114,                 // sweeps out and back through each target
    PVPSkillCloneSelf = 115,                    // images of the caster fight beside him
    PVPSkillCreateOrThrowBullet = 116,          // gathers bullets with one cast and throws them with the next
    PVPSkillAOEBulletByBulletCollection = 117,  // the more bullets he holds, the more fly
    PVPDieSkillRebornWithClear = 118,           // with luck the caster comes back, free of all buffs

    // In the contest, set off by something
    PassiveSkillRandomReduceActiveSkillCD = 1000,        // after a skill by chance: tricks are ready sooner
    PassiveSkillTriggerRepeatCurSkill = 1001,            // after a skill by chance: it may come again
    PassiveSkillTriggerBulletColletionAddBuff = 1002,    // bullets that he gathers bring buffs
    PassiveSkillTriggerForceNextCast = 1003,             // after a skill by chance: another kind may follow
    PassiveSkillTriggerAddBuffToOtherSideTarget = 1004,  // after a hit: buffs for whom he hit
    PassiveSkillAntiAttack = 1005,                       // when hurt: strikes back
    PassiveAddHpTriggerBuffTarget = 1006,                // when healed: buffs for its targets
    PassiveEnemyDeadAddBuff = 1007,                      // when a rival falls: buffs for its targets
    PassiveCastProbabilitySkillAddBuff = 1008,           // after a skill by chance: buffs for himself
    PassiveHurtAddBuff = 1009,                           // when hurt, with luck: buffs for himself
    PassiveHurtCriticallyAddBuff = 1010,                 // after a critical hit on him: buffs for himself
    PassiveGetAttackAddBuff = 1011,                      // when he loses health, with luck: buffs for himself
    PassiveGetAttack = 1012,                             // when he loses health: its triggetEffectIDList, as often as count says
}
