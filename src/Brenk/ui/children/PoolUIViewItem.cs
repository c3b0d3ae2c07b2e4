namespace Brenk;

/// <summary>Parks the children of closed screens by the path of their template, until another screen needs them.</summary>
public sealed class PoolUIViewItem : QSingleton<PoolUIViewItem>
{
    /// <summary>One that was parked, or a new one.</summary>
    public SceneObject Load(string path, SceneObject parent, SceneObject template, string name, bool isRecordWait = false) =>
        UtilGameObject.AddPrefabChildTo(parent, template, name);

    public bool IsCache(string path) => throw new NotImplementedException();

    /// <summary>False: this path is not kept, the children are left alone.</summary>
    public bool UnLoad(string path, List<SceneObject> children) => throw new NotImplementedException();

    public bool UnLoad(string path, List<UIRect> children) => false;
    public void UnLoad(string path, SceneObject child) => throw new NotImplementedException();
}
