namespace Tilewind.ContentBuilder.Bundles;

/// <summary>One row of <c>bundles.json</c>: which built content goes into which bundle.</summary>
/// <remarks>
/// A star in the name stands for the part of the path that the star in <see cref="Content"/> matches:
/// "levels_*" with "levels/*/" makes a bundle of every folder of levels.
/// </remarks>
public sealed record BundleRow
{
    public const string Local = "local";

    public required string Name { get; init; }

    /// <summary>"local" when it ships beside the program, "remote" when a server hands it out.</summary>
    public string Type { get; init; } = Local;

    public int Version { get; init; } = 1;

    /// <summary>Path prefixes, such as "pictures/" and "templates/". The longest match decides a file's bundle.</summary>
    public required List<string> Content { get; init; }

    /// <summary>Bundles that must be loaded before this one.</summary>
    public List<string> Dependencies { get; init; } = [];
}
