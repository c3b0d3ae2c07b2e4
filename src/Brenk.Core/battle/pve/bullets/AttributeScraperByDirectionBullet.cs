namespace Brenk;

/// <summary>Flies in a straight line and hits whatever it sweeps over.</summary>
public class AttributeScraperByDirectionBullet : AttributeBullet
{
    /// <summary>Whom it has hit, by id.</summary>
    public List<int> AttackedEntities { get; } = [];

    /// <summary>Bullets of one cast that hit nobody twice between them.</summary>
    public List<EntityRef<AttributeScraperByDirectionBullet>>? linkBullets { get; set; }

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

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.BulletAOE;
        AddComp<ComScrapeBulletData>();
    }

    protected override void LoadConfig(ConfigItemCfgBullet row)
    {
        targetId = row.explodeTarget;
        RangeType = (eRangeType)row.aoeRangeType;
        RangeHeight = row.aoeRangeHeight;
        RangeWidth = row.aoeRangeWidth;
        RangeMin = row.aoeRangeWidth;
        RangeMax = row.aoeRangeWidthMax > 0 ? row.aoeRangeWidthMax : row.aoeRangeWidth;
    }

    public override void InitAI(eEntityState explodeWay) => SetAI(AIKinds.ScrapeBullet);

    /// <summary>It begins where its skill has put it.</summary>
    public override void ResetPosAtAttackerPos() { }

    public override void OnInit()
    {
        base.OnInit();
        if (Source is not { } source || Row is not { isAddToShot: not 0 })
            return;

        PosCurrent = source.GetPoint(eHangingPoint.Shot);
        PosStart = PosCurrent;
    }

    /// <summary>Whether this one, or another of its cast, has hit him.</summary>
    public bool IsAttacked(AttributeEntity entity)
    {
        if (linkBullets == null)
            return AttackedEntities.Contains(entity.ID);

        foreach (var bullet in linkBullets)
        {
            if (bullet.Value?.AttackedEntities.Contains(entity.ID) == true)
                return true;
        }

        return false;
    }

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
