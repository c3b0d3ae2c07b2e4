namespace Brenk;

/// <summary>When a skill is cast.</summary>
public enum eSkillTriggerType
{
    NormalSkill = 0,             // whenever its turn comes
    ProbabilitySkill = 1,        // now and then in place of the usual one, by its probability
    DieSkill = 2,                // as its owner falls
    BattleStart = 3,             // once, when the contest begins
    DeadlyHit = 4,               // when a hit would be the last
    BuffHpTrigger = 5,           // buffs at low health: cdPoint has pairs, percent and buff
    CastTrigger = 6,             // the same with skills
    Active = 7,                  // a trick: at the word of the player
    Passive = 8,                 // answers what happens, by its type
    HpChangeTriggerSkill = 9,    // each time that consumehp percent of health are lost
    Round = 10,                  // in its place of a round that scripts lay out
    Null = 999,                  // never by itself
    EndPointSingleUse = 1001,    // by night, once, also of the tea jar
    EndPointDamageSkill = 1002,  // of the tea jar, when it loses tea
    CDSkills = 1003,             // in the contest, whenever its waitTime is over
    ArtifactSkill = 1500,        // of nobody on the field: scripts cast it
    HpTriggerSkill = 2000,       // others cast it
}
