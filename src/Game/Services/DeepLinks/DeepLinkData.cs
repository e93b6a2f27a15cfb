namespace Tilewind.Services.DeepLinks;

/// <summary>A link that has been read. Its URL alone is its identity, and the default value stands for no link.</summary>
/// <param name="Url">The link exactly as it was received.</param>
/// <param name="Type">The kind that its host or query names.</param>
/// <param name="Params">The decoded query.</param>
public readonly record struct DeepLinkData(string Url, DeepLinkType Type, IReadOnlyDictionary<string, string> Params)
{
    public bool Equals(DeepLinkData other) => Url == other.Url;

    public override int GetHashCode() => Url?.GetHashCode(StringComparison.Ordinal) ?? 0;

    public override string ToString() => $"{Type}, {Url}";
}
