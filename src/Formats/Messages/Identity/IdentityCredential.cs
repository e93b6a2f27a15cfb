namespace Tilewind.Formats.Messages.Identity;

/// <summary>Proves to the identity service that the player has a platform account.</summary>
public sealed record IdentityCredential(string ProviderId, string? AccessToken, string? IdToken = null, string? RawNonce = null)
{
    public bool IsValid => !string.IsNullOrEmpty(ProviderId) && !string.IsNullOrEmpty(IdToken ?? AccessToken);

    /// <summary>Returns only the provider, so that tokens never reach a log.</summary>
    public override string ToString() => ProviderId;
}
