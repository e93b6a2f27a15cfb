namespace Tilewind.Player.Login.Platforms;

public sealed class AppleCredentialData : PlatformCredentialData
{
    public string? IdToken { get; init; }

    /// <summary>The nonce before it was hashed.</summary>
    public string? RawNonce { get; init; }
}
