namespace Brenk;

/// <summary>The last attack that reached an entity. It is seen a little later, and then its bullet may be gone.</summary>
public sealed class ComBeAttack : ComAttack
{
    const float Middle = 0.5f;

    /// <summary>What brought it, by its row. Beams have none.</summary>
    public ConfigItemCfgBullet? Bullet { get; private set; }

    /// <summary>A push leads away from here.</summary>
    public Vector3 From { get; private set; }

    public void SetBulletAttack(AttributeBullet? bullet, AttributeEntity attacker, AttributeEntity target)
    {
        SetNormalAttack(attacker, target);
        Bullet = bullet?.Row;

        // Whatever strikes all around pushes away from its middle. Whoever stands there himself is pushed along the shot, as by any other.
        From = bullet is { Category: eEntityCategory.BulletAOE } && Vec.FlatDistance(bullet.PosCurrent, target.PosCurrent) > Middle
            ? bullet.PosCurrent
            : attacker.PosCurrent;
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        Bullet = null;
        From = default;
    }
}
