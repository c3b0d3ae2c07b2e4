namespace Brenk;

/// <summary>Shows the shield of a unit, as long as it has one.</summary>
public sealed class MagicShield(AttributeBase entity) : RenderComp
{
    MagicShieldItem? mItem;

    public override void OnFrame()
    {
        if (entity.GetBuffValue(eAttribute.MagicShield) < 1)
            Clear();
        else if (mItem != null)
            mItem.Refresh();
        else if (entity is not AttributeEndPoint)
            mItem = UIPoolableFactory.Get<MagicShieldItem, MagicShieldData>(new MagicShieldData(new(entity)));
    }

    public override void Clear()
    {
        mItem?.Dispose();
        mItem = null;
    }
}
