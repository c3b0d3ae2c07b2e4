namespace Brenk;

/// <summary>Puts a backdrop behind a general who shows off a skill.</summary>
public sealed class PVPActiveSkillBgMgr : QSingleton<PVPActiveSkillBgMgr>
{
    PVPActiveSkillBgCom? _com;

    public void Show(int tribal)
    {
        var data = new PVPActiveSkillBgData(tribal);
        if (_com == null)
            _com = UIPoolableFactory.Get<PVPActiveSkillBgCom, PVPActiveSkillBgData>(data);
        else
            _com.Set(data);
    }

    /// <summary>Its ring lies round whoever shows off.</summary>
    public void MoveTo(Vector3 place) => _com?.Owner.Position = place;

    public void Hide() => _com?.Owner.Active = false;

    public void Clear()
    {
        _com?.Dispose();
        _com = null;
    }
}
