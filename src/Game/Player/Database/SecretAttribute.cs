namespace Tilewind.Player.Database;

/// <summary>Marks a text property that the local database encrypts. It reads as null when the key file is lost.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SecretAttribute : Attribute;
