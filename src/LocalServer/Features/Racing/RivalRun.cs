using FBConfig;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features.Racing;

/// <summary>How one computer player fares in a race. Nothing of it is stored: it follows from the player and the stage.</summary>
/// <remarks>
/// The stage's bot times are shared out among the lanes, so that every group has a quick rival and a slow one. In a stage with a
/// time limit they say how long the row's score goal would take.
/// </remarks>
/// <param name="lane">The rival's number in the group, from 0; the first is the quickest.</param>
public sealed class RivalRun(ComputerPlayer rival, int lane, RaceGameEventConfig race, RaceStageConfig stage)
{
    /// <summary>Above 1 the first wins come sooner than the last, so a race is lively while the player is still there.</summary>
    private const double EarlyLead = 1.4;

    private const double FallBackChance = 0.6;

    /// <summary>The average seconds between a rival's gains in a timed round.</summary>
    private const double SecondsPerGain = 110;

    private enum Draw : ulong
    {
        Pace,
        Falls,
        FallHeight,
        Step,
    }

    private double SecondsToGoal
    {
        get
        {
            double range = stage.MaxBotTimeToReachGoalInSeconds - stage.MinBotTimeToReachGoalInSeconds;
            return stage.MinBotTimeToReachGoalInSeconds + (range * (lane + Share(Draw.Pace)) / race.BotsPerStage);
        }
    }

    /// <summary>Returns the score at a time after the start, and the time at which it was reached.</summary>
    public (int Score, double Seconds) ScoreAfter(double seconds) =>
        (stage.RoundTimeLimit > 0 ? Gains() : Wins()).TakeWhile(step => step.Seconds <= seconds).LastOrDefault();

    private IEnumerable<(int Score, double Seconds)> Wins()
    {
        List<int> scores = [.. Enumerable.Range(1, stage.ScoreGoal)];
        if (race.RaceEventType == "Streak" && stage.ScoreGoal > 1 && Share(Draw.Falls) < FallBackChance)
        {
            int height = 1 + (int)(Share(Draw.FallHeight) * (stage.ScoreGoal - 1));
            scores = [.. scores.Take(height), 0, .. scores];
        }

        return scores.Select((score, step) =>
        {
            double progress = step == scores.Count - 1 ? 1 : (step + Share(Draw.Step, step)) / scores.Count;
            return (score, 1 + (SecondsToGoal * Math.Pow(progress, EarlyLead)));
        });
    }

    private IEnumerable<(int Score, double Seconds)> Gains() => Enumerable
        .Range(0, (int)(stage.RoundTimeLimit / SecondsPerGain) + 1)
        .Select(step => (step + 0.5 + (Share(Draw.Step, step) / 2)) * SecondsPerGain)
        .Select(seconds => ((int)(stage.ScoreGoal * seconds / SecondsToGoal), seconds));

    private double Share(Draw draw, int step = 0) =>
        rival.Population.Share((ulong)rival.Number, Population.Hash(stage.Uid), (ulong)draw, (ulong)step);
}
