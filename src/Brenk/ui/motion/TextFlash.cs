using System.Runtime.CompilerServices;

namespace Brenk;

/// <summary>A text that is green while it grows and shrinks back. The next flash of the same text ends the one before.</summary>
sealed class TextFlash
{
    static readonly Color Green = new(0, 1, 0);
    static readonly ConditionalWeakTable<Label, TextFlash> Running = [];

    readonly Label mLabel;
    readonly Color mColor;
    readonly int mSize;
    readonly Vector3 mScale;
    readonly Sequence mSequence = new();

    TextFlash(Label label) => (mLabel, mColor, mSize, mScale) = (label, label.Color, label.Size, label.Owner.LocalScale);

    /// <summary>The sequence is still to be filled.</summary>
    public static Sequence Start(Label label, string text)
    {
        if (Running.TryGetValue(label, out var last))
            last.End();

        TweenUtil.StopCount(label);
        var flash = new TextFlash(label);
        Running.Add(label, flash);
        (label.Color, label.Text) = (Green, text);
        flash.mSequence.OnDone(flash.End);
        return flash.mSequence;
    }

    void End()
    {
        mSequence.Kill();
        Running.Remove(mLabel);
        (mLabel.Color, mLabel.Size, mLabel.Owner.LocalScale) = (mColor, mSize, mScale);
    }
}
