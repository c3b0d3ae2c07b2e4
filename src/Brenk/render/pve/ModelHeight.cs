namespace Brenk;

/// <summary>Keeps a model as high as its entity. Who flies can be brought down; that, and taking off again, takes a second.</summary>
public sealed class ModelHeight(AttributeEntity entity, SceneObject model) : TweenComp
{
    const int Fly = 2;
    const float FlightSeconds = 1;

    readonly bool mIsFlyer = entity.DefenseType == Fly;
    SceneObject mModel = model;
    bool mIsDown;

    /// <summary>0 on the ground, 1 where it flies.</summary>
    float mShare = 1;

    public override void InitView(SceneObject model)
    {
        mModel = model;
        Place();
    }

    public override void OnFrame()
    {
        var isDown = mIsFlyer && entity.DefenseType != Fly;
        if (isDown != mIsDown)
        {
            mIsDown = isDown;
            Motion = Tween.Run(() => mShare, Rise, isDown ? 0 : 1, FlightSeconds / BattleModel.Instance.Haste, mModel);
        }

        Place();
    }

    void Rise(float share)
    {
        mShare = share;
        Place();
    }

    void Place()
    {
        var place = mModel.LocalPosition with { Y = entity.Height * mShare };
        if (place != mModel.LocalPosition)
            mModel.LocalPosition = place;
    }
}
