/*
 * Gives a beam the colours, width and clip of its current Level. Every Update applies the look to
 * all configured lines, then hands a living audio source to Sound, so a changed Level takes effect
 * on the next one. Disabling puts the lines back to their first look but leaves Level as it is.
 */
namespace Brenk;

/// <summary>A beam that looks and sounds stronger with its level.</summary>
public sealed class LineRenderShrink : Behaviour
{
    [TemplateField] public LineRendererConfig[] configs { get; set; } = [];
    [TemplateField] public int Level { get; set; }
    [TemplateField] public AudioSource? audioSource { get; set; }
    [TemplateField] public LaserLevelAudio[] audioConfigs { get; set; } = [];

    protected override void Update(float seconds)
    {
        Show(Level);
        if (audioSource.IsAlive())
            Sound(audioSource);
    }

    protected override void OnDisable() => Show(0);

    void Show(int level)
    {
        foreach (var config in configs)
        {
            if (!config.renderer.IsAlive() || config.LevelConfigs.Length == 0)
                continue;

            // Levels outside the table use its nearest end: with three looks, level 5 takes index
            // 2 and level -1 takes index 0.
            var look = config.LevelConfigs[Math.Clamp(level, 0, config.LevelConfigs.Length - 1)];
            config.renderer.Colors = look.colorGradient;
            config.renderer.StartWidth = config.renderer.EndWidth = look.width;
        }
    }

    void Sound(AudioSource source)
    {
        // Must be read before the next line overwrites Enabled.
        var wasSilent = !source.Enabled;
        source.Enabled = !AudioMgr.Instance.IsCloseSound && BattleController.Instance.IsBattleRunning;
        if (!source.Enabled || audioConfigs.Length == 0)
            return;

        // The first match in array order wins, so higher levels have to be listed first: with 5,
        // 3, 1 a Level of 4 finds 3.
        var clip = Array.Find(audioConfigs, audio => audio.audioCip != null && audio.Level <= Level)?.audioCip;
        // An unchanged clip plays on undisturbed; it restarts only if the source was just enabled
        // again and is not playing.
        if (clip == source.Clip && !(wasSilent && !source.IsPlaying))
            return;

        source.Clip = clip;
        source.Stop();
        if (clip != null)
            source.Play();
    }
}

/// <summary>One line of a beam, and how it looks at each level.</summary>
public sealed class LineRendererConfig
{
    public LineRenderer? renderer { get; set; }
    public LineRenderLevelConfig[] LevelConfigs { get; set; } = [];
}

public sealed class LineRenderLevelConfig
{
    public float width { get; set; } = 1;
    public Gradient colorGradient { get; set; } = new();
}

/// <summary>What is heard from that level on.</summary>
public sealed class LaserLevelAudio
{
    public int Level { get; set; }
    public AudioClip? audioCip { get; set; }
}
