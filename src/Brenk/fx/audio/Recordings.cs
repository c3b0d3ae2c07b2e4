namespace Brenk;

/// <summary>The variants of one sound. None is heard twice running; some of them go in order.</summary>
sealed class Recordings(string[] paths, bool isInOrder)
{
    int mLast = -1;

    /// <summary>Who asks for a variant by its own number gets that one.</summary>
    public string Next(string path)
    {
        if (path != paths[0] || paths.Length == 1)
            return path;
        if (isInOrder || mLast < 0)
            return paths[(mLast + 1) % paths.Length];

        var next = Rng.Shared.Int(0, paths.Length - 1);
        return paths[next < mLast ? next : next + 1];
    }

    public void Heard(string path) => mLast = Array.IndexOf(paths, path);
}
