namespace Tilewind.Content.Bundles;

/// <summary>Something that will be needed soon.</summary>
public sealed record BackgroundDownloadData(string Name, BackgroundDownloadPriority Priority);
