namespace Brenk;

/// <summary>How a skill looks in one respect, found by the number that skills have for it.</summary>
public interface ILookRecord
{
    int Id { get; }
}
