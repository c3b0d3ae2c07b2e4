namespace Brenk;

/// <summary>Marks a component whose class takes part in the frame, see <see cref="SEventSystem"/>.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ObjectSystemAttribute : BaseAttribute;

public abstract class BaseAttribute : Attribute;
