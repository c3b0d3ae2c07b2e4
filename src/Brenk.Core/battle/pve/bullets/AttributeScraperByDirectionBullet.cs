namespace Brenk;

/// <summary>Flies in a straight line and hits whatever it sweeps over.</summary>
public class AttributeScraperByDirectionBullet : AttributeBullet
{
    /// <summary>Whom it has hit, by id.</summary>
    public List<int> AttackedEntities { get; } = [];

    /// <summary>Bullets of one cast that hit nobody twice between them.</summary>
    public List<AttributeScraperByDirectionBullet>? linkBullets { get; set; }

    public Vector3 PosStart { get; set; }
    public Vector3 MoveDir { get; set; }
    public float Radius { get; set; } = 5;
    public int targetId { get; set; }

    // How wide it sweeps now, at its start and at its end, and how deep.
    public eRangeType RangeType { get; set; } = eRangeType.Circle;
    public float RangeWidth { get; set; }
    public float RangeMin { get; set; }
    public float RangeMax { get; set; }
    public float RangeHeight { get; set; }

    public bool IsAttacked(AttributeEntity entity) => throw new NotImplementedException();

    protected override void OnDispose()
    {
        base.OnDispose();
        AttackedEntities.Clear();
        linkBullets = null;
        PosStart = default;
        MoveDir = default;
        Radius = 5;
        targetId = 0;
        RangeType = eRangeType.Circle;
        RangeWidth = 0;
        RangeMin = 0;
        RangeMax = 0;
        RangeHeight = 0;
    }
}
