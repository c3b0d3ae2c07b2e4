namespace Motor;

/// <summary>The up to four bones that move a corner of a skinned mesh, and their shares, which add up to 1.</summary>
internal readonly record struct BoneWeights(int A, int B, int C, int D, Vector4 Shares);
