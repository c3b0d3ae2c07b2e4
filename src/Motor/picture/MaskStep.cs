namespace Motor;

/// <summary>What an item does to the stencil, where the test of <see cref="DrawItem.MaskLevel"/> lets it draw.</summary>
public enum MaskStep
{
    /// <summary>Nothing.</summary>
    Test,

    /// <summary>Adds one wherever its texture is not clear, whatever the colour in its corners.</summary>
    Enter,

    /// <summary>Takes that one off again. Shows nothing.</summary>
    Leave
}
