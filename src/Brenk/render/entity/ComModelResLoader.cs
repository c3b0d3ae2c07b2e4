namespace Brenk.Render;

/// <summary>
/// Puts a model together: the body first, then one part after the other. Until all are there, nobody sees any of them. A
/// part that does not exist is left out, and an empty object stands in for such a body.
/// </summary>
[Lua]
public sealed class ComModelResLoader
{
    const float Black = 0.6f;

    readonly eModelShaderType mShaderType;
    readonly List<(string Path, eModelHangingPoint Point, bool IsWeapon)> mWanted = [];
    readonly List<(SceneObject Part, eModelHangingPoint Point)> mParts = [];

    Func<bool> mIsWanted = () => true;
    string mBodyPath = "";
    Vector3 mPosInit;
    int mNext;
    bool mIsCleared;
    bool mIsBlack;
    bool mIsDone;

    internal ComModelResLoader(eModelShaderType shaderType) => mShaderType = shaderType;

    internal SceneObject? Body { get; private set; }

    /// <summary>Is given the body once the model is whole.</summary>
    internal Action<SceneObject>? Callback { get; set; }
    internal ResourceRefType BodyType { get; set; } = ResourceRefType.Other;

    /// <summary>Keeps the body at its place while its parts are on their way.</summary>
    internal bool IsUseFarAwayInitPos { get; set; } = true;

    /// <summary>For scripts, which add parts and then start it. Their function gets the body and this loader.</summary>
    public static ComModelResLoader NewRole(string roleResPath, Vector3 posInit, LuaFunction callback, int type)
    {
        var loader = new ComModelResLoader((eModelShaderType)type);
        loader.Callback = body => callback.Call(body, loader);
        loader.AddBaseAssets(roleResPath, posInit);
        return loader;
    }

    internal void AddBaseAssets(string roleResPath, Vector3 posInit) => (mBodyPath, mPosInit) = (roleResPath, posInit);

    /// <summary>The key is the number of the point that it hangs on.</summary>
    public void AddWeapon(string key, string value) => AddPart(key, value, isWeapon: true);
    public void AddDecoration(string key, string value) => AddPart(key, value, isWeapon: false);

    internal void AddParts(Dictionary<string, object?>? weapons, Dictionary<string, object?>? decorations)
    {
        AddAll(weapons, isWeapon: true);
        AddAll(decorations, isWeapon: false);
    }

    void AddAll(Dictionary<string, object?>? parts, bool isWeapon)
    {
        if (parts == null)
            return;

        foreach (var (key, path) in parts)
            AddPart(key, path?.ToString(), isWeapon);
    }

    // A point has room for a weapon and a decoration. Without a path there is none any more.
    void AddPart(string key, string? path, bool isWeapon)
    {
        var point = (eModelHangingPoint)UtilObject.ToInt(key);
        mWanted.RemoveAll(part => part.Point == point && part.IsWeapon == isWeapon);
        if (!string.IsNullOrEmpty(path))
            mWanted.Add((path, point, isWeapon));
    }

    internal void SetCheckDirty(Func<bool> isWanted) => mIsWanted = isWanted;
    bool IsWanted() => !mIsCleared && mIsWanted();

    public void StartLoad() => ModelPoolMgr.Instance.LoadWithInitPos(
        mBodyPath, mPosInit, BodyType, (body, _) => Begin(body), IsWanted, () => Begin(new SceneObject(mBodyPath, SceneRoot.Instance.GetRoot(RootTag.Entity))));

    void Begin(SceneObject body)
    {
        Body = body;
        if (mIsCleared)
        {
            Clear();
            return;
        }

        body.LocalPosition = IsUseFarAwayInitPos ? Vector3Ex.farAway : mPosInit;
        LoadNext();
    }

    void LoadNext()
    {
        if (mIsCleared)
        {
            Clear();
            return;
        }

        if (mNext == mWanted.Count)
        {
            Finish();
            return;
        }

        var (path, point, _) = mWanted[mNext++];
        ModelPoolMgr.Instance.LoadWithInitPos(path, mPosInit, ResourceRefType.RoleOther, (part, _) =>
        {
            part.LocalPosition = Vector3Ex.farAway;
            mParts.Add((part, point));
            LoadNext();
        }, IsWanted, LoadNext);
    }

    void Finish()
    {
        mIsDone = true;
        foreach (var (part, point) in mParts)
            Hang(part, $"{point}");
        if (!Body.IsAlive())
            return;

        if (mShaderType != eModelShaderType.NULL)
            ShaderMgr.SetShaderModelTypeData(mBodyPath, Body, mShaderType);
        Body.LocalPosition = Vector3.Zero;
        ShowBlack();
        Callback?.Invoke(Body);
    }

    /// <summary>Hangs something on it that stays its owner's.</summary>
    public void AddTo(SceneObject go, int hangingIndex) => Hang(go, $"{(eModelHangingPoint)hangingIndex}");

    void Hang(SceneObject part, string point)
    {
        if (!part.IsAlive() || UtilGameObject.FindChild(Body, point) is not { } place)
            return;

        part.SetParent(place, keepWorld: false);
        part.SetLayers(Body!.Layer);
        UtilGameObject.Reset(part);
    }

    internal void SetWeaponVisible(bool show)
    {
        foreach (var (part, _) in mParts)
        {
            if (part.IsAlive())
                part.Active = show;
        }
    }

    /// <summary>Darkens the whole model.</summary>
    public void ChangeToBlack(bool isBlack)
    {
        mIsBlack = isBlack;
        if (mIsDone)
            ShowBlack();
    }

    void ShowBlack()
    {
        Darken(Body, mIsBlack);
        foreach (var (part, _) in mParts)
            Darken(part, mIsBlack);
    }

    static void Darken(SceneObject? model, bool isBlack)
    {
        if (model.IsAlive())
            ShaderMgr.SetColorBlendAlpha(model, isBlack ? Black : 0);
    }

    /// <summary>Gives the parts back, but not the body.</summary>
    internal void UnloadDecoration()
    {
        foreach (var (part, _) in mParts)
        {
            if (!part.IsAlive())
                continue;

            Darken(part, false);
            ModelPoolMgr.Instance.UnLoad(part);
        }

        mParts.Clear();
        mWanted.Clear();
        mNext = 0;
    }

    /// <summary>Gives everything back. What is still on its way is dropped.</summary>
    public void Clear()
    {
        mIsCleared = true;
        UnloadDecoration();
        if (!Body.IsAlive())
            return;

        Darken(Body, false);
        if (Body.Get<ResourceRef>() != null)
            ModelPoolMgr.Instance.UnLoad(Body);
        else
            Body.Destroy();
        Body = null;
    }
}
