/*
 * Builds the analytics event for a free-spin wait that exceeds its configured length, pairing the
 * remaining and configured times with server, running and device timestamps so the clocks can be
 * compared.
 */
using System.Globalization;
using Tilewind.Core.Time;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.PrizeWheel;

/// <summary>Reports a saved wait for the free spin that is longer than the configured period.</summary>
public sealed class GachaWheelUnusualTimerDetected : BaseEvent
{
    private const string Name = "unusual_gacha_timer";

    /// <summary>
    /// Stores numbers as invariant text, so the device's language cannot change their format. The
    /// wait is rounded to whole seconds with halves going to the even number: 90.5 becomes "90".
    /// </summary>
    public GachaWheelUnusualTimerDetected(TimeManager clock, float secondsRemaining, int freeRollTimer) =>
        Initialize(Name, new Dictionary<string, object?>
        {
            ["category"] = "gacha_timer",
            ["family"] = "out_of_moves",
            ["item"] = Name,
            ["last_server_timestamp"] = clock.LastServerTimeStampString,
            ["current_running_timestamp"] = clock.CurrentTimeStampString,
            ["device_timestamp"] = TimeManager.DeviceTimeStampString,
            ["time_remaining"] = ((long)MathF.Round(secondsRemaining)).ToString(CultureInfo.InvariantCulture),
            ["config_free_roll_timer"] = freeRollTimer.ToString(CultureInfo.InvariantCulture),
        });
}
