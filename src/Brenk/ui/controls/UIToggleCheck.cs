namespace Brenk;

/// <summary>Shows one object while the toggle beside it is on, and another while it is off.</summary>
public sealed class UIToggleCheck : Behaviour
{
    Toggle? mToggle;

    [TemplateField] public SceneObject? ObjectOn { get; set; }
    [TemplateField] public SceneObject? ObjectOff { get; set; }

    /// <summary>Listens again after all listeners of the toggle were removed.</summary>
    public void BindEvent()
    {
        mToggle?.Changed.Remove(Refresh);
        mToggle?.Changed.Add(Refresh);
    }

    protected override void OnCreate()
    {
        mToggle = Owner.Get<Toggle>();
        if (mToggle == null)
            Logger.LogError($"对象 {Name} 没有Toggle组件");
        BindEvent();
    }

    protected override void OnEnable()
    {
        if (mToggle.IsAlive())
            Refresh(mToggle.IsOn);
    }

    void Refresh(bool isOn)
    {
        if (ObjectOn.IsAlive())
            ObjectOn.Active = isOn;
        if (ObjectOff.IsAlive())
            ObjectOff.Active = !isOn;
    }
}
