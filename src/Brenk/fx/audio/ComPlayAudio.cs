/*
 * Starts its sound on enabling, at once or after the delay; disabling cancels the waiting call, so
 * a hidden object does not start it late.
 */
namespace Brenk;

/// <summary>Plays a sound whenever its object appears.</summary>
public sealed class ComPlayAudio : Behaviour
{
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

        // Building the QuietMusic lowers the music at once, before the sound has loaded. Its
        // disposal, which also follows a refused sound, sets the volume to 1 when no other is
        // left.
        if (ChangeBg == 0)
            AudioMgr.Instance.PlayAudio(AudioID);
        else
            AudioMgr.Instance.PlayAudioWithInterface(AudioID, new QuietMusic(ChangeBg), true);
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
