using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Reports taps in the modals of the challenges.</summary>
internal static class ChallengeTaps
{
    public static void Log(string family, string item) =>
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.Zoza.Name, family, item, notifierStatus: 0));
}
