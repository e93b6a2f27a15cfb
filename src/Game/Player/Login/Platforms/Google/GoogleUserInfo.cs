/*
 * Holds the profile values of a sign-in, each possibly null.
 */
namespace Tilewind.Player.Login.Platforms.Google;

public sealed record GoogleUserInfo(string? GivenName, string? PictureUrl, string? Email);
