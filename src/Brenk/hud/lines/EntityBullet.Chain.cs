/*
 * Gives a jumping bullet a single LightningChain once it has hit somebody, and leaves the chain to
 * fade by DelayDispose when the bullet ends.
 */
namespace Brenk;

public sealed partial class EntityBullet
{
    LightningChain? mChain;

    partial void UpdateChain()
    {
        if (mChain == null && ComAttribute is AttributeBounceBullet { LinkBounceTarget: true, AttackedEntities.Count: > 0 } bullet)
            mChain = UIPoolableFactory.Get<LightningChain, LightningChainData>(new LightningChainData(new(bullet)));
    }

    partial void EndChain() => mChain?.DelayDispose();
}
