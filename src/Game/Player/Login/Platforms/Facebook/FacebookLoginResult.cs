/*
 * Tells a cancelled login from a finished one, which may carry an error.
 */
namespace Tilewind.Player.Login.Platforms.Facebook;

public readonly record struct FacebookLoginResult(bool Cancelled, string? Error = null);
