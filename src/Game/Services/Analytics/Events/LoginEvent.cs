using Tilewind.Player.Login;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The player has logged in.</summary>
public sealed class LoginEvent(
    IEnumerable<AccountType> authSources,
    string? facebookId,
    string? facebookDisplayName,
    string? appleId,
    string? appleName,
    string? googleId,
    string? googleName)
    : AccountEvent(EventNames.Login, authSources, facebookId, facebookDisplayName, appleId, appleName, googleId, googleName);
