using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Meta.Hud;

/// <summary>Reports taps on the HUD to analytics.</summary>
public static class HudTaps
{
    public static void Log(string family, string item = "", int notifierStatus = 0) =>
        Analytics.LogEvent(new DauInteractionsEvent("tap_on_hud", family, item, notifierStatus));
}
