namespace Tilewind.Content.Bundles;

/// <summary>One build of a bundle as the catalogue knows it.</summary>
public sealed class BundleInfo : IEquatable<BundleInfo>
{
    /// <summary>The type of a bundle that ships with the game.</summary>
    public const string BundleTypeLocal = "local";

    /// <summary>The type of a bundle that is downloaded from the bundle server.</summary>
    public const string BundleTypeRemote = "remote";

    /// <summary>The bundle's name, which may contain folders.</summary>
    public string Bundlename { get; init; } = "";

    /// <summary>The hash of the file's content.</summary>
    /// <remarks>Not a <see cref="UInt128"/>, because the precompiler leaves out all code that uses one.</remarks>
    public Guid Hash { get; init; }

    /// <summary>The hash as it appears in file names and addresses.</summary>
    public string HashText => Hash.ToString("N");

    public uint Version { get; init; }

    /// <summary>The bundles that must be loaded before this one.</summary>
    public IReadOnlyList<string> Dependencies { get; init; } = [];

    public string? BundleType { get; init; }

    /// <summary>True for a build on the server while the game has another build of the bundle with it.</summary>
    public bool HasPackagedCopy { get; init; }

    public bool HasDependencies => Dependencies.Count > 0;

    /// <summary>Two builds of one version count as the same bundle, whatever their hashes.</summary>
    public bool Equals(BundleInfo? other) => other?.Bundlename == Bundlename && other.Version == Version;

    public override bool Equals(object? obj) => Equals(obj as BundleInfo);

    public override int GetHashCode() => (Bundlename.GetHashCode(StringComparison.Ordinal) * 397) ^ (int)Version;

    public override string ToString() => Bundlename;

    public string ToFullString() => $"{Bundlename}_{HashText}";
}
