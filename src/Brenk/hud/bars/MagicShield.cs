/*
 * Checks the shield value each frame and keeps one item for it: taken when the value reaches 1,
 * refreshed while it lasts, disposed of below 1.
 */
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
        else
            mItem = Take(new MagicShieldData(new(entity)));
    }

    MagicShieldItem Take(MagicShieldData data) => entity is AttributeEndPoint
        ? UIPoolableFactory.Get<MagicShieldItemEndPoint, MagicShieldData>(data)
        : UIPoolableFactory.Get<MagicShieldItem, MagicShieldData>(data);

    public override void Clear()
    {
        mItem?.Dispose();
        // Forgotten at once, so a new shield takes another item while the old one still breaks.
        mItem = null;
    }
}
