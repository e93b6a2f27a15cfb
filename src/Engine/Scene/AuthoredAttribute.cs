namespace Engine.Scene;

/// <summary>Marks a field whose value a template sets and which is copied with it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;
