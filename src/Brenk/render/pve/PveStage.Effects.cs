namespace Brenk;

// Sounds, shakes, and effects that are no entities.
public sealed partial class PveStage
{
    const string Ball = "Battle/Pendant/EnenyFx.tmpl";

    // How long after a blow its victim cries. In the same moment only the blow would be heard: busy battles leave out one of two such sounds.
    const float CrySeconds = 0.08f;

    Resource? mBallRes;
    float mNextCry;

    /// <summary>Holds what this battle throws about. It goes with the battle.</summary>
    SceneObject? mMoments;

    SceneObject Moments => mMoments.OrNull() ?? (mMoments = new SceneObject("Moments", SceneRoot.Instance.GetRoot(RootTag.Entity)));

    partial void PrepareEffects()
    {
        // Energy must not wait for a file.
        if (mBallRes == null)
            GameMgr.Loader.LoadAsyncAsset(Ball, (res, _) => Keep(res));
    }

    void Keep(Resource res)
    {
        if (mBallRes != null)
            return;

        mBallRes = res;
        res.Retain();
    }

    partial void ClearEffects()
    {
        LoserAnimMgr.Instance.Stop();
        if (mMoments.IsAlive())
            mMoments.Destroy();
        mMoments = null;
    }

    public override void Running(bool on)
    {
        if (on)
        {
            BlackBlockController.Hide();
            return;
        }

        CastRangeMgr.Instance.OnClickCancelRect();
        CommonCutSceneController.Forget();
    }

    public override void DramaOver() => CommonCutSceneController.DramaCallBack();

    public override void Sound(int id) => Shown.Try(id, static id => AudioMgr.Instance.PlayAudio(id));

    /// <summary>One guest at a time, and only if the blow has left him standing.</summary>
    void Cry(AttributeEnemy hurt)
    {
        if (Clock.Real < mNextCry || BattleProxy.Instance.IsGuaji())
            return;

        mNextCry = Clock.Real + CrySeconds;
        var guest = new EntityRef<AttributeEnemy>(hurt);
        Gamer.Get<CompTimer>()!.RunTime(CrySeconds, _ =>
        {
            if (guest.Value is { IsDead: false, HurtAudioId: var cry })
                Sound(cry);
        });
    }

    public override void Shake(float seconds, float x, float z, Curve curve) =>
        Shown.Try((seconds, x, z, curve), static shake => MainCamera.Instance.ShakeCamera(shake.seconds, shake.x, shake.z, shake.curve));

    /// <summary>Without a ball to carry it, the energy is there at once.</summary>
    public override void EnergyBall(AttributeEnemy from, AttributeTower to, int energy)
    {
        if (ModelPoolMgr.Instance.LoadSync(Ball, ResourceRefType.Effect) is not { } ball ||
            !Shown.Try((ball, Moments, from, to, energy), static it => Throw(it.ball, it.Moments, it.from.PosCurrent, it.to, it.energy)))
            to.AddEnergy(energy);
    }

    static void Throw(SceneObject ball, SceneObject moments, Vector3 from, AttributeTower to, int energy)
    {
        ball.SetParent(moments, keepWorld: false);
        ball.Position = from;
        ball.Active = true;
        UtilGameObject.AddComponetIfNone<EnergyBallFx>(ball).Fly(from, to, energy);
    }

    public override void Effect(string path, Vector3 at, float seconds) =>
        Shown.Try((Moments, path, at, seconds), static it => Show(it.Moments, it.path, it.at, it.seconds));

    static void Show(SceneObject moments, string path, Vector3 at, float seconds) =>
        ModelPoolMgr.Instance.LoadWithInitPos(path, at, ResourceRefType.Effect, (effect, _) =>
        {
            effect.SetParent(moments, keepWorld: true);
            new Sequence().Wait(seconds).Then(() =>
            {
                if (effect.IsAlive())
                    ModelPoolMgr.Instance.UnLoad(effect);
            });
        }, () => moments.IsAlive());

    public override void Cover(AttributeEntity entity, int effectId, float seconds) =>
        Shown.Try((entity, effectId, seconds), static cover => PVEEffect.AddEffectId(cover.effectId, cover.entity, cover.seconds, true));

    public override void HitMark(AttributeBullet bullet, AttributeEntity target, ConfigItemCfgHitMark mark) =>
        Shown.Try((bullet, target, mark), static hit => Stick(hit.bullet, hit.target, hit.mark));

    /// <summary>The mark sticks where it was hit, turned as the bullet came.</summary>
    static void Stick(AttributeBullet bullet, AttributeEntity target, ConfigItemCfgHitMark mark)
    {
        if (Views.GetPointTransform((eHangingPoint)mark.stayPoint, target) is not { } point || Views.SafeGetEntityBy(bullet) is not { } view)
            return;

        var euler = view.Owner.Euler;
        ModelPoolMgr.Instance.LoadWithInitPos($"Battle/Bullet/{mark.effectRes}{ConstString.Template}", point.Position, ResourceRefType.Effect, (stuck, res) =>
        {
            stuck.SetParent(point, keepWorld: false);
            stuck.LocalPosition = Vector3.Zero;
            stuck.LocalEuler = euler;
            stuck.Add<DelayDestroyObject>().InitRef(res, mark.stayTime);
        }, () => point is { IsDestroyed: false, ActiveInHierarchy: true });
    }
}
