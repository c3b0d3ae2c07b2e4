/*
 * Empties SDL's event queue on each Read and turns what it finds into calls on the frame, the
 * window and the speakers. Take sorts the events by type; mouse, touch and keys go on to a method
 * of their own. The mouse is pointer 0 and a finger's pointer number is its place in the list, so
 * the first finger is pointer 0 too. That list is the only state kept here between frames; the
 * last mouse place is kept in the window.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Motor;

/// <summary>Hands on what the system reports: every press and release, however short.</summary>
internal sealed unsafe class WindowInput(Window window, Speakers speakers) : IInput
{
    /// <summary>
    /// The index is the finger's pointer number, so entries never move. With fingers at 0 and 1,
    /// lifting the first leaves the second at 1, and the next touch takes 0.
    /// </summary>
    readonly List<SDL_FingerID> fingers = [];        // touches on the screen; a lifted one leaves its place free

    public void Read(InputFrame frame)
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            // Set for every event, even for one that Take passes over.
            window.LastEvent = Clock.Frame;
            Take(e, frame);
        }
    }

    void Take(in SDL_Event e, InputFrame frame)
    {
        // Close and full screen events also lie in the window range at the end, so their own cases
        // have to stand before it.
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                window.IsClosed = true;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MoveMouse(e.motion.x, e.motion.y, frame);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                // The pointer moves first, so that the button changes at the place of the click
                // even if no motion was reported.
                MoveMouse(e.button.x, e.button.y, frame);
                frame.Button(0, ButtonNumber(e.button.Button), e.button.down);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                MoveMouse(e.wheel.mouse_x, e.wheel.mouse_y, frame);
                // A flipped wheel reports the opposite sign; negating it gives both kinds one
                // direction.
                frame.Wheel(e.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -e.wheel.y : e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(e.Type, e.tfinger, frame);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Press(e.key, frame);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // The text is UTF-8 in SDL's memory and is copied into a string here; a null
                // pointer becomes an empty text.
                frame.Text(Marshal.PtrToStringUTF8((nint)e.text.text) ?? "");
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                // Measured here as well, because the general window case below is not reached.
                window.Measure();
                window.KeepFullScreen(e.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED:
                speakers.LookAround();
                break;
            case >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST:
                window.Measure();
                break;
        }
    }

    void MoveMouse(float x, float y, InputFrame frame)
    {
        var place = window.FromAbove(x, y);
        window.Mouse = place;
        frame.Pointer(0, place);
    }

    /// <summary>
    /// SDL counts left 1, middle 2, right 3. Here right comes before middle, and further buttons
    /// move down by one, so SDL's 4 becomes 3.
    /// </summary>
    static int ButtonNumber(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => 0,
        SDLButton.SDL_BUTTON_RIGHT => 1,
        SDLButton.SDL_BUTTON_MIDDLE => 2,
        _ => (int)button - 1,
    };

    void Touch(SDL_EventType type, in SDL_TouchFingerEvent touch, InputFrame frame)
    {
        // A touch leaves no mouse place; the next mouse event sets one again.
        window.Mouse = null;
        var finger = fingers.IndexOf(touch.fingerID);
        if (finger < 0)
        {
            // Only a touch that begins gets a place. Motion or release of an unknown finger is
            // dropped.
            if (type != SDL_EventType.SDL_EVENT_FINGER_DOWN)
                return;

            // The default id marks a free place. The first one is used again, and the list grows
            // only when there is none.
            finger = fingers.IndexOf(default);
            if (finger < 0)
            {
                finger = fingers.Count;
                fingers.Add(default);
            }

            fingers[finger] = touch.fingerID;
        }

        // Touches come as fractions of the window, measured from the top. In a window of 800 by
        // 600, (0.25, 0.25) becomes (200, 450).
        frame.Pointer(finger, new Vector2(touch.x * window.Width, (1 - touch.y) * window.Height));
        if (type == SDL_EventType.SDL_EVENT_FINGER_MOTION)
            return;

        // False for a cancelled touch too, so its button does not stay pressed.
        var down = type == SDL_EventType.SDL_EVENT_FINGER_DOWN;
        frame.Button(finger, 0, down);
        // Freed only after the release was reported under this number.
        if (!down)
            fingers[finger] = default;
    }

    void Press(in SDL_KeyboardEvent press, InputFrame frame)
    {
        // Repeats are left out, or holding the key would switch back and forth.
        if (press.key == SDL_Keycode.SDLK_F11 && press.down && !press.repeat)
            window.ToggleFullScreen();
        // Here repeats count: holding Ctrl+V pastes again and again.
        if (press.key == SDL_Keycode.SDLK_V && press.down && (press.mod & SDL_Keymod.SDL_KMOD_CTRL) != 0 && window.TakesText)
            frame.Text(window.Clipboard);

        var key = press.key switch
        {
            SDL_Keycode.SDLK_ESCAPE => Key.Escape,
            SDL_Keycode.SDLK_SPACE => Key.Space,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
            SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL => Key.Control,
            SDL_Keycode.SDLK_F1 => Key.F1,
            SDL_Keycode.SDLK_F2 => Key.F2,
            SDL_Keycode.SDLK_F3 => Key.F3,
            SDL_Keycode.SDLK_F4 => Key.F4,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            _ => Key.None,
        };
        // Keys outside the table are dropped here; typed characters arrive through the text event
        // instead.
        if (key != Key.None)
            frame.Key(key, press.down);
    }
}
