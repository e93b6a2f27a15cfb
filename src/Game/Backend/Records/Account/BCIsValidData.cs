namespace Tilewind.Backend.Records.Account;

/// <summary>The outcome of checking a link, with the server's copy of it.</summary>
public sealed class BCIsValidData : BCBasicResponseData
{
    public SocialLinkStatus LinkStatus { get; set; }

    public string? Deeplink { get; set; }
}
