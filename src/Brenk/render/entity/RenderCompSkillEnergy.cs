namespace Brenk;

/// <summary>Shows how much energy a unit has for its skill, if its model has something for each of the five points.</summary>
public sealed class RenderCompSkillEnergy : RenderComp
{
    const int Most = 5;

    readonly Func<float> mEnergy;
    readonly List<EnergyEffectCom> mMarks = [];

    public RenderCompSkillEnergy(SceneObject model, Func<float> energy)
    {
        mEnergy = energy;
        InitView(model);
    }

    public override void InitView(SceneObject model)
    {
        model.GetAllInChildren(inactive: true, mMarks);
        OnFrame();
    }

    public override void OnFrame() => Show((int)MathF.Round(mEnergy()));
    public override void Clear() => Show(0);

    void Show(int energy)
    {
        foreach (var mark in mMarks)
        {
            var isShown = mark.Index == energy && energy is >= 1 and <= Most;
            if (mark.IsAlive() && mark.Owner.Active != isShown)
                mark.Owner.Active = isShown;
        }
    }
}
