namespace Brenk;

/// <summary>A module that can be opened by name.</summary>
public sealed class FacadeItem
{
    public FacadeItem(UIController controller, Mediator mediator)
    {
        Controller = controller;
        Mediator = mediator;
        controller.Init();
        controller.SetMediator(mediator);
    }

    public string Name { get; set; } = "";
    public UIController Controller { get; }
    public Mediator Mediator { get; }
    public bool IsOpened { get; internal set; }

    /// <summary>What it was last opened and closed with.</summary>
    public object?[] OpenData { get; internal set; } = [];
    public object?[] CloseData { get; internal set; } = [];

    /// <summary>Whether it closes when another scene is loaded.</summary>
    public bool CloseOnLoadLevel { get; set; } = true;

    public override string ToString() => Name;
}
