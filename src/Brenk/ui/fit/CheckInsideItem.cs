/*
 * Pointer enter, pointer exit and being enabled all lead to SetIsInside, which keeps the flag,
 * shows one of two optional objects and sends owner and flag to the scripts.
 */
namespace Brenk;

/// <summary>Tells the scripts whether the pointer is over it.</summary>
[Lua]
public sealed class CheckInsideItem : Behaviour, IPointerEnter, IPointerExit
{
    [TemplateField] public SceneObject? GOInsideActive { get; set; }
    [TemplateField] public SceneObject? GOOutsideActive { get; set; }

    public bool IsInside { get; private set; }

    public void SetIsInside(bool flag)
    {
        IsInside = flag;
        if (GOInsideActive.IsAlive())
            GOInsideActive.Active = flag;
        if (GOOutsideActive.IsAlive())
            GOOutsideActive.Active = !flag;
        Facade.DispatchLuaCtrl(ConstCtrl.OnCheckInsideItem, Owner, flag);
    }

    public void OnPointerEnter(PointerEvent e) => SetIsInside(true);
    public void OnPointerExit(PointerEvent e) => SetIsInside(false);

    /// <summary>
    /// Starts again as outside, and the scripts are told so even if the flag was already false.
    /// </summary>
    protected override void OnEnable() => SetIsInside(false);
}
