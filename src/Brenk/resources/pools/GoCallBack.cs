namespace Brenk;

/// <summary>Takes an object and the resource it was made from. The object holds the resource as long as it lives.</summary>
public delegate void GoCallBack(SceneObject go, Resource res);

/// <summary>Whether the object is still wanted.</summary>
[Lua]
public delegate bool OnCheckDirty();
