/*
 * Keeps the energy points of both sides, between 0 and MaxEnergy when they are added, and lets
 * them grow with the frames. UpdateLogic calls RecoverEnergy once a frame, which counts up for a
 * side until its next point is due. Factors from ChangeEnergyRate stretch or shorten that wait.
 * Changes on the attackers' side are told to the scripts, which may begin another battle in
 * answer.
 */
namespace Brenk;

// What active skills cost. Both sides get it with time.
public sealed partial class PVPDatas
{
    public int EnergyForAtkSide { get; private set; }
    public int EnergyForDefSide { get; private set; }
    public int AtkEnergyTickCount { get; private set; }
    public int DefEnergyTickCount { get; private set; }
    public float AtkEnergyTotalFrameRate { get; set; } = 1;
    public float DefEnergyTotalFrameRate { get; set; } = 1;

    /// <summary>
    /// With 4 points, adding 3 gives 5, and the rest is lost.
    /// </summary>
    public void AddEnergyForAtkSide(int n)
    {
        EnergyForAtkSide = Math.Clamp(EnergyForAtkSide + n, 0, MaxEnergy);
        TellScripts();
    }

    /// <summary>
    /// Subtracts without a bound, so the caller must know that n points are there.
    /// </summary>
    public void UseEnergyForAtkSide(int n)
    {
        EnergyForAtkSide -= n;
        TellScripts();
    }

    // Facade.DispatchLuaView, but for the memory that it takes: this comes in the quietest frames, too.
    static readonly object mEnergyChange = ConstView.OnEnergyChange;
    static void TellScripts() => Scripts.Call("Notify.ViewCsToLua", mEnergyChange);

    public void AddEnergyForDefSide(int n) => EnergyForDefSide = Math.Clamp(EnergyForDefSide + n, 0, MaxEnergy);
    public void UseEnergyForDefSide(int n) => EnergyForDefSide -= n;

    /// <summary>
    /// During a half pause both counts stand still and go on afterwards from where they were.
    /// </summary>
    void RecoverEnergy()
    {
        if (PVPHalfPauseMgr.IsAnyHalfPausingNow())
            return;

        // With 120 frames and a rate of 1, a count of 118 becomes 119, and 119 gives -1, so a
        // point comes every 120 calls. A rate of 0.5 makes that 60. A full side stays at 0 and
        // waits the whole time after spending.
        DefEnergyTickCount = Tick(EnergyForDefSide, DefEnergyTickCount, DefEnergyTotalFrameRate);
        if (DefEnergyTickCount < 0)
        {
            DefEnergyTickCount = 0;
            AddEnergyForDefSide(1);
        }

        // The scripts hear of this one.
        AtkEnergyTickCount = Tick(EnergyForAtkSide, AtkEnergyTickCount, AtkEnergyTotalFrameRate);
        if (AtkEnergyTickCount < 0)
        {
            // Set before the point is added, because the scripts called there may begin another
            // battle, whose count must not be touched.
            AtkEnergyTickCount = 0;
            AddEnergyForAtkSide(1);
        }
    }

    /// <summary>The next count; below 0, a point is due.</summary>
    static int Tick(int energy, int count, float rate) =>
        energy >= MaxEnergy ? 0 : rate * PVPController.ENERGY_RECOVER_FRAMES <= count + 1 ? -1 : count + 1;

    readonly List<float> mAtkEnergyRates = [];
    readonly List<float> mDefEnergyRates = [];

    /// <summary>A factor comes or goes. One of 0 leaves the others as they are.</summary>
    public void ChangeEnergyRate(eBattleSide side, float factor, bool isOn)
    {
        if (side == eBattleSide.Defense)
            DefEnergyTotalFrameRate = Change(mDefEnergyRates, factor, isOn);
        else
            AtkEnergyTotalFrameRate = Change(mAtkEnergyRates, factor, isOn);
    }

    /// <summary>
    /// Multiplies what is left anew instead of dividing, so a factor of 0 can be taken back, too.
    /// With 0.5 and 2 the rate is 1; without the 2 it is 0.5. A factor added twice must be removed
    /// twice, and an empty list gives 1.
    /// </summary>
    static float Change(List<float> factors, float factor, bool isOn)
    {
        if (isOn)
            factors.Add(factor);
        else
            factors.Remove(factor);

        var rate = 1f;
        foreach (var each in factors)
            rate *= each;
        return rate;
    }

    void ClearEnergy()
    {
        mAtkEnergyRates.Clear();
        mDefEnergyRates.Clear();
        EnergyForAtkSide = EnergyForDefSide = 0;
        AtkEnergyTickCount = DefEnergyTickCount = 0;
        AtkEnergyTotalFrameRate = DefEnergyTotalFrameRate = 1;
    }
}
