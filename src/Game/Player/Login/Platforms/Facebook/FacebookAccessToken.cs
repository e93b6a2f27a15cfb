/*
 * Pairs a Facebook user's id with a token text that may be null.
 */
namespace Tilewind.Player.Login.Platforms.Facebook;

public sealed class FacebookAccessToken(string userId, string? tokenString)
{
    public string UserId { get; } = userId;

    public string? TokenString { get; } = tokenString;
}
