namespace Brenk;

// Music: one track at a time, with a way back to those before.
public sealed partial class AudioMgr
{
    public void PlayBgById(int id, bool isClearStack) => throw new NotImplementedException();
    public void PlayPrevAudio() => throw new NotImplementedException();
    public void PlayPrevBg() => throw new NotImplementedException();
    public void CloseBgAudio() => throw new NotImplementedException();
    public void CloseBg() => throw new NotImplementedException();
    public void OpenBg() => throw new NotImplementedException();
    public void SetBgVolume(float volume) => throw new NotImplementedException();
    public void SetFadeInSeconds(float seconds) => throw new NotImplementedException();
    public void BgFadeRecoverLogic() => throw new NotImplementedException();
}
