namespace Motor;

/// <summary>Marks a property of an engine component that follows from others: templates may set it, clones don't copy it.</summary>
[AttributeUsage(AttributeTargets.Property)]
internal sealed class DerivedAttribute : Attribute;
