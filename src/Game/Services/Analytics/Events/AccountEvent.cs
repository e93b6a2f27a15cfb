/*
 * Gives derived events a common set of account fields; they pass their event name and the account
 * data to the constructor, which fills the parameters.
 */
using Tilewind.Player.Login;

namespace Tilewind.Services.Analytics.Events;

/// <summary>An event that names the accounts with which the player is signed in.</summary>
public abstract class AccountEvent : BaseEvent
{
    protected AccountEvent(
        string eventName,
        IEnumerable<AccountType> authSources,
        string? facebookId,
        string? facebookDisplayName,
        string? appleId,
        string? appleName,
        string? googleId,
        string? googleName)
    {
        // The sign-in types become one text, joined by commas without spaces. An empty sequence
        // gives an empty text, but a null one throws. Ids and names may be null and keep their
        // keys.
        Initialize(eventName, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.LoginType] = string.Join(',', authSources),
            [CustomEventParameters.FacebookId] = facebookId,
            [CustomEventParameters.FacebookDisplayName] = facebookDisplayName,
            [CustomEventParameters.AppleId] = appleId,
            [CustomEventParameters.AppleName] = appleName,
            [CustomEventParameters.GoogleId] = googleId,
            [CustomEventParameters.GoogleName] = googleName,
        });
    }
}
