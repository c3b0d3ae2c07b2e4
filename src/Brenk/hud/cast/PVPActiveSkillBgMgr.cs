namespace Brenk;

/// <summary>Puts a backdrop behind a general who shows off a skill.</summary>
public sealed class PVPActiveSkillBgMgr : QSingleton<PVPActiveSkillBgMgr>
{
    PVPActiveSkillBgCom? _com;

    public void Show(int tribal)
    {
        Hide();
        _com = UIPoolableFactory.Get<PVPActiveSkillBgCom, PVPActiveSkillBgData>(new PVPActiveSkillBgData(tribal));
    }

    /// <summary>Its ring lies round whoever shows off.</summary>
    public void MoveTo(Vector3 place) => _com?.Owner.Position = place;

    /// <summary>One that is still being loaded does not come any more.</summary>
    public void Hide()
    {
        if (_com != null)
            UIPoolableFactory.Dispose(_com);
        _com = null;
    }
}
