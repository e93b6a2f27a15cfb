namespace Tilewind.Player.Login.Platforms.Apple;

/// <summary>Apple sends the name and the e-mail address only with the first sign-in.</summary>
public sealed record AppleIdCredential(
    byte[] IdentityToken, byte[] AuthorizationCode, string? FamilyName, string? GivenName, string? Email);
