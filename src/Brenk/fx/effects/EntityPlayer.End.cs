namespace Brenk;

// A fallen guest goes up in smoke.
public partial class EntityPlayer
{
    const string Smoke = "Battle/Effect/gone.tmpl";

    /// <summary>When its clip has made it a pancake that vanishes.</summary>
    const float SecondsToSmoke = 0.62f;

    const float SmokeSeconds = 0.8f;

    bool mHasEnded;

    partial void ShowEnd()
    {
        if (mHasEnded || !ComAttribute.IsDead)
            return;

        mHasEnded = true;
        CallLater(GoUpInSmoke, SecondsToSmoke);
    }

    void GoUpInSmoke()
    {
        mHasEnded = ComAttribute.IsDead;
        if (!mHasEnded)
            return;

        Stage.Current.Effect(Smoke, Owner.Position + new Vector3(0, mHeight + 0.3f, 0), SmokeSeconds);
        RemoveShadow();
    }
}
