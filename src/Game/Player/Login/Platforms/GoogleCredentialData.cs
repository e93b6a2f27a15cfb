/*
 * Adds Google's id token to the access token held by the base.
 */
namespace Tilewind.Player.Login.Platforms;

public sealed class GoogleCredentialData : PlatformCredentialData
{
    public string? IdToken { get; init; }
}
