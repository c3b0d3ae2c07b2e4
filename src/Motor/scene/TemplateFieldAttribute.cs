/*
 * Opens a member of a component from outside the engine's assembly to templates, even a private
 * one.
 */
namespace Motor;

[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class TemplateFieldAttribute : Attribute;
