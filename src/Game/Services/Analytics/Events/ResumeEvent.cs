using Tilewind.Player.Login;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The player is back after a short pause.</summary>
public sealed class ResumeEvent(
    IEnumerable<AccountType> authSources,
    string? facebookId,
    string? facebookDisplayName,
    string? appleId,
    string? appleName,
    string? googleId,
    string? googleName)
    : AccountEvent(EventNames.Resume, authSources, facebookId, facebookDisplayName, appleId, appleName, googleId, googleName);
