namespace Brenk;

/// <summary>One speech bubble while it is shown.</summary>
public sealed class BattleBubbleData : UIPoolableData
{
    const string SecondBubbleIcon = "Maopao_4";

    EntityRef<AttributeBase> mTarget;

    public string Txt { get; set; } = "";
    public float Duration { get; set; }

    /// <summary>Who speaks; null also when he has gone since.</summary>
    public AttributeBase? Target
    {
        get => mTarget.Value;
        set => (mTarget, HasTarget) = (new(value), value != null);
    }

    public bool HasTarget { get; private set; }
    public bool IsDeadDisappear { get; set; }
    public string Icon { get => string.IsNullOrEmpty(otherPath) ? field : SecondBubbleIcon; set; } = "";
    public int ScaleX { get; set; }
    public float OffsetX { get; set; }
    public float OffsetY { get; set; }
    public float PosXText { get; set; }
    public float PosYText { get; set; }
    public float WidthText { get; set; }

    /// <summary>Where it stands when it belongs to nobody.</summary>
    public Vector3? ForcePos { get; set; }

    /// <summary>The scene object that it follows, if any.</summary>
    public object? TargetTS { get; set; }

    /// <summary>Not empty: the second look.</summary>
    public string otherPath { get; set; } = "";
    public bool IsFindSceneCam { get; set; }

    /// <summary>Scripts may use the line again for something else.</summary>
    public static BattleBubbleData Of(BubbleUnit line) => new()
    {
        Txt = line.text,
        Duration = line.duration,
        IsDeadDisappear = true,
        Icon = line.icon,
        ScaleX = line.scaleX,
        OffsetX = line.offsetX,
        OffsetY = line.offsetY,
        PosXText = line.poxXText,
        PosYText = line.poxYText,
        WidthText = line.widthText,
        otherPath = line.otherPath,
    };
}
