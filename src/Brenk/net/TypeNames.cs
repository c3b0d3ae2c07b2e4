using System.Text;

namespace Brenk;

/// <summary>The names of message types. They come again and again, so each is made into a text only once.</summary>
static class TypeNames
{
    const int Longest = 128, Most = 4096;       // what the server says must not fill the memory

    static readonly HashSet<string> mNames = [];
    static readonly HashSet<string>.AlternateLookup<ReadOnlySpan<char>> mKnown = mNames.GetAlternateLookup<ReadOnlySpan<char>>();

    public static string Read(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length > Longest)
            return Encoding.UTF8.GetString(bytes);

        Span<char> letters = stackalloc char[Longest];
        letters = letters[..Encoding.UTF8.GetChars(bytes, letters)];
        if (mKnown.TryGetValue(letters, out var known))
            return known;

        var name = letters.ToString();
        if (mNames.Count < Most)
            mNames.Add(name);
        return name;
    }
}
