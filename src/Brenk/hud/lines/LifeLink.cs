namespace Brenk;

/// <summary>The line to whoever a guest shares his health with. One is enough for two: the elder has it.</summary>
public sealed class LifeLink(AttributeEntity entity) : RenderComp
{
    LifeLinkItem? mLine;

    public override void OnFrame()
    {
        if (entity is not AttributeEnemy { LifeLink: { } partner } guest || guest.ID >= partner.ID)
            Clear();
        else
            mLine ??= UIPoolableFactory.Get<LifeLinkItem, LifeLinkData>(new LifeLinkData(new(guest)));
    }

    public override void Clear()
    {
        mLine?.Dispose();
        mLine = null;
    }
}
