namespace Brenk;

/// <summary>What a hit has done, or a cure.</summary>
public class DamageText : RisingText<DamageTextData>
{
    /// <summary>Those that are in the air.</summary>
    static readonly List<DamageText> Shown = [];

    public static int TextCount => Shown.Count;

    internal DamageTextLook Look => DamageTextLook.Of(Data.DamageType)!;
    protected override string MainAsset => Look.Path;
    protected override Vector3 ShowPos => Data.ShowPos;
    protected override float Size => Data.Size;

    /// <summary>One that has faded must not keep the next one from being shown.</summary>
    protected override float Seconds => Look.Seconds;
    protected override bool IsLit => PVPHalfPauseMgr.IsMet(Data.Target, Data.SourceSkill);

    protected override void OnEnable() => Shown.Add(this);
    protected override void OnDisable() => Shown.Remove(this);

    /// <summary>All that tell of this skill; without one, all.</summary>
    internal static void End(ISkillAdpator? skill = null)
    {
        for (var i = Shown.Count - 1; i >= 0; i--)
        {
            if (skill == null || Shown[i].Data.SourceSkill == skill)
                Shown[i].Dispose();
        }
    }

    protected override void Write(Label text)
    {
        if (Look.HasNumber)
            text.Text = Look.Write(Data.Damage);
        else
            base.Write(text);
    }
}

/// <summary>What a whole trick has done. Its template says where on the screen, and has a word for it.</summary>
public sealed class DamageTextTotal : DamageText
{
    Label mWord = null!;
    string mTableWord = "";

    protected override void InitBody()
    {
        base.InitBody();
        mWord = UtilGameObject.FindChild<Label>(_goMain, "top/turn/word")!;
        mTableWord = mWord.Text;
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_NOTIFY, Owner);
    }

    protected override void Write(Label text)
    {
        base.Write(text);
        mWord.Text = TableWords.Say(mTableWord);
    }

    protected override void Place() => Owner.Rect!.Fill();
}
