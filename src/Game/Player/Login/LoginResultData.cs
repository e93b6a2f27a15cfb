using Tilewind.Formats.Messages.Identity;

namespace Tilewind.Player.Login;

/// <summary>How a platform sign-in ended. Exactly one of the members is set.</summary>
/// <param name="OtherUser">
/// The session of the user who has the platform account already. The current user stays until
/// <see cref="ISignInManager.SwitchTo"/> is called with it.
/// </param>
public sealed record LoginResultData(
    bool Cancelled = false, bool Success = false, string Error = "", IdentityReply? OtherUser = null);
