namespace Motor;

/// <summary>A listener as templates write it: a method on any component of an object.</summary>
internal sealed record NamedCall(SceneObject Target, string Method)
{
    public void Call() => Send(null);

    public void Call<T>(T value) => Send(value);

    void Send(object? value)
    {
        if (Target.IsAlive())
            Target.Send(Method, value);
    }
}
