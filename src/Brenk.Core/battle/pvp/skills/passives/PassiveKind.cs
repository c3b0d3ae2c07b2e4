namespace Brenk;

/// <summary>One kind of passive skill: what sets it off, and what it does then.</summary>
/// <param name="Init">What its owner has from the beginning.</param>
sealed record PassiveKind(Action<PassiveSkill, PVPEntity, PVPDatas> Cast, Action<PVPEntity>? Init, params PassiveKind.Trigger[] Triggers)
{
    public PassiveKind(Action<PassiveSkill, PVPEntity, PVPDatas> cast, params Trigger[] triggers) : this(cast, null, triggers) { }

    public sealed record Trigger(Type Type, Action<PVPEntity> Listen);

    public static Trigger On<T>() where T : PassiveCommonTrigger, new() => new(typeof(T), static en => en.AddTrigger<T>());
}
