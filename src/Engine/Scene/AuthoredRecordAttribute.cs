namespace Engine.Scene;

/// <summary>Marks a plain class or struct whose authored fields are copied with the component that holds it.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredRecordAttribute : Attribute;
