namespace Brenk;

/// <summary>
/// The engine's classes that scripts see. The engine knows no scripts, so it cannot mark them itself. With them come the
/// kinds of callbacks that are generic, because a mark would show them without their types.
/// </summary>
static class EngineClasses
{
    public static readonly Type[] All =
    [
        typeof(SceneObject), typeof(Component), typeof(Behaviour),
        typeof(Camera), typeof(Light), typeof(Material), typeof(Shader), typeof(Texture), typeof(RenderTexture), typeof(Sprite),
        typeof(Renderer), typeof(MeshRenderer), typeof(SkinnedRenderer), typeof(LineRenderer), typeof(TrailRenderer), typeof(ParticleSystem),
        typeof(Animator), typeof(ClipPlayer), typeof(ClipState), typeof(Clip), typeof(Tween), typeof(Sequence), typeof(TweenAnimation),
        typeof(AudioSource), typeof(AudioClip), typeof(BoxCollider), typeof(Gesture), typeof(Input), typeof(Screen), typeof(Clock),
        typeof(UIRect), typeof(Canvas), typeof(CanvasGroup), typeof(CanvasScaler), typeof(Raycaster),
        typeof(LayoutElement), typeof(ContentFitter), typeof(LineGroup), typeof(GridGroup), typeof(Outline), typeof(Mask), typeof(RectMask),
        typeof(Graphic), typeof(Image), typeof(RawImage), typeof(Label), typeof(Selectable), typeof(Button), typeof(Toggle), typeof(ToggleGroup),
        typeof(Slider), typeof(Scrollbar), typeof(Dropdown), typeof(InputField), typeof(PointerEvent), typeof(EventSystem),
        typeof(GameVoidAction<object>), typeof(GameVoidAction<int, int>),
    ];
}
