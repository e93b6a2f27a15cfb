namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>The answer of a link generator. <c>Url</c> is null if it made no link.</summary>
public sealed record ShortDynamicLink(Uri? Url, IReadOnlyList<string> Warnings);
