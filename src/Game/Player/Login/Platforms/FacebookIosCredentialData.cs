namespace Tilewind.Player.Login.Platforms;

/// <summary>The credential of a limited login, which <c>FacebookManager</c> does not ask for.</summary>
public sealed class FacebookIosCredentialData : PlatformCredentialData
{
    public string? IdToken { get; init; }

    public string? RawNonce { get; init; }
}
