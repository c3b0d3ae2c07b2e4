namespace Brenk;

/// <summary>Is called as soon as it has been made.</summary>
public interface IAwakeComponent
{
    void OnAwake();
}

/// <summary>Is called once, at the beginning of the first frame that it sees.</summary>
public interface IStartComponent
{
    void OnStart();
}

/// <summary>Is called in every frame.</summary>
public interface IUpdateComponent
{
    void OnUpdate(float ts);
}

/// <summary>Is called after every frame.</summary>
public interface ILateUpdateComponent
{
    void OnLateUpdate();
}
