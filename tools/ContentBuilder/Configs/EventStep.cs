/*
 * Checks the rows of all event tables together and writes no output. Run first collects the
 * competitions that have a leaderboard, then passes each row through CheckTexts for goals and
 * rewards, CheckKind for the matching competition row, and Book for the weekly schedule. Book
 * fills a week that all rows share, so that rows from different tables can clash over one place.
 * Every fault becomes a mistake at its row, and they are thrown together.
 */
using System.Globalization;
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>
/// Refuses events with malformed goals, rewards or schedules, and events that want the same place in the HUD at once.
/// </summary>
public sealed class EventStep(IReadOnlyCollection<string> rowFiles) : BuildStep
{
    private const int DaysPerWeek = 7;

    public override string Name => "config-events";

    public override IReadOnlyCollection<string> Inputs => rowFiles;

    public override void Run(StepOutput output)
    {
        List<RowFile> files = [.. rowFiles.Select(RowFile.Read)];
        // Gathered before the checks, because an event's competition row may lie in a file that
        // comes later.
        HashSet<string> competitions =
        [
            .. from file in files
               from row in file.Rows
               where row.Value is CompetitionGameEventConfigT { CompetitionLeaderboardConfig: not null }
               select row.Key,
        ];
        // Maps a place and weekday to the uid of the row that took it first.
        Dictionary<(string Place, DayOfWeek Day), string> week = [];
        // The query must run just once: a second pass would find the week already booked by the
        // same rows.
        List<ContentException> mistakes =
        [
            .. from file in files
               from row in file.Rows
               from mistake in CheckTexts(row.Value).Concat(CheckKind(row.Value, competitions))
                   .Concat(Book(row.Key, row.Value, week))
               select file.Mistake(row.Key, row.Key, $"{file.RowType.Name}, row {row.Key}: {mistake}"),
        ];
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    /// <summary>
    /// Competitions and side maps must share their uid with a competition row that has a
    /// leaderboard. Other rows pass.
    /// </summary>
    private static IEnumerable<string> CheckKind(object row, HashSet<string> competitions) =>
        row is GameEventConfigT gameEvent
        && (GameEventGameplayType)gameEvent.GameplayType is var type
        && (type == GameEventGameplayType.Competition || type.IsSideMap())
        && !competitions.Contains(gameEvent.Uid!)
            ? [$"a competition needs a row in {nameof(CompetitionGameEventConfig)} with a competitionLeaderboardConfig"]
            : [];

    private static IEnumerable<string> CheckTexts(object row)
    {
        // Rows other than game events and competitions have neither milestones nor rewards here,
        // and so yield nothing.
        List<DailyMilestoneConfigT> milestones = (row as GameEventConfigT)?.DailyMilestoneConfigs ?? [];
        // Only collection events must say what is collected; for others any text before the equals
        // sign will do.
        bool needsTarget = row is GameEventConfigT { GameplayType: (int)GameEventGameplayType.Collection };
        IEnumerable<string?> rewards = row is CompetitionGameEventConfigT competition
            ?
            [
                .. competition.SilverLeagueRewards ?? [], .. competition.GoldenLeagueRewards ?? [],
                .. competition.FireLeagueRewards ?? [],
                .. competition.FailureRewards ?? [], competition.QualificationReward,
            ]
            : milestones.Select(static milestone => milestone.Reward);
        // In a collection event, "10" is refused as the first goal, as there is no earlier target
        // to keep, but accepted as the second.
        return
        [
            .. milestones.Where((milestone, index) => !IsGoal(milestone.Goal, needsTarget, isFirst: index == 0))
                .Select(static milestone => $"'{milestone.Goal}' is no goal such as 'red=10'"),
            .. rewards.Where(static reward => !IsReward(reward))
                .Select(static reward => $"'{reward}' is no reward such as 'regular=100,bomb=1'"),
        ];
    }

    /// <summary>Whether a text is a valid goal. A goal without a target keeps the previous one's.</summary>
    private static bool IsGoal(string? goal, bool needsTarget, bool isFirst) => goal?.Split('=') switch
    {
        [var amount] => IsAmount(amount) && !(needsTarget && isFirst),
        [var target, var amount] => IsAmount(amount) && (!needsTarget || IsTarget(target)),
        _ => false,
    };

    /// <summary>
    /// Compares with the names of the enum instead of parsing, so that a number can't pass as a
    /// target.
    /// </summary>
    private static bool IsTarget(string name) =>
        Enum.GetValues<MilestoneTarget>().Any(target =>
            target != MilestoneTarget.None && name.Replace("_", "").Equals($"{target}", StringComparison.OrdinalIgnoreCase));

    private static bool IsReward(string? reward)
    {
        // Catches a uid that is named twice: "bomb=1,bomb=2" is refused, since Add returns false
        // the second time.
        HashSet<string> uids = [];
        return reward is not null && reward.Split(',').All(pair =>
            pair.Split(['=', ':'], StringSplitOptions.TrimEntries) is [{ Length: > 0 } uid, var amount]
            && IsAmount(amount)
            && uids.Add(uid));
    }

    /// <summary>
    /// Accepts whole numbers from 1 up to the largest int; anything longer fails to parse.
    /// </summary>
    private static bool IsAmount(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int amount) && amount > 0;

    /// <summary>Enters a weekday row's days into the week, and returns what is wrong with them.</summary>
    private static List<string> Book(string uid, object row, Dictionary<(string Place, DayOfWeek Day), string> week)
    {
        (string? place, string? type, string? weekdays, int duration) = row switch
        {
            GameEventConfigT e => (PlaceOf(e), e.SchedulingType, e.WeekdaysSchedule, e.DurationInDays),
            RaceGameEventConfigT e => ("race button", e.SchedulingType, e.WeekdaysSchedule, e.DurationInDays),
            RoyaleGameEventConfigT e => ("race button", e.SchedulingType, e.WeekdaysSchedule, e.DurationInDays),
            TeamEventConfigT e => ("team button", e.SchedulingType, e.WeekdaysSchedule, e.DurationInDays),
            _ => default,
        };
        // Rows without a place in the HUD, or with another kind of schedule, book nothing.
        if (place is null || type != "Weekday")
            return [];

        string[] names = (weekdays ?? "").Split(',', StringSplitOptions.TrimEntries);
        // The result can be ignored: if parsing fails, first is Sunday, and the comparison below
        // refuses the text.
        Enum.TryParse(names[0], ignoreCase: true, out DayOfWeek first);
        // The days that should follow the first, wrapping at the end of the week:
        // "Saturday,Sunday" gives 6 and (6 + 1) % 7 = 0, which is Sunday again.
        List<DayOfWeek> days = [.. names.Select((_, index) => (DayOfWeek)(((int)first + index) % DaysPerWeek))];
        // A malformed row returns before it books anything, so it can't cause clashes for others.
        if (names.Length != duration
            || !names.SequenceEqual(days.Select(static day => $"{day}"), StringComparer.OrdinalIgnoreCase))
            return [$"'{weekdays}' is not {duration} days in a row"];

        // TryAdd keeps the first holder, so the message names that row and the mistake falls on
        // the later one. Race and royale events clash because they share a place.
        return [.. days.Where(day => !week.TryAdd((place, day), uid))
            .Select(day => $"{week[(place, day)]} has the {place} on {day}")];
    }

    /// <summary>
    /// Null means that the event takes no place that is tracked here, so such events may overlap.
    /// </summary>
    private static string? PlaceOf(GameEventConfigT gameEvent) => (GameEventGameplayType)gameEvent.GameplayType switch
    {
        GameEventGameplayType.Collection or GameEventGameplayType.Sweepstakes => "top widget",
        GameEventGameplayType.Competition or GameEventGameplayType.SideMap => "league button",
        GameEventGameplayType.EndOfContent => "level button",
        _ => null,
    };
}
