namespace Brenk;

/// <summary>The field as those who walk on it see it.</summary>
public interface IMap
{
    void FillCell(int x, int y, int size, UserContext context);
    void ClearCell(int x, int y, int size, UserContext context);

    /// <summary>Ask <see cref="IsInside"/> first.</summary>
    bool IsWalkableAt(int x, int y, UserContext context);
    bool IsInside(int x, int y);
    bool IsWorldPosInMap(float x, float y);
    void Clear();
    void Build();
    void SetMapSize(int x, int y);
}
