/*
 * Takes a LifeLinkItem while a guest has a partner with a higher ID, and gives it back when that
 * ends.
 */
namespace Brenk;

public partial class EntityPlayer
{
    LifeLinkItem? mLifeLink;

    /// <summary>One line is enough for two: the elder has it.</summary>
    partial void UpdateLifeLink()
    {
        // Of the guests 4 and 9 only 4 passes, so the pair never gets two lines.
        var isJoined = ComAttribute is AttributeEnemy { LifeLink: { } partner } && ComAttribute.ID < partner.ID;
        if (isJoined && mLifeLink == null)
            mLifeLink = UIPoolableFactory.Get<LifeLinkItem, LifeLinkData>(new LifeLinkData(new((AttributeEnemy)ComAttribute)));
        else if (!isJoined)
            RemoveLifeLink();
    }

    partial void RemoveLifeLink()
    {
        mLifeLink?.Dispose();
        mLifeLink = null;
    }
}
