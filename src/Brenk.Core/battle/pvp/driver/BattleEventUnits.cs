using System.Globalization;

namespace Brenk;

/// <summary>A general casts his active skill.</summary>
public sealed class CastAtkActiveSkill : BattleEventUnit
{
    int mCaster;

    public int Caster => mCaster;

    /// <summary>Its side has given the energy.</summary>
    public bool IsPaid { get; set; }

    internal override bool Read() => int.TryParse(Argument, out mCaster);

    public override void Run(PVPDatas datas)
    {
        var general = datas.GetRole(mCaster);
        var skill = general?.SkillData?.ActiveSkill;
        try
        {
            if (general != null)
                Cast(general, skill, datas);
        }
        finally
        {
            // Without a half pause nothing else would make room for the next one.
            if (!PVPHalfPauseMgr.IsSkillHalfPausing(skill))
                PVPController.Instance.IsActiveSkilling = false;
        }
    }

    void Cast(PVPEntity general, PVPSkillBase? skill, PVPDatas datas)
    {
        general.HurtFrameFromActiveSkill = 0;
        PVPHalfPauseMgr.CastSkillWithHalfPauseCheck(general, skill, datas);
        if (PVPController.IsRender && general.SkillData != null)
            PVPHalfPauseMgr.AddMask(mCaster);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        mCaster = 0;
        IsPaid = false;
    }
}

/// <summary>The banner of that cast.</summary>
public sealed class ShowAtkSkillInfo : BattleEventUnit
{
    int mCaster;

    internal override bool Read() => int.TryParse(Argument, out mCaster);

    public override void Run(PVPDatas datas)
    {
        if (PVPController.IsRender && datas.GetRole(mCaster) is { } general)
            Facade.DispatchLuaView(ConstView.OnPVPCastActiveSkill, general.ID, general.ConfigId, (int)general.Side);
    }
}

/// <summary>The great skill of a side.</summary>
public sealed class CastArtifactSkill : BattleEventUnit
{
    int mSide;

    internal override bool Read() => int.TryParse(Argument, out mSide) && mSide is 0 or 1;
    public override void Run(PVPDatas datas) => PVPController.Instance.CastArtifactSkill(mSide);
}

/// <summary>The elf of a side casts at a place. Places are written in whole steps, so they are the same in every replay.</summary>
public sealed class CastElfSkill : BattleEventUnit
{
    const float Step = 0.0001f;

    /// <summary>The farthest place that is written, in steps. Nothing happens that far out.</summary>
    const int Farthest = 10_000_000;

    eBattleSide mSide;
    int mSkill;
    Vector3 mPlace;

    public static string Write(eBattleSide side, int skill, Vector3 place) =>
        string.Create(CultureInfo.InvariantCulture, $"{(int)side}_{skill}_{Round(place.X)}_{Round(place.Y)}_{Round(place.Z)}");

    static int Round(float value) => (int)Math.Clamp(MathF.Floor(value * 10_000), -Farthest, Farthest);

    internal override bool Read()
    {
        Span<int> values = stackalloc int[5];
        var count = 0;
        foreach (var part in Argument.AsSpan().Split('_'))
        {
            if (count == values.Length || !int.TryParse(Argument.AsSpan(part), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out values[count++]))
                return false;
        }

        (mSide, mSkill, mPlace) = ((eBattleSide)values[0], values[1], new Vector3(values[2] * Step, values[3] * Step, values[4] * Step));
        return count == values.Length && values[0] is 0 or 1;
    }

    public override void Run(PVPDatas datas)
    {
        if (datas.GetElf(mSide) is not { } elf)
            return;

        elf.SetPos(mPlace);
        elf.TryCastSkill(mSkill, datas);
    }
}
