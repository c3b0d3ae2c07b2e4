/*
 * One method serves both changes; the flag tells which one happened.
 */
namespace Motor;

public interface ISelect
{
    void OnSelect(bool selected);
}
