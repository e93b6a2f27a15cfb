using Tilewind.Player.Login;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The player is back after a short pause.</summary>
public sealed class ResumeEvent : BaseEvent
{
    public ResumeEvent(
        IEnumerable<AccountType> authSources,
        string facebookId,
        string facebookDisplayName,
        string appleId,
        string appleName,
        string googleId,
        string googleName)
    {
        Initialize("resume", new OrderedDictionary<string, object?>
        {
            ["login_type"] = string.Join(',', authSources),
            ["facebook_id"] = facebookId,
            ["facebook_display_name"] = facebookDisplayName,
            ["apple_id"] = appleId,
            ["apple_name"] = appleName,
            ["google_id"] = googleId,
            ["google_name"] = googleName,
        });
    }
}
