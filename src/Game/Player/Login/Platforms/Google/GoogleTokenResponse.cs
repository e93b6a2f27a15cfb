/*
 * Carries both Google tokens together, neither of them declared nullable.
 */
namespace Tilewind.Player.Login.Platforms.Google;

public sealed class GoogleTokenResponse(string accessToken, string idToken)
{
    public string AccessToken { get; } = accessToken;

    public string IdToken { get; } = idToken;
}
