namespace Brenk;

// Animations of objects, and the shaders of models. "In child" means the object itself or the first active one below it.
public static partial class UtilLua
{
    public static ClipPlayer? GetAnimComp(SceneObject go) => go.Get<ClipPlayer>();
    public static void PlayAnim(ClipPlayer player, string name) => player.Play(name);
    public static void PlayAnimWithGO(SceneObject go, string name) => Needed<ClipPlayer>(go).Play(name);

    /// <summary>Plays a state from its beginning.</summary>
    public static void PlayAnimator(SceneObject? go, string name) => SwitchOn(go.OrNull()?.Get<Animator>())?.Play(name, 0);

    public static void PlayAnimatorInFixedTime(SceneObject? go, string name, int layer, float time) =>
        SwitchOn(go.OrNull()?.Get<Animator>())?.PlayAtSeconds(name, layer, time);

    public static void PlayAnimatorInChild(SceneObject? go, string name) => SwitchOn(InChild<Animator>(go))?.Play(name);

    /// <summary>Plays a state from a share of it on. On an object that is switched off it tries once more in the next frame.</summary>
    public static void PlayAnimatorInChildByProcess(SceneObject? go, string name, float process)
    {
        if (SwitchOn(InChild<Animator>(go)) is not { } animator)
            return;

        if (animator.Owner.ActiveInHierarchy)
            animator.Play(name, 0, process);
        else
            Gamer.Get<CompTimer>()!.RunFrame(1, _ => animator.OrNull()?.Play(name, 0, process));
    }

    /// <summary>Blends into a clip within so many seconds.</summary>
    public static void PlayAnimationInChildByProcess(SceneObject? go, string name, float process) =>
        SwitchOn(InChild<ClipPlayer>(go))?.CrossFade(name, process);

    /// <summary>The same after the present clip.</summary>
    public static void CrossFadeQueuedAnimationInChildByProcess(SceneObject? go, string name, float process) =>
        SwitchOn(InChild<ClipPlayer>(go))?.CrossFadeQueued(name, process);

    /// <summary>Plays a state or clip and gives its seconds, see <see cref="GetAnimLength"/>.</summary>
    public static float PlayAnimLua(SceneObject? go, string name)
    {
        if (InChild<Animator>(go) is { } animator)
            animator.Play(name);
        else
            InChild<ClipPlayer>(go)?.Play(name);
        return GetAnimLength(go, name);
    }

    /// <summary>The seconds of a clip, -1 when nothing can play it.</summary>
    public static float GetAnimLength(SceneObject? go, string name)
    {
        if (InChild<Animator>(go) is { } animator)
            return animator.Find(name)?.Length ?? -1;
        if (InChild<ClipPlayer>(go) is { } player)
            return player[name]?.Clip.Length ?? throw new ArgumentException($"{player.Owner.FullPath} has no clip {name}.");
        return -1;
    }

    public static void SetAnimatorSpeed(SceneObject? go, float speed)
    {
        if (go.IsAlive())
            InChild<Animator>(go)?.Speed = speed;
        else
            Logger.LogError("SetAnimatorSpeed go is null");
    }

    /// <summary>Jumps to a share of the present state.</summary>
    public static void SetAnimatorProcess(SceneObject? go, float p) => go.OrNull()?.Get<Animator>()?.At = p;

    /// <summary>Called when the last motion of a panel ends.</summary>
    public static void AddAnimationCallback(SceneObject? go, LuaFunction? function)
    {
        if (go.IsAlive())
            AnimationBase.SetAnimationCallback(go, function, null);
    }

    /// <summary>Lets a script play the clips of a model on a screen.</summary>
    public static MonoAnimation AddComMonoAnimation(SceneObject go, bool isRole)
    {
        var animation = go.Add<MonoAnimation>();
        animation.Init(isRole);
        return animation;
    }

    /// <summary>Fills an image up to a share within so many seconds.</summary>
    public static void SetImageFillAnimation(SceneObject go, float target, float time)
    {
        var filling = Needed<FillImageAnimation>(go);
        (filling.target, filling.time) = (target, time);
        filling.Play();
    }

    public static void SetTypewriterFinishCall(TypewriterEffect typewriter, LuaFunction? function) => typewriter.CallbackLua = function;

    /// <summary>Shows the whole text now.</summary>
    public static void SetTypewriterFinish(TypewriterEffect typewriter) => typewriter.OnFinish();

    static T? InChild<T>(SceneObject? go) where T : class => go.OrNull()?.Get<T>() ?? go.OrNull()?.GetInChildren<T>(inactive: false);

    static T? SwitchOn<T>(T? component) where T : Component
    {
        component?.Enabled = true;
        return component;
    }

    /// <summary>How much of its other colour a model shows.</summary>
    public static void SetColorBlendAlpha(SceneObject? go, float alpha)
    {
        if (go.IsAlive())
            ShaderMgr.SetColorBlendAlpha(go, alpha);
    }

    /// <summary>Kept for scripts: it has never had an effect.</summary>
    public static void ForceShaderNoRim(SceneObject go) { }

    /// <summary>Gives all meshes of a model a shader, but for those that are marked as exceptions.</summary>
    public static void SetGoShader(SceneObject go, string shaderName) => ShaderMgr.SetShader<MeshRenderer>(go, ShaderLoader.Instance.GetShader(shaderName));

    public static void SetMatByResource(SceneObject go, Resource res) => Needed<Renderer>(go).Material.MainTexture = res.Obj as Texture;
}
