namespace Motor.Maths;

/// <summary>The number that stands for a name, the same in every run: scripts, widgets and notifications are found by it.</summary>
public static class TextHash
{
    /// <summary>Counts up to the first zero character.</summary>
    public static int Of(string text)
    {
        unchecked
        {
            int even = 5381, odd = 5381;
            for (var i = 0; i < text.Length && text[i] != 0; i++)
            {
                if (i % 2 == 0)
                    even = even * 33 ^ text[i];
                else
                    odd = odd * 33 ^ text[i];
            }

            return even + odd * 1566083941;
        }
    }
}
