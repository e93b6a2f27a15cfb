using Tilewind.Formats.Messages.Identity;

namespace Tilewind.Player.Login.Identity;

/// <summary>The client of the identity service. Every task that fails does so with an <see cref="IdentityException"/>.</summary>
public interface IIdentityService
{
    /// <summary>The signed-in user, or null. It persists across starts, outside the preferences.</summary>
    IdentityUser? CurrentUser { get; }

    /// <summary>Refreshes the current user. One that the service no longer knows is signed out.</summary>
    Task ReloadAsync();

    Task SignInAnonymouslyAsync();

    Task UpdateDisplayNameAsync(string displayName);

    /// <summary>Links a platform account to the current user.</summary>
    /// <remarks>Fails with <see cref="IdentityErrorCodes.CredentialAlreadyInUse"/> if another user has the account.</remarks>
    Task LinkAsync(IdentityCredential credential);

    /// <summary>Signs in as the user who has the platform account, or as a new user if nobody has it.</summary>
    /// <returns>That user's session. The current user stays until <see cref="SwitchTo"/> is called with it.</returns>
    Task<IdentityReply> SignInAsync(IdentityCredential credential);

    /// <summary>Gives the user of another session a display name, and returns that session. The current user stays.</summary>
    Task<IdentityReply> UpdateDisplayNameAsync(IdentityReply session, string displayName);

    void SwitchTo(IdentityReply session);

    void SignOut();
}
