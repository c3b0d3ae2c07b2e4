namespace Brenk;

/// <summary>Puts a backdrop behind a general who shows off a skill.</summary>
public sealed class PVPActiveSkillBgMgr : QSingleton<PVPActiveSkillBgMgr>
{
    PVPActiveSkillBgCom? mCom;

    /// <summary>Somebody shows off a skill, or it is still getting light again.</summary>
    public bool IsDark => mCom is { IsGivenBack: false };

    /// <summary>The next one goes on from the darkness that the last one has left.</summary>
    public void Show(int tribal)
    {
        var data = new PVPActiveSkillBgData(tribal);
        if (IsDark)
            mCom!.Set(data);
        else
            mCom = UIPoolableFactory.Get<PVPActiveSkillBgCom, PVPActiveSkillBgData>(data);
    }

    /// <summary>Its rays come from whoever shows off.</summary>
    public void MoveTo(Vector3 place) => mCom?.Owner.Position = place;

    /// <summary>It gets light again. One that is still being loaded does not come any more.</summary>
    public void Fade()
    {
        if (mCom is { IsCreated: true })
            mCom.Fade();
        else
            Hide();
    }

    /// <summary>At once.</summary>
    public void Hide()
    {
        if (IsDark)
            UIPoolableFactory.Dispose(mCom!);
        mCom = null;
    }
}
