namespace Brenk;

/// <summary>One skill, for both battles. Times are seconds.</summary>
public sealed class ConfigItemCfgSkill : IConfigItem
{
    public int ActiveSkillBgIndex { get; init; }              // backdrop of a trick
    public float CamFocusDuration { get; init; }
    public float CamFocusDurationExit { get; init; }
    public float CamFocusDurationStay { get; init; }
    public float CamFocusFOV { get; init; }
    public float CamShakeDelayForHit { get; init; }
    public int CamShakeIdForHit { get; init; }
    public int ChantShow { get; init; }                       // 1: a bar shows how far it is charged
    public int CheckAddBullet { get; init; }                  // 1: may add bullets to those it has
    public float DebuffDamageIncreaseRate { get; init; }      // more damage to whom a debuff holds, by this rate
    public int ElfSkillTargetSide { get; init; }              // 1: an elf casts it over to the rivals
    public float IdleTime { get; init; }                      // the caster rests so long
    public int IsStartSkillWithEffect { get; init; }          // 1: its effect shows from the start
    public int KillEnergy { get; init; }                      // times the energy of whom it kills; below 2: once
    public int ObstacleId { get; init; }                      // row of CfgObstacle
    public float PVERatio { get; init; }
    public int RepeatChance { get; init; }
    public string? UIEffect { get; init; }
    public string? action { get; init; }                      // the caster's clip
    [Enum(typeof(eActiveSkillMaskType))] public int activeSkillMaskType { get; init; }
    public int addDamageByRatio { get; init; }                // percent more damage per step
    public int addDamageStep { get; init; }                   // percent that make a step
    public List<int>? allyBuff { get; init; }                 // rows of CfgBuff for friends within allyRadius
    public float allyRadius { get; init; }
    [SkillConfig] public int atkCountSkill { get; init; }     // another skill, for some kinds of atkCountType
    public int atkCountTrigger { get; init; }                 // how often, how many or how much, by atkCountType
    [NTrigger] public int atkCountType { get; init; }
    public float attackDuration { get; init; }
    public float attackInterval { get; init; }                // from bullet to bullet
    public float attackRange { get; init; }
    public List<int>? bomb { get; init; }                     // hangs on each enemy: row of CfgBullet, 0 if all hits count, hits until it bursts, how many
    public List<int>? buffArr { get; init; }                  // rows of CfgBuff for those it hits
    public List<int>? buffBefore { get; init; }               // rows of CfgBuff that work before the damage
    public List<float>? bulletInterval { get; init; }         // from each bullet to the next
    public List<int>? bulletList { get; init; }
    public int buttleId { get; init; }                        // its bullet
    public int cameraShakeID { get; init; }                   // row of CfgCameraShake
    public int castAudio { get; init; }                       // rows of CfgAudio, this and castVoice
    [CastType] public int castType { get; init; }
    public int castVoice { get; init; }
    public List<int>? cdPoint { get; init; }                  // numbers that mean what its kind makes of them
    public int cdType { get; init; }                          // how it gets ready: 0 by time, 1 by points, 2 by energy
    public int cellAffec { get; init; }                       // row of CfgAffect for each cell
    public int cellCount { get; init; }
    public List<int>? changeShape { get; init; }              // the caster's new look, its time and its skills
    public int color { get; init; }
    public float consumehp { get; init; }                     // percent of health, by its kind
    public int count { get; init; }                           // of bullets, hits or guests, by its kind
    public float crit_rate { get; init; }                     // times the damage of a critical hit
    public int damageId { get; init; }                        // row of CfgDamage
    [Enum(typeof(eAttackDamageType))] public int damageType { get; init; }
    public int deducthp { get; init; }                        // percent of that damage for the targets
    public float delayTime { get; init; }
    public string? editor_name { get; init; }
    public List<int>? effect { get; init; }                   // rows of CfgEffect at the caster
    public int effectStorage { get; init; }                   // row of CfgEffect while it charges
    public List<int>? firmDamage { get; init; }               // added damage, one number for each kind of defence
    [Enum(typeof(eDamageFormula))] public int formulatype { get; init; }
    public int gateID { get; init; }                          // row of CfgGate
    public int hitAffect { get; init; }                       // row of CfgAffect where it hits
    public List<int>? hitEffect { get; init; }                // rows of CfgEffect on whom it hits
    public int icon { get; init; }                            // of the trick, on its button
    public int iconFrame { get; init; }
    public int ignoreDodge { get; init; }                     // not 0: nobody escapes it
    public float implementTime { get; init; }                 // from the cast until the caster is free, then waitTime until the next
    public List<int>? killbuffArr { get; init; }              // rows of CfgBuff when it kills
    public int level { get; init; }
    public int limitOfReleaseTimes { get; init; }             // most casts in a battle
    public float maskTime { get; init; }
    public List<int>? movePoint { get; init; }                // birth points
    public List<int>? moveline { get; init; }                 // lines
    public string? name { get; init; }                        // said over whoever casts it; what comes too often has none
    public List<int>? passiveSkillGroup { get; init; }        // further skills that come with it
    public int probability { get; init; }                     // percent
    public int probabilitySubSkill { get; init; }             // percent, for atkCountSkill
    public int pvpNeedEnergy { get; init; }                   // its price
    public float rangeTime { get; init; }
    public int realDamage { get; init; }                      // added damage that nothing softens
    public int renderId { get; init; }                        // of its looks; 0: its own id
    public float returnDistance { get; init; }                // how far it sends guests back
    public int returnEndEffect { get; init; }
    public int returnProbability { get; init; }               // percent
    public int returnStartEffect { get; init; }
    public float ringRange { get; init; }                     // those nearer than this are safe
    public object? rndBuff { get; init; }                     // rows of CfgBuff for one of the targets
    public float scaleDuration { get; init; }
    public float scaleFactor { get; init; }
    public float scaleTimeToMax { get; init; }
    public float scaleTimeToMin { get; init; }
    public int selfDestroySkill { get; init; }                // not 0: guests come when the caster goes
    public int showprobability { get; init; }
    public List<float>? skillDamage { get; init; }            // times the attack, one number for each kind of defence
    public string? skillDesc { get; init; }
    public float skillEnergyDamagePercent { get; init; }      // more damage for each point of energy, 0.1 is a tenth
    public int skillGroup { get; init; }
    [Enum(typeof(eSkillTriggerType))] public int skillTriggerType { get; init; }
    [Enum(typeof(eSkillType))] public int skillType { get; init; }
    public int skillTypeIcon { get; init; }
    public int skilldisplayTime { get; init; }
    public float skillstartTime { get; init; }                // before the first cast; by night below 0: that comes at once
    public float slowFrameForDefend { get; init; }
    public float slowFrameRatio { get; init; }
    public float slowFrameTime { get; init; }
    public float slowFrameTimeForDefend { get; init; }
    public int splitDamage { get; init; }                     // the damage is shown in so many numbers
    public float storageTime { get; init; }                   // it charges so long
    public string? strTip { get; init; }                      // is shown at the cast
    public int summonId { get; init; }                        // row of the table that its kind of guests has
    [SkillConfigShow] public int target { get; init; }        // row of CfgTarget
    [SkillConfigShow] public int targetChange { get; init; }  // row of CfgTarget for a caster without range
    public float timeChangeFactor { get; init; }              // slows time for timeChangeFactorTimes
    public float timeChangeFactorTimes { get; init; }
    public List<object>? triggerEffect { get; init; }         // of lists: when, what, and its numbers
    public int triggerSkillCount { get; init; }               // of included skills cast
    public List<int>? triggetEffectIDList { get; init; }      // rows of CfgTriggerEffect
    [SkillType] public int type { get; init; }
    public int useFireAttack { get; init; }                   // not 0: the area lies around the caster
    public int useLink { get; init; }                         // not 0: a line joins the targets
    public float waitTime { get; init; }
}
