namespace Engine.Generators;

/// <summary>One builder class that was found: what it offers, under which name, and where it stands.</summary>
internal sealed class BuilderEntry(string kind, string name, int order, string builder) : IEquatable<BuilderEntry>
{
    public string Kind { get; } = kind;

    public string Name { get; } = name;

    public int Order { get; } = order;

    public string Builder { get; } = builder;

    public bool Equals(BuilderEntry? other) =>
        other is not null
        && (Kind, Name, Order, Builder).Equals((other.Kind, other.Name, other.Order, other.Builder));

    public override bool Equals(object? obj) => Equals(obj as BuilderEntry);

    public override int GetHashCode() => (Kind, Name, Order, Builder).GetHashCode();
}
