using System.Globalization;
using System.Text.RegularExpressions;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.Bots;

/// <summary>Checks that the countdowns in sight run, towards a date that will come, and that the date stays.</summary>
internal sealed class CountdownCheck(Journey journey, BotFindings findings)
{
    private const double WatchedSeconds = 2;

    /// <summary>Nothing in the game lasts longer.</summary>
    private static readonly TimeSpan s_longest = TimeSpan.FromDays(40);

    /// <summary>Matches a number and its unit, such as "3h" or "2 days".</summary>
    private static readonly Regex s_amount = new(@"(\d+) ?([dhm])");

    private static readonly TimeSpan s_tolerance = TimeSpan.FromMinutes(1);

    private Dictionary<string, (DateTimeOffset First, DateTimeOffset Last)> _promisedEnds = [];

    /// <summary>Remembers when the side buttons' countdowns will end. Call it before a time without play.</summary>
    public void NoteEnds() => _promisedEnds = ReadEnds();

    public void ForgetEnds() => _promisedEnds = [];

    /// <summary>Reports side buttons that now count down to another date, although the promised one has not come.</summary>
    public void CheckEnds()
    {
        foreach ((string button, (DateTimeOffset first, DateTimeOffset last)) in ReadEnds())
        {
            if (_promisedEnds.TryGetValue(button, out (DateTimeOffset First, DateTimeOffset Last) promised)
                && promised.First > journey.Now + s_tolerance
                && (first > promised.Last + s_tolerance || last < promised.First - s_tolerance))
                findings.Report($"{button} promised to end on {promised.First:ddd HH:mm}, and now on {first:ddd HH:mm}");
        }
    }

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

    /// <summary>Returns the earliest and the latest end that each text may mean. Hours and minutes are rounded down.</summary>
    private Dictionary<string, (DateTimeOffset First, DateTimeOffset Last)> ReadEnds() => Sight.FindAll<GenericHudComponent>()
        .Where(static button => button.IsShown && MapLook.IsTime(MapLook.PlateOf(button)))
        .ToDictionary(MapLook.NameOf, button =>
        {
            string text = MapLook.PlateOf(button);
            DateTimeOffset first = journey.Now + Read(text);
            return (first, first + (text.Contains('d', StringComparison.Ordinal) ? UnitOf("h") : UnitOf("m")));
        });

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
