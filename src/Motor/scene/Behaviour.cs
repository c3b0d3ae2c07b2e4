namespace Motor;

public abstract class Behaviour : Component
{
    protected virtual void Start() { }
    protected virtual void Update(float seconds) { }
    protected virtual void LateUpdate(float seconds) { }
    protected virtual void OnPause(bool paused) { }
    protected virtual void OnFocus(bool focused) { }
    protected virtual void OnQuit() { }
    protected virtual void DrawOverlay(Overlay overlay) { }
    public Routine StartRoutine(IEnumerator<Wait?> steps) => throw new NotImplementedException();
    public void StopRoutines() => throw new NotImplementedException();
    public void CallLater(Action call, float after, float every = 0) => throw new NotImplementedException();
    public void CancelCalls(Action? call = null) => throw new NotImplementedException();
}
