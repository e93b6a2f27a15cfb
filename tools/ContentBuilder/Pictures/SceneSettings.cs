using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>One picture made of several that lie in other folders, each at its own place.</summary>
public sealed record SceneSettings
{
    public IReadOnlyList<string> Parts { get; init; } = [];

    /// <summary>The left edge of the cut-out, in the units of the parts.</summary>
    public float Left { get; init; }

    /// <summary>The top edge of the cut-out, in the units of the parts.</summary>
    public float Top { get; init; }

    public float Width { get; init; }

    public float Height { get; init; }

    /// <summary>In the units of the parts.</summary>
    public float Blur { get; init; }

    /// <summary>The files of the parts, by their names among all pictures.</summary>
    public IReadOnlyList<string> FindFiles(string settingsFile, IReadOnlyCollection<string> pictures) =>
        [.. Parts.Select(part => pictures.FirstOrDefault(file => Path.GetFileNameWithoutExtension(file) == part)
            ?? throw new ContentException(settingsFile, $"There is no picture {part}"))];
}
