/*
 * Lets UIController drive a view: it sets the state to running, then calls Open, or OnReOpen if
 * the view was already open; leaving calls Close.
 */
namespace Brenk;

/// <summary>Stands between a module and its view.</summary>
public interface IMediator
{
    void Open(object?[] param);
    void Close(object?[] param);
    void OnEnter(object?[] param);
    void OnExit(object?[] param);
    void OnReOpen(object?[] param);
    void Clear();
    void View(int key);
    void View<T>(int key, T data);
    void RunAction(int key);
    void RunAction<T>(int key, T data);
    bool IsOpen();
    void SetMediatorState(eMediatorState state);
    void SetIsNotify(bool isNotify);
}
