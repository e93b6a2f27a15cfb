using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Identity;

namespace Tilewind.Player.Login;

/// <summary>Keeps this installation's user of the identity service, which ties platform accounts to a game account.</summary>
/// <remarks>The identity user's display name holds the game account's user id, which is called the linked user id.</remarks>
public interface ISignInManager
{
    /// <summary>True when at least one platform is linked; an anonymous user is not logged in.</summary>
    bool IsLoggedIn { get; }

    /// <summary>The identity user's own id; null without a user.</summary>
    string? CurrentUserId { get; }

    string CurrentDisplayName { get; }

    string CurrentAvatar { get; }

    string CurrentEmail { get; }

    /// <summary>Makes the platform managers. Call it when the account is loaded.</summary>
    void InitContext(IContext context);

    /// <summary>Null without a user, and empty until the id has been written.</summary>
    string? GetLinkedUserId();

    /// <summary>Refreshes the stored user or signs in anonymously, and makes the linked user id the device's user id.</summary>
    Task Initialize();

    /// <summary>Links a platform account to the current user, or returns the user who has it already.</summary>
    Task<LoginResultData> LogInAsync(AccountType accountType);

    /// <summary>Replaces the current user with one that <see cref="LogInAsync"/> has returned.</summary>
    void SwitchTo(IdentityReply session);

    /// <summary>
    /// Links a user that <see cref="LogInAsync"/> has returned to this game account, and replaces the current user with it.
    /// </summary>
    /// <returns>Success, or the error, after which nothing has changed.</returns>
    Task<LoginResultData> TakeOverAsync(IdentityReply session, string userId);

    /// <summary>Returns whether there is a user afterwards.</summary>
    Task<bool> TrySignInAnonymouslyAsync();

    /// <summary>Signs out everywhere and returns an empty text, or returns an error if no platform is linked.</summary>
    string LogOut();

    void LogOutPlatform(AccountType accountType);

    /// <summary>The platforms that are linked to the current user.</summary>
    IReadOnlyList<AccountType> GetAuthSources();

    /// <summary>Describes the current user, for diagnosis.</summary>
    string LogFirebaseProfile();

    /// <summary>Signs out everywhere, also as an anonymous user.</summary>
    void Reset();

    /// <summary>Stops listening when the game restarts.</summary>
    void Restart();
}
