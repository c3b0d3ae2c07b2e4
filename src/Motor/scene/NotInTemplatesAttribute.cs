namespace Motor;

/// <summary>On a settable property of an engine class that templates, clones and clips leave alone, because reading it does something.</summary>
[AttributeUsage(AttributeTargets.Property)]
internal sealed class NotInTemplatesAttribute : Attribute;
