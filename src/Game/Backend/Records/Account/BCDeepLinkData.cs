namespace Tilewind.Backend.Records.Account;

/// <summary>The outcome of consuming or registering a link.</summary>
public sealed class BCDeepLinkData : BCBasicResponseData
{
    public SocialLinkStatus LinkStatus { get; set; }

    public string? Deeplink { get; set; }
}
