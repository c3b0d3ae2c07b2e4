namespace Brenk;

// Objects of the scene: where they are, how large, below whom. Without an object nothing happens, unless something is asked.
public static partial class UtilLua
{
    const string TowerStands = "taizi";

    public static string GetGOFullPath(SceneObject? go) => go.OrNull()?.FullPath ?? "";

    /// <summary>Finds an object with a <see cref="ForSearch"/> below an active one; null when there is none.</summary>
    public static SceneObject? GetSceneGO(string rootPath, string fullPath)
    {
        var root = Scenes.Find(rootPath) ?? throw new ArgumentException($"There is no active object {rootPath}.");
        return root.GetAllInChildren<ForSearch>(inactive: true).Find(mark => mark.Owner.FullPath == fullPath)?.Owner;
    }

    /// <summary>The object itself, or the first active one of that name below it.</summary>
    public static SceneObject? FindChildByName(SceneObject? go, string name)
    {
        if (!go.IsAlive() || go.Name == name)
            return go.OrNull();

        foreach (var child in go.Children)
        {
            if (child.ActiveInHierarchy && FindChildByName(child, name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Destroys its active children.</summary>
    public static void ClearChild(SceneObject? go)
    {
        foreach (var child in go.OrNull()?.Children ?? [])
        {
            if (child.ActiveInHierarchy)
                child.Destroy();
        }
    }

    public static SceneObject GetLadyRoot() => SceneRoot.Instance.GetRoot(RootTag.Lady);

    public static void AddToRoot(RootTag tag, SceneObject? child)
    {
        if (child.IsAlive())
            SceneRoot.Instance.AddTo(tag, child);
    }

    public static void SetPos(SceneObject go, float x, float y, float z) => go.Position = new Vector3(x, y, z);
    public static Vector3 GetPos(SceneObject? go) => go.OrNull()?.Position ?? Vector3.Zero;

    public static void SetLocalPos(SceneObject? go, float x, float y, float z)
    {
        if (go.IsAlive())
            go.LocalPosition = new Vector3(x, y, z);
    }

    public static void SetLocalPosZ(SceneObject? go, float z)
    {
        if (go.IsAlive())
            go.LocalPosition = go.LocalPosition with { Z = z };
    }

    public static Vector3 GetLocalPos(SceneObject go) => go.LocalPosition;
    public static float GetLocalPosX(SceneObject go) => go.LocalPosition.X;
    public static float GetLocalPosY(SceneObject go) => go.LocalPosition.Y;
    public static float GetLocalPosZ(SceneObject go) => go.LocalPosition.Z;

    public static void SetPosByGO(SceneObject? go, SceneObject target)
    {
        if (go.IsAlive())
            go.Position = target.Position;
    }

    /// <summary>Puts it where the pointer was pressed.</summary>
    public static void SetPosByEventData(SceneObject? go, PointerEvent eventData)
    {
        if (go.IsAlive())
            go.Position = eventData.Press.Point;
    }

    public static void SetPosAndLookAt(SceneObject? go, float posX, float posY, float posZ, float x, float y, float z)
    {
        if (!go.IsAlive())
            return;

        SetPos(go, posX, posY, posZ);
        LookAt(go, x, y, z);
    }

    public static void SetLocalScale(SceneObject? go, float x, float y, float z)
    {
        if (go.IsAlive())
            go.LocalScale = new Vector3(x, y, z);
    }

    public static void SetLocalScaleByTransform(SceneObject? transform, float x, float y, float z) => SetLocalScale(transform, x, y, z);

    /// <summary>Its size in the world, whatever is above it.</summary>
    public static void SetScale(SceneObject? go, float x, float y, float z)
    {
        if (!go.IsAlive())
            return;

        var parent = go.Parent;
        go.SetParent(null, keepWorld: true);
        SetLocalScale(go, x, y, z);
        go.SetParent(parent, keepWorld: true);
    }

    public static Vector3 GetLocalScale(SceneObject go) => go.LocalScale;
    public static float GetLocalScaleX(SceneObject go) => go.LocalScale.X;
    public static float GetLocalScaleY(SceneObject go) => go.LocalScale.Y;
    public static float GetLocalScaleZ(SceneObject go) => go.LocalScale.Z;

    public static void LookAt(SceneObject? go, float x, float y, float z) => go.OrNull()?.LookAt(new Vector3(x, y, z));

    /// <summary>Turns it about its own axes.</summary>
    public static void Rotate(SceneObject? go, float x, float y, float z) => go.OrNull()?.Turn(new Vector3(x, y, z));
    public static void RotateGO(SceneObject? go, float x, float y, float z) => Rotate(go, x, y, z);

    public static void SetLocalEulerAngles(SceneObject? go, float x, float y, float z)
    {
        if (go.IsAlive())
            go.LocalEuler = new Vector3(x, y, z);
    }

    public static void SetEulerAngles(SceneObject? go, float x, float y, float z)
    {
        if (go.IsAlive())
            go.Euler = new Vector3(x, y, z);
    }

    public static Vector3 GetEulerAngles(SceneObject go) => go.Euler;
    public static Vector3 GetLocalEulerAngles(SceneObject go) => go.LocalEuler;

    /// <summary>It stays where it is in the world.</summary>
    public static void SetParent(SceneObject? go, SceneObject? target) => go.OrNull()?.SetParent(target.OrNull(), keepWorld: true);

    public static void FormatGO(SceneObject go) => (go.LocalScale, go.LocalPosition) = (Vector3.One, Vector3.Zero);

    /// <summary>Shows the stands with these numbers in the scene of a map, and no others.</summary>
    public static void SetTowerVisibel(int bgId, List<int> openIndexs)
    {
        var open = openIndexs.ConvertAll(index => $"{index}");
        foreach (var stand in GetTowerStands(bgId))
            stand.Active = open.Contains(stand.Name);
    }

    /// <summary>Shows one more.</summary>
    public static void OpenNewTowerIndex(int bgId, int index)
    {
        foreach (var stand in GetTowerStands(bgId).Where(stand => stand.Name == $"{index}"))
            stand.Active = true;
    }

    static IReadOnlyList<SceneObject> GetTowerStands(int bgId) =>
        Scenes.Objects($"{bgId}").FirstOrDefault(top => top.Name == TowerStands)?.Children ?? [];

    /// <summary>What a call is for; a script that asks something else of an object hears what is missing.</summary>
    static T Needed<T>(SceneObject go) where T : class => go.Get<T>() ?? throw new ArgumentException($"{go.FullPath} has no {typeof(T).Name}.");

    /// <summary>The same where an object that is gone does not matter.</summary>
    static T? NeededIfAlive<T>(SceneObject? go) where T : class => go.IsAlive() ? Needed<T>(go) : null;
}
