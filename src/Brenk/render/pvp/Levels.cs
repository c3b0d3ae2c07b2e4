/*
 * Switches a model's children by index, counted from 0, and writes only states that differ.
 */
namespace Brenk;

/// <summary>Models that have a child for each level of something.</summary>
static class Levels
{
    /// <summary>
    /// Level 1 shows children 0 and 1; a negative level hides all.
    /// </summary>
    public static void ShowUpTo(SceneObject model, int level)
    {
        for (var i = 0; i < model.Children.Count; i++)
            Show(model.Children[i], i <= level);
    }

    public static void ShowOnly(SceneObject model, int level)
    {
        for (var i = 0; i < model.Children.Count; i++)
            Show(model.Children[i], i == level);
    }

    static void Show(SceneObject child, bool isShown)
    {
        if (child.Active != isShown)
            child.Active = isShown;
    }
}
