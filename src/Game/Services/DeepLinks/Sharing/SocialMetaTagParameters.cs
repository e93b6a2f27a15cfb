namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>The preview that is shown where a link is posted. <c>ImageUrl</c> is null without a picture server.</summary>
public sealed record SocialMetaTagParameters(string Title, string Description, Uri? ImageUrl);
