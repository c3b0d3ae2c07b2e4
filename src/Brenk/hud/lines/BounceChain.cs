namespace Brenk;

/// <summary>The line between those whom a jumping bullet has hit. It fades when the bullet is gone.</summary>
public sealed class BounceChain(AttributeBounceBullet bullet) : RenderComp
{
    readonly EntityRef<AttributeBounceBullet> mBullet = new(bullet);        // its view may outlast it
    LightningChain? mLine;

    public override void OnFrame()
    {
        if (mLine == null && mBullet.Value is { LinkBounceTarget: true, AttackedEntities.Count: > 0 })
            mLine = UIPoolableFactory.Get<LightningChain, LightningChainData>(new LightningChainData(mBullet));
    }

    /// <summary>Some go with their first hit, before anybody has seen them. But nothing begins when the battle itself is over.</summary>
    public override void Clear()
    {
        if (BattleController.Instance.IsBattleRunning)
            OnFrame();
        mLine?.DelayDispose();
    }
}
