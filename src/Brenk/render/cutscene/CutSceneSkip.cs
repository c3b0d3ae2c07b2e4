/*
 * Loads the skip panel through the model pool, stretches it over its canvas layer and destroys it
 * on Clear, with mIsWanted as the condition handed to a load that may outlast the scene.
 */
namespace Brenk;

/// <summary>The button that ends a cut scene.</summary>
sealed class CutSceneSkip
{
    const string Template = "UI/BattlePanel/CutSceneSkip.tmpl";

    SceneObject? mPanel;
    bool mIsWanted;

    public void Show(Action skip)
    {
        mIsWanted = true;
        if (mPanel.IsAlive())
            mPanel.Active = true;
        else
            ModelPoolMgr.Instance.LoadWithInitPos(Template, Vector3.Zero, ResourceRefType.UI, (panel, _) => Take(panel, skip), () => mIsWanted);
    }

    void Take(SceneObject panel, Action skip)
    {
        // Two calls of Show before the first panel has arrived start two loads, so the later
        // arrival goes back to the pool.
        if (mPanel.IsAlive())
        {
            ModelPoolMgr.Instance.UnLoad(panel);
            return;
        }

        mPanel = panel;
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABOVE_MAIN, panel);
        UtilGameObject.Reset(panel);
        panel.Rect!.Fill();
        UtilGameObject.FindChild<Button>(panel, "btn_Skip")?.Clicked.Add(skip);
    }

    public void Fade(float alpha)
    {
        if (mPanel.IsAlive())
            mPanel.Get<CanvasGroup>()?.Alpha = alpha;
    }

    public void Clear()
    {
        mIsWanted = false;
        if (mPanel.IsAlive())
            mPanel.Destroy();
        mPanel = null;
    }
}
