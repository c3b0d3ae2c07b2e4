namespace Brenk;

/// <summary>What a cut scene ends behind. The button that skips the scene goes with it.</summary>
public sealed class CutSceneVeil : Behaviour
{
    Image mImage = null!;

    protected override void OnCreate() => mImage = Owner.Get<Image>()!;
    protected override void LateUpdate(float seconds) => CommonCutSceneController.Instance?.FadeSkipUI(1 - mImage.Color.A);
}
