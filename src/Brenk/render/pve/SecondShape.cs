namespace Brenk;

/// <summary>The parts of a model that are seen only in the entity's second shape, or only in its first.</summary>
public sealed class SecondShape : RenderComp
{
    readonly AttributeEntity mEntity;
    SceneObject? mSecond;
    SceneObject? mFirst;

    public SecondShape(AttributeEntity entity, SceneObject model)
    {
        mEntity = entity;
        InitView(model);
    }

    public override void InitView(SceneObject model) =>
        (mSecond, mFirst) = (UtilGameObject.FindChild(model, ConstString.AlterShape), UtilGameObject.FindChild(model, ConstString.AlterShapeHide));

    public override void OnFrame()
    {
        var isSecond = mEntity.IsInAlterShape();
        Show(mSecond, isSecond);
        Show(mFirst, !isSecond);
    }

    static void Show(SceneObject? what, bool isShown)
    {
        if (what.IsAlive() && what.Active != isShown)
            what.Active = isShown;
    }
}
