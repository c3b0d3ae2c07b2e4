namespace Builder;

/// <summary>Tells where something is badly written, as whoever wrote it finds it again.</summary>
static class Slip
{
    /// <exception cref="FormatException">It went wrong; the message begins with the place.</exception>
    public static T At<T>(string place, Func<T> make)
    {
        try
        {
            return make();
        }
        catch (Exception e) when (e is FormatException or InvalidOperationException)
        {
            throw new FormatException($"{place}: {e.Message}", e);
        }
        catch (IndexOutOfRangeException e)
        {
            throw new FormatException($"{place}: a list of numbers is too short", e);
        }
    }

    public static void At(string place, Action make) => At(place, () =>
    {
        make();
        return true;
    });
}
