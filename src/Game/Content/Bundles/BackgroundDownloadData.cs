namespace Tilewind.Content.Bundles;

/// <summary>A bundle to download ahead of its use, with its priority.</summary>
public sealed record BackgroundDownloadData(string Name, BackgroundDownloadPriority Priority);
