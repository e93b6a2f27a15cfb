using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>Reports taps on the sweepstakes' screens to analytics.</summary>
internal static class SweepstakesTaps
{
    public static void Log(string family, string item) =>
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.Sweepstakes.Name, family, item, notifierStatus: 0));
}
