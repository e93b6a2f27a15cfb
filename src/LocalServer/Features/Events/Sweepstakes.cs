using System.Globalization;
using FBConfig;
using Tilewind.Formats.Tables.Values;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Events;

/// <summary>
/// Keeps the tickets that each player reported last, and pays the prizes that they reach when the run has ended.
/// </summary>
/// <remarks>There is no draw. The prizes are added to the player's gifts, whose increase the game awards.</remarks>
public sealed class Sweepstakes : ServerFeature
{
    private const string GiftMessageId = "SWEEPSTAKES_GIFT_MESSAGE";

    private static readonly char[] s_separators = ['=', ':'];

    /// <summary>The player's latest run of each event, by the event's uid.</summary>
    private static readonly StateKey<Dictionary<string, Run>> s_runs = new("sweepstakes");

    protected internal override void Register(Routes routes) => routes.Script("/sweepstakes/SubmitScore", SubmitScore);

    protected internal override void CatchUp(string profileId) => PayEndedRuns(profileId);

    protected internal override void AddToSignIn(Account player, IDictionary<string, object?> answer)
    {
        PayEndedRuns(player.Id);
        Feature<Progress>().AddToSignIn(player, answer);
    }

    /// <summary>Reads the number at the end of a goal such as "tickets=10", or of a reward entry such as "regular=200".</summary>
    private static int AmountOf(string text) =>
        int.Parse(text.AsSpan(text.LastIndexOfAny(s_separators) + 1), CultureInfo.InvariantCulture);

    /// <summary>A level that was won just after the end still counts for the run that it began in.</summary>
    private object SubmitScore(ServerCall call)
    {
        (string eventId, int score) = (call.Text("eventId"), call.Int("score"));
        Refusal.Unless(score >= 0, Reason.BadInput, "The score is negative");
        Refusal.Unless(
            World.Tables.Rows<GameEventConfig>().TryGetValue(eventId, out GameEventConfig row)
                && row.GameplayType == (int)GameEventGameplayType.Sweepstakes,
            Reason.BadInput,
            $"There is no sweepstakes {eventId}");

        long end = EventPeriod.Latest(row, World).End;
        Dictionary<string, Run> runs = State.Of(s_runs, call.Player.Id);
        if (runs.GetValueOrDefault(eventId)?.End != end)
            runs[eventId] = new Run { End = end };

        runs[eventId].Score = score;
        return new { localLeaderboardId = eventId, localLeaderboardVersion = end.ToString(CultureInfo.InvariantCulture) };
    }

    private void PayEndedRuns(string profileId)
    {
        foreach ((string eventId, Run run) in State.Of(s_runs, profileId))
        {
            if (World.Now < run.End || !World.Tables.Rows<GameEventConfig>().TryGetValue(eventId, out GameEventConfig row))
                continue;

            while (run.PaidMilestones < row.DailyMilestoneConfigsLength
                && row.DailyMilestoneConfigs(run.PaidMilestones) is { Goal: { } goal } milestone
                && AmountOf(goal) <= run.Score)
            {
                Pay(profileId, row, milestone.Reward ?? "");
                run.PaidMilestones++;
            }
        }
    }

    private void Pay(string profileId, GameEventConfig row, string reward)
    {
        Progress.Gifts gifts = Feature<Progress>().GiftsOf(profileId);
        foreach (string entry in reward.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            gifts.Add(entry.Split(s_separators)[0].Trim(), AmountOf(entry));

        string? language = Feature<Accounts>().Find(profileId)?.Language;
        string? name = World.Tables.Text(language, row.DisplayName ?? "");
        gifts.Texts = new Progress.GiftTexts(name, World.Tables.Text(language, GiftMessageId), name);
    }

    /// <summary>A player's part in one run of a sweepstakes.</summary>
    private sealed class Run
    {
        /// <summary>Unix seconds.</summary>
        public long End { get; set; }

        public int Score { get; set; }

        /// <summary>How many milestones, counted from the first, have been added to the gifts.</summary>
        public int PaidMilestones { get; set; }
    }
}
