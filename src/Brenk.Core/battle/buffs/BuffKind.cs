namespace Brenk;

/// <summary>Does the work of a buff once. What it only lends, it gives with <see cref="BuffBase.Give"/>.</summary>
public delegate void BuffWork(BuffBase buff, AttributeBase owner, IBattleData datas);

/// <summary>What buffs of one attribute do that is more than a number to add to: another work, a class of their own, or both.</summary>
public sealed record BuffKind(BuffWork? Work = null, Func<BuffStart, BuffBase>? Make = null);
