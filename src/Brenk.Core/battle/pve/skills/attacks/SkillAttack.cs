namespace Brenk;

/// <summary>A skill that attacks chosen targets; everything that shoots or sweeps derives from it.</summary>
public abstract class SkillAttack(int id) : PVESkill(id)
{
    /// <summary>Follows the player's choice of a target.</summary>
    public bool mIsFireEntity { get; private set; }

    /// <summary>Follows it only with the eyes, and strikes around the owner.</summary>
    public bool IsAOEOnSelf { get; set; }

    public void SetIsFireEntity(bool isFire)
    {
        mIsFireEntity = isFire;
        (OtherSkill as SkillAttack)?.SetIsFireEntity(isFire);
    }
}
