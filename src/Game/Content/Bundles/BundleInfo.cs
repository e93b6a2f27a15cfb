namespace Tilewind.Content.Bundles;

/// <summary>One bundle as the catalogue describes it. Two are equal when name and version are.</summary>
public sealed class BundleInfo(string bundlename, string hash, uint version, IReadOnlyList<string> dependencies, string bundleType)
    : IEquatable<BundleInfo>
{
    public const string BundleTypeLocal = "local";
    public const string BundleTypeRemote = "remote";

    public string Bundlename { get; } = bundlename;

    public string Hash { get; } = hash;

    public uint Version { get; } = version;

    /// <summary>The bundles that must be open before this one.</summary>
    public IReadOnlyList<string> Dependencies { get; } = dependencies;

    public string BundleType { get; } = bundleType;

    public bool HasDependencies => Dependencies.Count > 0;

    public bool Equals(BundleInfo? other) => other is not null && Bundlename == other.Bundlename && Version == other.Version;

    public override bool Equals(object? obj) => Equals(obj as BundleInfo);

    public override int GetHashCode() => HashCode.Combine(Bundlename, Version);

    public override string ToString() => Bundlename;

    public string ToFullString() => $"{Bundlename}_{Hash}";
}
