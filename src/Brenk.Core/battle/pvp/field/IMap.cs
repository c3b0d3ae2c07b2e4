namespace Brenk;

/// <summary>The field as those who walk on it see it.</summary>
public interface IMap
{
    /// <summary>Counts up whenever a cell changes hands.</summary>
    int Changes { get; }

    void FillCell(int x, int y, int size, UserContext context);
    void ClearCell(int x, int y, int size, UserContext context);

    /// <summary>Ask <see cref="IsInside"/> first.</summary>
    bool IsWalkableAt(int x, int y, UserContext context);
    bool IsInside(int x, int y);

    /// <summary>Who has it; 0 beside the field.</summary>
    int GetHolder(int x, int y);

    /// <summary>The cells with this x that he can walk on, one bit for each y.</summary>
    UInt128 GetWalkableLine(int x, UserContext context);
    bool IsWorldPosInMap(float x, float y);
    void Clear();
    void Build();
    void SetMapSize(int x, int y);
}
