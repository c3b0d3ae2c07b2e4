/*
 * Keeps the engine apart from the real window, so that SilentDesktop can stand in for it when
 * Headless runs tests.
 */
namespace Motor;

public interface IWindow
{
    int Width { get; }
    int Height { get; }
    Rect SafeArea { get; }
    bool IsClosed { get; }
    string Language { get; }
    string GraphicsName { get; }
    int GraphicsMemory { get; }
    bool IsHidden { get; }
    bool HasFocus { get; }
    void SetFullScreen(bool on);
    void KeepAwake(bool on);
    string Clipboard { get; set; }
    void TakeText(bool on, Rect caret);
}
