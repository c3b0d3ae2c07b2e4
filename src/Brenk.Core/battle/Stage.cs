namespace Brenk;

/// <summary>What a battle shows. This class itself is the stage without pictures.</summary>
public class Stage
{
    public static Stage Current { get; set; } = new();

    // The battle against guests.
    public virtual void Prepare() { }
    public virtual void Running(bool on) { }
    public virtual void Clear() { }
    public virtual void FrameDone() { }

    /// <summary>A cut scene goes on after its dialogue.</summary>
    public virtual void DramaOver() { }

    // Its entities.
    public virtual void Add(AttributeEntity entity) => entity.IsFinishRender = true;
    public virtual void Remove(AttributeEntity entity) { }

    /// <summary>It is about to have another id.</summary>
    public virtual void Rename(AttributeEntity entity, int id) { }

    /// <summary>Something about it has changed.</summary>
    public virtual void Refresh(AttributeEntity entity) { }

    /// <summary>Where a point of its model is. The only question that the rules ask.</summary>
    public virtual Vector3 Point(AttributeEntity entity, eHangingPoint point) => ModelPoints.Place(entity, point);

    // Moments.
    public virtual void Flash(AttributeEntity entity) { }
    public virtual void PlayClip(AttributeEntity entity, string clip) { }
    public virtual void HitStop(AttributeEntity entity, int frames, float ratio) { }
    public virtual void HitMark(AttributeBullet bullet, AttributeEntity target, ConfigItemCfgHitMark mark) { }

    /// <summary>Another model; null: its own again.</summary>
    public virtual void ChangeShape(AttributeEntity entity, int? model) { }
    public virtual void DamageText(Vector3 at, int damage, eDamageTextType type, ISkillAdpator? skill) { }

    /// <summary>The same for a number that belongs to somebody.</summary>
    public virtual void DamageText(AttributeEntity whom, int damage, eDamageTextType type, ISkillAdpator? skill) => DamageText(whom.HitPoint, damage, type, skill);

    /// <summary>An effect that belongs to nobody, for real seconds.</summary>
    public virtual void Effect(string path, Vector3 at, float seconds) { }

    /// <summary>An effect that hides the entity meanwhile.</summary>
    public virtual void Cover(AttributeEntity entity, int effectId, float seconds) { }
    public virtual void Laser(AttributeEntity owner, string effectPath, PVESkill skill) { }

    /// <summary>An entity speaks one line at a time; null: it falls silent.</summary>
    public virtual void Bubble(int entityId, BattleBubbleData? bubble) { }

    /// <summary>All is dark but those whom a skill meets from this point of the screen.</summary>
    public virtual void MaskPause(AttributeTower tower, PVESkill skill, Vector3 screen, int frames) { }

    /// <summary>Carries the energy of a kill. It has to arrive, exactly once, even if no ball can be shown.</summary>
    public virtual void EnergyBall(AttributeEnemy from, AttributeTower to, int energy) => to.AddEnergy(energy);

    // Both battles.

    /// <summary>Whether it can be seen now, so that something may hang on it.</summary>
    public virtual bool IsSeen(AttributeBase entity) => false;

    public virtual void Sound(int id) { }
    public virtual void Shake(float seconds, float x, float z, Curve curve) { }

    /// <summary>A line between the two; without a source, it goes.</summary>
    public virtual void BuffLine(BuffDrawLine buff, AttributeBase owner, AttributeBase? source) { }
}
