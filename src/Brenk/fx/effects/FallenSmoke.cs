namespace Brenk;

/// <summary>Whoever has fallen goes up in smoke, and his shadow with him.</summary>
public sealed class FallenSmoke(AttributeBase entity, SceneObject node, ModelShadow shadow) : TweenComp
{
    const string Smoke = "Battle/Effect/gone.tmpl";

    /// <summary>When its clip has made it a pancake that vanishes.</summary>
    const float SecondsToSmoke = 0.62f;

    const float SmokeSeconds = 0.8f;

    public override void OnFrame()
    {
        if (entity.IsDead == (Motion != null))
            return;

        // Somebody may call him back to life.
        Motion = entity.IsDead ? new Sequence().Wait(SecondsToSmoke / BattleModel.Instance.BattleSpeed).Then(GoUp) : null;
        if (!entity.IsDead)
            shadow.IsHidden = false;
    }

    void GoUp()
    {
        Stage.Current.Effect(Smoke, node.Position + new Vector3(0, ((entity as AttributeEntity)?.Height ?? 0) + 0.3f, 0), SmokeSeconds);
        shadow.IsHidden = true;
    }
}
