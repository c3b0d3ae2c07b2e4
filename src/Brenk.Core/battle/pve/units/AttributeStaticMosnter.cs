/*
 * Holds a guest in place by naming his current position as his next point, with a category and AI
 * of his own.
 */
namespace Brenk;

/// <summary>Somebody who stands where he is.</summary>
public sealed class AttributeStaticMosnter : AttributeStanding
{
    public override bool IsMidSide => true;
    public override Vector3 GetNextForwardPos() => PosCurrent;

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.StaticMonster;
        SetAI(AIKinds.StaticMonster);
    }
}
