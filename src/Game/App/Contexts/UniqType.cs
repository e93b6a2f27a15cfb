namespace Tilewind.App.Contexts;

/// <summary>The key of a service: the type it was registered under, never its own class, and a tag.</summary>
internal readonly record struct UniqType(Type Type, string? Tag)
{
    /// <summary>For messages; without a tag the text ends in a blank.</summary>
    public override string ToString() => $"{Type.Name} with tag {Tag}";
}
