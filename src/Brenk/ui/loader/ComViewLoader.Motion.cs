namespace Brenk;

// Animations and tweens that templates carry.
public sealed partial class ComViewLoader
{
    public void PlayAnimByName(string state) => _animator?.Play(state);
}
