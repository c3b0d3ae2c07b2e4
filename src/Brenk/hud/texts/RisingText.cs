namespace Brenk;

/// <summary>A word or a number over the field. How it comes and fades is its template's business.</summary>
public abstract class RisingText<T> : UIPoolableBase<T> where T : UIPoolableData
{
    Label? mText;
    string mWord = "";
    int mSize;

    protected virtual string LabelPath => "top/turn/text";
    protected abstract Vector3 ShowPos { get; }
    protected virtual float Size => 1;
    protected virtual float Seconds => 2.5f;

    /// <summary>Whether it is seen above the darkness behind a skill.</summary>
    protected virtual bool IsLit => false;

    protected override void InitBody()
    {
        mText = UtilGameObject.FindChild<Label>(_goMain, LabelPath);
        (mWord, mSize) = (mText?.Text ?? "", mText?.Size ?? 0);
    }

    protected override void OnRefresh()
    {
        ClearTimer();
        AddTime(Seconds, _ => Dispose());
        if (mText == null)
            return;

        Write(mText);
        Place();
    }

    /// <summary>The word of the template, unless there is something else to say.</summary>
    protected virtual void Write(Label text) => Say(text, mWord);

    protected void Say(Label text, string word) => TableWords.Write(text, word, mSize);

    protected virtual void Place()
    {
        DamageTextMgr.Instance.TakeIn(Owner, IsLit);
        Owner.Position = ShowPos;
        HudRoot.FaceCamera(Owner, Size);
    }
}
