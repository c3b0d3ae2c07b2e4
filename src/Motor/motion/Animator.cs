namespace Motor;

public sealed class Animator : Component
{
    public AnimatorStates? States { get; set; }
    public IReadOnlyList<Clip> Clips => throw new NotImplementedException();
    public Clip? Find(string clip) => throw new NotImplementedException();
    public void Play(string state, int layer = -1, float at = 0) => throw new NotImplementedException();
    public void PlayAtSeconds(string state, int layer, float seconds) => throw new NotImplementedException();
    public void CrossFade(string state, float length, int layer = 0, float at = 0) => throw new NotImplementedException();
    public string? State => throw new NotImplementedException();
    public string? CurrentClip => throw new NotImplementedException();
    public float At { get; set; }
    public float Speed { get; set; } = 1;
    public bool Frozen { get; set; }
    public void SetInt(int parameter, int value) => throw new NotImplementedException();
    public event Action<string>? Entered;
}
