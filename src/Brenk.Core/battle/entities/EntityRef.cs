namespace Brenk;

/// <summary>
/// Remembers an entity for later. Entities are used again after their end, so a plain reference may lead to a
/// stranger; this one then leads to nobody.
/// </summary>
public readonly struct EntityRef<T>(T? entity) where T : SComponent
{
    readonly T? mEntity = entity;
    readonly int mLife = entity?.Life ?? 0;

    public T? Value => mEntity?.Life == mLife ? mEntity : null;
}
