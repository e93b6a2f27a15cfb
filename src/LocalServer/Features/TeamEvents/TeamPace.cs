using FBConfig;
using Tilewind.LocalServer.Features.Events;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features.TeamEvents;

/// <summary>How computer players score in one period of a team event.</summary>
/// <remarks>
/// A team has a goal that does not depend on its size. Its players share it by the levels that they win, so that they reach it at
/// the period's end. The goal of a player's teammates lies between the last two chests.
/// </remarks>
internal sealed class TeamPace(Population population, TeamEventConfig row, EventPeriod period)
{
    /// <summary>The teammates' target score in an event without milestones.</summary>
    private const int BattleGoal = 600;

    private const int MostActivePlayers = 8;
    private const int ScoreStep = 5;

    /// <summary>The rivals' goals, as shares of the teammates'. Without the player, a team ends in the middle.</summary>
    private static readonly double[] s_rivalShares = [1.7, 1.45, 1.25, 1.12, 0.95, 0.85, 0.7, 0.55, 0.4];

    public static int RivalCount => s_rivalShares.Length;

    private double TeammatesGoal => row.UnPack().MilestoneConfigs is [.., var second, var last]
        ? double.Lerp(second.Scores, last.Scores, 0.3 + (0.2 * Chance("teammates")))
        : BattleGoal;

    /// <summary>A number from 0 to 1 that stays the same for an id throughout the period.</summary>
    public double Chance(string id) => population.Share(Population.Hash(id), (ulong)period.Version);

    /// <summary>Raises the scores of a team's computer players to what they have at a time. None ever falls.</summary>
    public void Advance(TeamRound round, IEnumerable<string> memberIds, double until)
    {
        List<ComputerPlayer> mates =
            [.. memberIds.Select(population.Find).OfType<ComputerPlayer>().OrderBy(mate => Chance(mate.Id))];

        // A third of the team does not play.
        List<ComputerPlayer> active = [.. mates.Take(Math.Min(MostActivePlayers, mates.Count - (mates.Count / 3)))];
        double goal = TeammatesGoal;

        // Members who have left keep their scores, which the others must not make a second time.
        int room = (int)goal
            - round.Scores.Where(entry => population.Find(entry.Key) is not null).Sum(static entry => entry.Value);
        foreach ((ComputerPlayer mate, int score) in active.Zip(Share(active, goal, until)))
        {
            int gain = Math.Clamp(score - round.Scores[mate.Id], 0, Math.Max(0, room - (room % ScoreStep)));
            round.Scores[mate.Id] += gain;
            room -= gain;
        }
    }

    /// <param name="teamId">The rival.</param>
    /// <param name="strength">0 for the strongest rival.</param>
    /// <param name="until">In Unix seconds.</param>
    public int ScoreOfRival(string teamId, int strength, double until)
    {
        double goal = TeammatesGoal * s_rivalShares[strength] * (0.95 + (0.1 * Chance(teamId + "/form")));
        return Share([.. population.Pick(teamId, MostActivePlayers)], goal, until).Sum();
    }

    private IEnumerable<int> Share(List<ComputerPlayer> players, double goal, double until)
    {
        int allWins = Math.Max(1, players.Sum(player => player.Wins(period.Start, period.End)));
        return players.Select(player => ScoreStep * (int)(goal * player.Wins(period.Start, until) / allWins / ScoreStep));
    }
}
