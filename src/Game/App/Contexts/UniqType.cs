namespace Tilewind.App.Contexts;

/// <summary>The key of a service: the type it was registered under, never its own class, and a tag.</summary>
internal readonly record struct UniqType(Type Type, string? Tag)
{
    /// <summary>Formats the key for log messages. Without a tag the text ends in a space.</summary>
    public override string ToString() => $"{Type.Name} with tag {Tag}";
}
