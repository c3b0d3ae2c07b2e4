namespace Brenk;

/// <summary>Plays sounds and music by the ids of their table.</summary>
[Lua]
public sealed partial class AudioMgr : SingletonMonoBehaviour<AudioMgr>
{
    public bool IsCloseBg { get; private set; }
    public bool IsCloseSound { get; private set; }

    /// <summary>The number of the sound that now plays; -1 when it was refused.</summary>
    public int PlayAudio(int id) => _playAudio(id, true);

    /// <summary>Also while sounds are off, unless that is to be checked.</summary>
    internal int _playAudio(int id, bool isCheck) => throw new NotImplementedException();

    public int PlayAudioWithCallback(int id, LuaFunction callback, bool isCheck) => PlayAudioWithInterface(id, new AudioLuaFunctionCallBack(callback), isCheck);
    internal int PlayAudioWithCallback(int id, GameVoidAction<object?> callback, bool isCheck) => PlayAudioWithInterface(id, new AudioCallBack(callback), isCheck);
    internal int PlayAudioWithInterface(int id, IAudioPlayCallBack callback, bool isCheck) => throw new NotImplementedException();

    /// <summary>The sound of a button with that picture.</summary>
    internal void PlayBySpriteName(string name) => throw new NotImplementedException();

    public void CloseByAutoID(int id) => throw new NotImplementedException();
    public void CloseAudioId(int id) => throw new NotImplementedException();
    public void FadeByAutoID(int id) => throw new NotImplementedException();
    public void CloseSound() => IsCloseSound = true;
    public void OpenSound() => IsCloseSound = false;
}
