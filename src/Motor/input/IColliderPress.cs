namespace Motor;

public interface IColliderPress
{
    void OnColliderDown();
    void OnColliderDrag();
    void OnColliderUp();
}
