namespace Motor;

public sealed class Sequence : Tween
{
    public Sequence Append(Tween t) => throw new NotImplementedException();
    public Sequence Join(Tween t) => throw new NotImplementedException();
    public Sequence Wait(float seconds) => throw new NotImplementedException();
    public Sequence Then(Action call) => throw new NotImplementedException();
}
