/*
 * Keeps one model loader for each waiting reserve, keyed by entity id, together with the place he
 * stands at. ShowModelAtPos replaces an earlier loader of the same id and starts a new load;
 * HideModel and Clear hand the loaders back. Both ways out go through GiveBack, which undoes the
 * pose before the loader is cleared.
 */
using Brenk.Render;

namespace Brenk;

/// <summary>Shows reserves beside the field until they come in.</summary>
public sealed class PVPPreshowMgr
{
    readonly Dictionary<int, (ComModelResLoader Loader, Vector3 Place)> mWaiting = [];

    public void ShowModelAtPos(PVPEntity entity, Vector3 place, Vector3 scale, Vector3 euler)
    {
        // Without this, showing the same id twice would overwrite the entry and lose the first
        // loader without giving it back.
        Remove(entity.ID);
        var loader = new ComModelResLoader(eModelShaderType.PVP);
        var data = entity.BaseData;
        loader.AddBaseAssets(data.Path, place);
        loader.AddParts(data.WeaponDict, data.DecorationDict);
        // Set before StartLoad, so it is in place however early the model arrives. The pose is set
        // after AddTo, because the local values count from the new parent, and before the model is
        // made active.
        loader.Callback = model =>
        {
            SceneRoot.Instance.AddTo(RootTag.Entity, model);
            (model.LocalPosition, model.LocalEuler, model.LocalScale) = (place, euler, scale);
            model.Active = true;
        };
        mWaiting[entity.ID] = (loader, place);
        loader.StartLoad();
    }

    /// <summary>He comes in, with an effect where he stood.</summary>
    public void HideModel(PVPEntity entity, int effectId)
    {
        // The place is read before Remove drops the entry. An id that is not waiting, or effect 0,
        // brings no effect.
        if (mWaiting.TryGetValue(entity.ID, out var waiting) && effectId != 0)
            PVPController.Instance.CreateEffectAtPos(effectId, waiting.Place, 0);
        Remove(entity.ID);
    }

    void Remove(int id)
    {
        if (mWaiting.Remove(id, out var waiting))
            GiveBack(waiting.Loader);
    }

    /// <summary>Whoever gets the model next finds it as it was made.</summary>
    static void GiveBack(ComModelResLoader loader)
    {
        // The body must be reset while the loader still has it, so before Clear. When loading has
        // not yet brought a body, there is nothing to reset.
        if (loader.Body.IsAlive())
            (loader.Body.LocalScale, loader.Body.LocalEuler) = (Vector3.One, Vector3.Zero);
        loader.Clear();
    }

    public void Clear()
    {
        foreach (var (loader, _) in mWaiting.Values)
            GiveBack(loader);
        mWaiting.Clear();
    }
}
