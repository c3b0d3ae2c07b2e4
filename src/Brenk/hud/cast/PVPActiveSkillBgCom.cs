namespace Brenk;

/// <summary>Which backdrop, counted from 1.</summary>
public readonly record struct PVPActiveSkillBgData(int Tribal) : UIPoolableData;

/// <summary>The backdrop behind a general who shows off a skill.</summary>
public sealed class PVPActiveSkillBgCom : UIPoolableBase<PVPActiveSkillBgData>
{
    SceneObject mRoot = null!;

    protected override string MainAsset => "Battle/Pendant/ActiveSkill/prefab_active_skill_bg.tmpl";
    protected override bool IsUI => false;

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Event, Owner);
        mRoot = _goMain!.Find("root")!;

        // Behind all that is lit.
        Owner.SetLayers(ConstLayer.FxLayer);
        foreach (var renderer in mRoot.GetAllInChildren<Renderer>(inactive: true))
            renderer.Material.Queue = 0;
    }

    protected override void OnRefresh()
    {
        var shown = Math.Clamp(Data.Tribal, 1, mRoot.Children.Count);
        for (var i = 0; i < mRoot.Children.Count; i++)
            mRoot.Children[i].Active = i + 1 == shown;
    }
}
