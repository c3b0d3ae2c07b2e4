namespace Brenk;

/// <summary>Flies out and comes back.</summary>
public class AttributeBoomerang : AttributeScraperByDirectionBullet
{
    public bool IsBackward { get; set; }

    /// <summary>How far from its owner it turns.</summary>
    public float Distance { get; set; } = 30;

    protected override void LoadConfig(ConfigItemCfgBullet row)
    {
        base.LoadConfig(row);
        Distance = row.boomerangDistance;
    }

    public override void InitAI(eEntityState explodeWay) => SetAI(AIKinds.Boomerang);

    /// <summary>
    /// Turns back as soon as it is far enough away from its owner, or from where it began if he is gone. It hits everybody once more.
    /// </summary>
    public bool CheckTurn()
    {
        if (IsBackward || Vec.Distance(PosCurrent, Source?.PosCurrent ?? PosStart) < Distance)
            return false;

        IsBackward = true;
        AttackedEntities.Clear();
        return true;
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        IsBackward = false;
        Distance = 30;
    }
}
