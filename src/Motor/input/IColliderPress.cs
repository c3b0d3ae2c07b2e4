namespace Motor;

/// <summary>Hears of the primary pointer on a <see cref="BoxCollider"/> of its object, as long as the interface doesn't cover it.</summary>
public interface IColliderPress
{
    void OnColliderDown();

    /// <summary>Every frame until it goes up.</summary>
    void OnColliderDrag();

    void OnColliderUp();
}
