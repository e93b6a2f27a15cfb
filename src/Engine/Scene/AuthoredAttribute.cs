namespace Engine.Scene;

/// <summary>
/// Marks a field, or a property with a field of its own, whose value a template sets and which is copied with it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute;
