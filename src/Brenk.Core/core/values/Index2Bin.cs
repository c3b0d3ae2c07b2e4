namespace Brenk;

/// <summary>A set of whole numbers from 0 up, as scripts store it: 31 of them in each word.</summary>
public sealed class Index2Bin
{
    const int BASE = 31;

    readonly List<int> mWords;

    public Index2Bin() => mWords = [];
    public Index2Bin(List<int> words) => mWords = [.. words];
    public Index2Bin(LuaTable words) => mWords = [.. words.ToArray().Select(UtilObject.ToInt)];

    /// <summary>Adds a number. False: it was in the set already.</summary>
    public bool Dif(int number)
    {
        var (word, bit) = Math.DivRem(number, BASE);
        while (mWords.Count <= word)
            mWords.Add(0);

        var isNew = (mWords[word] & 1 << bit) == 0;
        mWords[word] |= 1 << bit;
        return isNew;
    }

    public List<int> Get() => mWords;
}
