namespace Brenk;

/// <summary>Lets a clip switch an effect of the interface's camera.</summary>
public sealed class ScriptParamCtrl : Behaviour
{
    bool ScriptActiveValue;

    [TemplateField] public bool ScriptActive { get; set; }

    /// <summary>The name of its class.</summary>
    [TemplateField] public string scriptString { get; set; } = "";

    protected override void Update(float seconds)
    {
        if (ScriptActive == ScriptActiveValue)
            return;

        ScriptActiveValue = ScriptActive;
        ViewMgr.Instance.Camera2DBack.OrNull()?.Owner.Get(scriptString)?.Enabled = ScriptActive;
    }
}
