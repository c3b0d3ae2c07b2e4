namespace Brenk;

/// <summary>Writes a text letter by letter; what stands in colour comes at once.</summary>
[Lua]
public sealed class TypewriterEffect : Behaviour
{
    const string MARK_START = "<color", MARK_END = "</color>";

    int mCurrentPos;
    float mTimer;

    // The next stretch in colour: the step that would show its first letter shows all up to its end.
    int mStart, mEnd;

    internal bool isActive { get; private set; }

    Label? comText => field ??= Owner.Get<Label>();

    [TemplateField] internal Signal OnFinishCall { get; } = new();

    /// <summary>Called at the end of every text. The effect owns it.</summary>
    internal LuaFunction? CallbackLua
    {
        get;
        set
        {
            if (field != value)
                field?.Dispose();
            field = value;
        }
    }

    /// <summary>Seconds a letter, in spite of its name.</summary>
    [TemplateField] internal float charsPerSecond { get; set; } = 0.2f;

    [TemplateField] internal string words { get; set; } = "";

    /// <summary>Whether it writes its words whenever it is switched on.</summary>
    [TemplateField] internal bool IsAutoPlay { get; set; }

    public void PlayEffect(string txt)
    {
        ArgumentNullException.ThrowIfNull(txt);
        (mCurrentPos, mTimer, words, isActive) = (0, 0, txt, true);
        FindMark(0);
        Show("");
    }

    /// <summary>Shows the whole text at once.</summary>
    internal void OnFinish()
    {
        (mTimer, isActive, mCurrentPos) = (0, false, 0);
        Show(words);
        OnFinishCall.Raise();
        CallbackLua.Tell();
    }

    protected override void OnEnable()
    {
        if (IsAutoPlay)
            PlayEffect(words);
    }

    protected override void Update(float seconds)
    {
        if (!isActive || (mTimer += seconds) < charsPerSecond)
            return;

        mTimer = 0;
        if (++mCurrentPos == mStart)
        {
            mCurrentPos = mEnd;
            FindMark(mEnd);
        }

        if (mCurrentPos >= words.Length)
            OnFinish();
        else
            Show(words[..mCurrentPos]);
    }

    void FindMark(int from)
    {
        var start = words.IndexOf(MARK_START, from, StringComparison.Ordinal);
        var end = start < 0 ? -1 : words.IndexOf(MARK_END, start, StringComparison.Ordinal);
        mStart = start + 1;
        mEnd = end < 0 ? words.Length : Math.Min(words.Length - 1, end + MARK_END.Length);
    }

    void Show(string text) => comText?.Text = text;

    protected override void Removed() => CallbackLua = null;
}
