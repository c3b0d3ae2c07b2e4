/*
 * Adds the shape and size of the blast to a bullet. InitAttri sets its category after the base has
 * set its own, LoadConfig takes the range from the row, and OnDispose restores the starting values
 * so that nothing is carried over.
 */
namespace Brenk;

/// <summary>A bullet that hits everybody around the place where it lands.</summary>
[Lua]
public class AttributeAOEBullet : AttributeBullet
{
    public eRangeType RangeType { get; set; } = eRangeType.Circle;
    public float RangeWidth { get; set; }
    public float RangeHeight { get; set; }

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.BulletAOE;
    }

    protected override void LoadConfig(ConfigItemCfgBullet row)
    {
        RangeType = (eRangeType)row.aoeRangeType;
        RangeWidth = row.aoeRangeWidth;
        RangeHeight = row.aoeRangeHeight;
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        RangeType = eRangeType.Circle;
        RangeWidth = 0;
        RangeHeight = 0;
    }
}
