namespace Brenk;

/// <summary>Whoever has fallen goes up in smoke, and his shadow with him.</summary>
public sealed class FallenSmoke(AttributeBase entity, SceneObject node, ModelShadow shadow, Smoke smoke) : TweenComp
{
    public override void OnFrame()
    {
        if (entity.IsDead == (Motion != null))
            return;

        // Somebody may call him back to life.
        Motion = entity.IsDead ? new Sequence().Wait(smoke.SecondsToSmoke / BattleModel.Instance.Haste).Then(GoUp) : null;
        if (!entity.IsDead)
            shadow.IsHidden = false;
    }

    void GoUp()
    {
        var height = ((entity as AttributeEntity)?.Height ?? 0) + smoke.Height;
        Stage.Current.Effect($"Battle/Effect/{smoke.Effect}.tmpl", node.Position + new Vector3(0, height, 0), smoke.Seconds);
        UtilBattle.PlayCamShake(smoke.Shake, 0);
        shadow.IsHidden = true;
    }
}
