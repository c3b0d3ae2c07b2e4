/*
 * Values serve as bit numbers in Switches, so they must stay below 32.
 */
namespace Motor;

public enum Key
{
    None,
    Escape,
    Space,
    Enter,
    Backspace,
    Tab,
    Left,
    Right,
    Up,
    Down,
    Shift,
    Control,
    F1,
    F2,
    F3,
    F4,
    Delete,
    Home,
    End
}
