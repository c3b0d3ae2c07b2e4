/*
 * Numbers the kinds of effect that TriggerAction.GetTriggerAction turns into objects; a kind that
 * neither it nor the battle knows throws there.
 */
namespace Brenk;

public enum eTriggerType
{
    MonsterGoto = 1,
    EndPointHp = 2,
    NeedGeneralId = 3,
    AddBuffByCamp = 4,
    AddBuffWithSelectTarget = 5,
    Reborn = 6,
    AddHPWithDamage = 7,
    AddDamage = 8,
    AddBuffWithCondition = 9,
    DecreaseCDWithSelectTarget = 10,
    AddComAttackDamage = 11,
    TriggerActionBuffDotAndTransfer = 12,
    TriggerActionBuffCopy = 13,
    TriggerActionFlash = 14,
    TriggerActionPush = 15,
}
