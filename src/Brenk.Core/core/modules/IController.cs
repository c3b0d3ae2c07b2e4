/*
 * Declares the set-up step that FacadeItem runs before it hands over the mediator.
 */
namespace Brenk;

public interface IController
{
    void Init();
}
