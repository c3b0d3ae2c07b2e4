namespace Brenk;

/// <summary>Hands out objects that are made from templates, and keeps those that come back for their next use, by the template's path.</summary>
public sealed class ModelPoolMgr : QSingleton<ModelPoolMgr>
{
    public ModelPoolMgr() => Pools.SetIsCheckPool();

    public ComObjectPools Pools { get; } = ComObjectPools.Create();

    public void Load(string path, ResourceRefType type, GoCallBack callback) => LoadWithInitPos(path, Vector3.Zero, type, callback);

    /// <summary>
    /// Calls back with an object at that place: at once when one waits, else when it is loaded and still wanted. Whoever
    /// waits for more than this one can hear that there is none.
    /// </summary>
    public void LoadWithInitPos(
        string path, Vector3 initPos, ResourceRefType type, GoCallBack callback, OnCheckDirty? callCheck = null, Action? onMissing = null)
    {
        if (callCheck?.Invoke() == false)
            return;

        if (Take(path, type) is { } waiting)
        {
            waiting.Owner.Position = initPos;
            waiting.Owner.Active = true;
            callback(waiting.Owner, waiting.GetRes()!);
        }
        else
        {
            LoadNew(path, initPos, type, callback, callCheck, onMissing);
        }
    }

    // By itself, so that those who take one that waits allocate nothing for this.
    static void LoadNew(string path, Vector3 initPos, ResourceRefType type, GoCallBack callback, OnCheckDirty? callCheck, Action? onMissing) => LoadTemplate(path, res =>
    {
        if (callCheck?.Invoke() == false)
            return;

        if (res.Prefab is { } template)
        {
            callback(Hold(UtilMotor.CloneWithInitPosAndParent(template, SceneRoot.Instance.GetRoot(RootTag.Entity), initPos, path), res, type), res);
            return;
        }

        Logger.LogError($"There is no model {path}.");
        onMissing?.Invoke();
    });

    // Taps may wait for models, so however it ends, it is no longer counted.
    static void LoadTemplate(string path, Action<Resource> use)
    {
        var isCounted = true;
        UtilClick.LoadModel++;
        try
        {
            GameMgr.Loader.LoadAsyncAsset(path, (res, _) =>
            {
                res.Retain();
                try
                {
                    use(res);
                }
                finally
                {
                    End();
                    res.Release();
                }
            });
        }
        catch
        {
            End();
            throw;
        }

        void End()
        {
            UtilClick.LoadModel -= isCounted ? 1 : 0;
            isCounted = false;
        }
    }

    /// <summary>An object within the call: one that waits, which is switched off, or one of a template that is loaded already; else null.</summary>
    public SceneObject? LoadSync(string path, ResourceRefType type)
    {
        if (Take(path, type) is { } waiting)
            return waiting.Owner;

        var res = GameMgr.Loader.Load(path);
        return res?.Prefab is { } template ? Hold(UtilGameObject.Clone(template, path), res, type) : null;
    }

    ResourceRef? Take(string path, ResourceRefType type)
    {
        var waiting = Pools.Take<ResourceRef>(path);
        if (waiting == null)
            return null;

        waiting.ResetPoolable(null);
        waiting.ResourceRefType = type;
        return waiting;
    }

    static SceneObject Hold(SceneObject model, Resource res, ResourceRefType type)
    {
        model.Add(new ResourceRef { ResourceRefType = type }).SetRes(res);
        return model;
    }

    /// <summary>Takes an object back. It waits as its template is, whatever its last owner has done with it.</summary>
    public void UnLoad(SceneObject? go)
    {
        if (!go.IsAlive())
        {
            UtilLog.LogError("model pool mgr unload error go is null");
            return;
        }

        var held = go.Get<ResourceRef>();
        if (!held.IsAlive())
        {
            UtilLog.LogError("model pool ResourceRef unload error go is null");
            return;
        }

        if (held.State != ResourceRefState.Load)
        {
            UtilLog.LogError($"resource error {go.Name}{held.State} {held.GetPoolType()}");

            // One that waits in its pool already is left there.
            if (held.State == ResourceRefState.Delete)
                held.Delete();
            return;
        }

        go.Active = false;
        SceneRoot.Instance.AddTo(RootTag.Pool, go);
        if (held.GetRes()?.Prefab is { } template)
            Restore(go, template);
        Pools.UnLoadItem(held);
    }

    static void Restore(SceneObject thing, SceneObject template)
    {
        thing.Layer = template.Layer;
        if (thing.LocalScale != template.LocalScale)
            thing.LocalScale = template.LocalScale;
        if (thing.LocalRotation != template.LocalRotation)
            thing.LocalRotation = template.LocalRotation;

        // What others have hung on it comes after its own parts.
        for (var i = 0; i < template.Children.Count; i++)
        {
            var part = template.Children[i];
            if (i >= thing.Children.Count || thing.Children[i] is not { } own || own.Name != part.Name)
                continue;

            own.Active = part.Active;
            if (own.LocalPosition != part.LocalPosition)
                own.LocalPosition = part.LocalPosition;
            Restore(own, part);
        }
    }

    /// <summary>For those who wanted an object only to have it in its pool.</summary>
    public static void JustUnload(SceneObject go, Resource res) => Instance.UnLoad(go);

    /// <summary>Makes so many objects, one a frame, and puts them into the pool. The function is called when that is done.</summary>
    public void InitWithTimer(string path, int totalCount, LuaFunction callback)
    {
        ArgumentNullException.ThrowIfNull(path);        // otherwise it would fail in every frame from now on
        ArgumentNullException.ThrowIfNull(callback);
        if (totalCount < 1)
        {
            callback.CallOnce();
            return;
        }

        var timer = Gamer.Get<CompTimer>()!;
        var models = new List<SceneObject>();
        var id = 0;
        id = timer.EveryFrame(1, _ =>
        {
            // Whoever comes after the end goes straight into the pool.
            Load(path, ResourceRefType.Lua, (model, _) =>
            {
                if (totalCount > 0)
                    models.Add(model);
                else
                    UnLoad(model);
            });
            totalCount--;
            if (totalCount > 0)
                return;

            timer.RemoveFrame(id);
            models.ForEach(UnLoad);
            callback.CallOnce();
        });
    }

    public void SetCapacicy(string path, int capacity) => Pools.SetCapacity(path, capacity);

    /// <summary>Whether an object of that template waits.</summary>
    public bool ContainKey(string path) => Pools.GetObjectCount(path) > 0;

    public void Clear() => Pools.Clear();
    public void Clear(string path) => Pools.Clear(path);
}
