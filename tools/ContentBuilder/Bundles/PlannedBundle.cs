namespace Tilewind.ContentBuilder.Bundles;

/// <summary>A bundle to be written, with the built files that go into it.</summary>
public sealed record PlannedBundle(string Name, BundleRow Row)
{
    public List<string> Files { get; } = [];
}
