/*
 * Turns the OnEnter and OnExit calls of Facade into calls on the mediator, which SetMediator must
 * supply first.
 */
namespace Brenk;

/// <summary>Opens and closes the view of one module.</summary>
public abstract class UIController : Controller
{
    IMediator mView = null!;

    public void SetMediator(IMediator view) => mView = view;

    public virtual void OnEnter(object?[] param)
    {
        // Read before the state changes, because Mediator.IsOpen is false once the state is
        // running.
        var wasOpen = mView.IsOpen();
        mView.SetMediatorState(eMediatorState.running);
        if (wasOpen)
            mView.OnReOpen(param);
        else
            mView.Open(param);
    }

    public virtual void OnExit(object?[] param) => mView.Close(param);
}
