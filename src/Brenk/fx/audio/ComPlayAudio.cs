namespace Brenk;

/// <summary>Plays a sound whenever its object appears.</summary>
public sealed class ComPlayAudio : Behaviour
{
    static readonly AudioCallBack MusicBack = new(_ => AudioMgr.Instance.SetBgVolume(1));

    [TemplateField] public int AudioID { get; set; } = -1;
    [TemplateField] public bool IsPlayOnEnable { get; set; } = true;

    /// <summary>How loud the music is meanwhile; 0 leaves it alone.</summary>
    [TemplateField] public float ChangeBg { get; set; }

    /// <summary>Seconds.</summary>
    [TemplateField] public float Delay { get; set; }

    public void PlayAudio()
    {
        if (AudioID == -1)
            return;

        if (ChangeBg == 0)
            AudioMgr.Instance.PlayAudio(AudioID);
        else if (AudioMgr.Instance.PlayAudioWithInterface(AudioID, MusicBack, true) != -1)
            AudioMgr.Instance.SetBgVolume(ChangeBg);
    }

    protected override void OnEnable()
    {
        if (!IsPlayOnEnable)
            return;

        if (Delay == 0)
            PlayAudio();
        else
            CallLater(PlayAudio, Delay);
    }

    protected override void OnDisable() => CancelCalls();
}
