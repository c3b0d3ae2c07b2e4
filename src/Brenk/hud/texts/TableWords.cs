namespace Brenk;

/// <summary>Words of the tables and templates in the player's language, as far as the scripts know it.</summary>
static class TableWords
{
    public static string Say(string word)
    {
        using var say = Host.Scripts?.Function("SayWord");
        return say?.Call<string>(word) ?? word;
    }
}
