namespace Brenk;

/// <summary>Says what the trick is called that is being aimed.</summary>
public sealed class PVESkillDescView : QSingleton<PVESkillDescView>
{
    const string Template = "UI/BattlePanel/pnl_SkillDescView.tmpl";

    // The type of tricks that help. They have a sign and a frame of their own.
    const int HelpingType = 4;

    // By the kind of damage.
    static readonly string[] SkillTypeImgPath = ["", "pve_skill_str_", "pve_skill_ats_", "pve_skill_ats_", "pve_skill_ats_", "pve_skill_ats_"];

    SceneObject? SkillDescUI;
    ImageEx? mSkillTypeImage, ImgageBgDi, ImageBgkuang;
    Label? mSkillNameTxt;
    bool mIsInit;

    /// <summary>Loads it once; it is kept for all battles.</summary>
    public void Init()
    {
        if (mIsInit && (SkillDescUI == null || SkillDescUI.IsAlive()))
            return;

        mIsInit = true;
        ModelPoolMgr.Instance.Load(Template, ResourceRefType.UI, (panel, _) =>
        {
            SkillDescUI = panel;
            ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABOVE_MAIN, panel);
            mSkillTypeImage = UtilGameObject.FindChild<ImageEx>(panel, "img_skillType");
            mSkillNameTxt = UtilGameObject.FindChild<Label>(panel, "txt_name");
            ImgageBgDi = UtilGameObject.FindChild<ImageEx>(panel, "img_bg2");
            ImageBgkuang = UtilGameObject.FindChild<ImageEx>(panel, "img_bg1");
            panel.Active = false;
        });
    }

    public void Show() => SetActive(true);
    public void Hide() => SetActive(false);

    void SetActive(bool isActive)
    {
        if (SkillDescUI.IsAlive())
            SkillDescUI.Active = isActive;
    }

    /// <summary>Scripts decide by <see cref="AttributeEntity.astro"/> which towers have something to say.</summary>
    public void SetSkillDesc(AttributeTower tower, PVESkill skill)
    {
        if (tower.astro == 0)
            Hide();
        if (tower.astro == 0 || !SkillDescUI.IsAlive() || skill.Config is not { } row)
            return;

        var isHelping = row.type == HelpingType;
        var frame = isHelping ? 2 : 1;
        BrenkExt.SetSprite(mSkillTypeImage, isHelping ? "pve_skill_ats_2" : SignOf(row.damageType));
        BrenkExt.SetSprite(ImgageBgDi, $"pve_skill_bg1_{frame}");
        BrenkExt.SetSprite(ImageBgkuang, $"pve_skill_bg2_{frame}");
        if (mSkillNameTxt != null)
            mSkillNameTxt.Text = TableWords.Say(row.name ?? "");
    }

    static string SignOf(int damageType) =>
        damageType == 0 ? "" : SkillTypeImgPath[Math.Clamp(damageType, 1, SkillTypeImgPath.Length - 1)] + "1";
}
