using System.Globalization;
using System.Text.RegularExpressions;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.Bots;

/// <summary>Checks that the countdowns in sight run, and towards a date that will come.</summary>
internal sealed class CountdownCheck(Journey journey, BotFindings findings)
{
    private const double WatchedSeconds = 2;

    /// <summary>Nothing in the game lasts longer.</summary>
    private static readonly TimeSpan s_longest = TimeSpan.FromDays(40);

    /// <summary>Matches a number and its unit, such as "3h" or "2 days".</summary>
    private static readonly Regex s_amount = new(@"(\d+) ?([dhm])");

    public void Check()
    {
        Dictionary<ClockCountdownText, TimeSpan> before = ReadAll();
        journey.Run(WatchedSeconds);
        foreach ((ClockCountdownText countdown, TimeSpan left) in ReadAll())
        {
            if (!before.TryGetValue(countdown, out TimeSpan earlier))
                continue;

            if (left > earlier || left > s_longest || (left == TimeSpan.Zero && earlier == TimeSpan.Zero))
                findings.Report($"The countdown {BotHand.NameOf(countdown)} went from {earlier} to {left}");
        }
    }

    private static Dictionary<ClockCountdownText, TimeSpan> ReadAll() => Sight.FindAll<ClockCountdownText>()
        .Where(static countdown => countdown._clockText.SceneObject.ActiveInHierarchy && MapLook.IsTime(countdown._clockText.Text))
        .ToDictionary(static countdown => countdown, static countdown => Read(countdown._clockText.Text));

    private static TimeSpan Read(string text)
    {
        if (TimeSpan.TryParseExact(text, @"mm\:ss", CultureInfo.InvariantCulture, out TimeSpan lastHour))
            return lastHour;

        return s_amount.Matches(text).Aggregate(TimeSpan.Zero, static (sum, amount) =>
            sum + (int.Parse(amount.Groups[1].ValueSpan, CultureInfo.InvariantCulture) * UnitOf(amount.Groups[2].Value)));
    }

    private static TimeSpan UnitOf(string letter) => letter switch
    {
        "d" => TimeSpan.FromDays(1),
        "h" => TimeSpan.FromHours(1),
        _ => TimeSpan.FromMinutes(1),
    };
}
