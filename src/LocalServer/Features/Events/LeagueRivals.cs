using FBConfig;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features.Events;

/// <summary>
/// The computer players of a league group, and their scores. Nothing is stored: it all follows from the group's id.
/// </summary>
/// <remarks>
/// The rivals play by the player's rules: a win scores with the multiplier of its streak, and a loss ends the streak and the run.
/// </remarks>
internal sealed class LeagueRivals(Population population, string groupId, GameEventConfig row, string? specialType, League league)
{
    public const int Count = 19;

    /// <summary>Every group is an even sample of this many times its size, so none is all keen or all idle.</summary>
    private const int CandidatesPerRival = 10;

    /// <summary>The power-ups that a player sets off in a won level.</summary>
    private const int LeastPoints = 8;
    private const int MostPoints = 24;

    private double LossChance => league switch
    {
        League.Silver => 0.45,
        League.Golden => 0.38,
        _ => 0.3,
    };

    public IEnumerable<ComputerPlayer> Players => population.Pick(groupId, Count * CandidatesPerRival)
        .OrderBy(static player => player.WinsPerDay)
        .Where(static (_, index) => index % CandidatesPerRival == CandidatesPerRival / 2);

    /// <summary>Returns a rival's score after the wins of a stretch of time. It never falls as the end moves on.</summary>
    public int ScoreOf(ComputerPlayer rival, double start, double end)
    {
        ulong group = Population.Hash(groupId);
        bool lossEndsRun = specialType is not ("Casual" or "SideMap");
        (int best, int run, int streak) = (0, 0, 0);
        int wins = rival.Wins(start, end);
        for (int win = 0; win < wins; win++)
        {
            if (population.Share(group, (ulong)rival.Number, (ulong)win) < LossChance)
                (run, streak) = (lossEndsRun ? 0 : run, 0);

            ulong roll = population.Roll((ulong)win, (ulong)rival.Number, group);
            int points = specialType == "SideMap" ? 1 : LeastPoints + (int)(roll % (MostPoints - LeastPoints + 1));
            run += points * MultiplierOf(streak++);
            best = Math.Max(best, run);
        }

        return best;
    }

    private int MultiplierOf(int streak)
    {
        int multiplier = 1;
        for (int i = 0; row.IsDoubleScoreStreakEnabled && i < row.ScoreMultiplierFbLength; i++)
        {
            if (row.ScoreMultiplierFb(i) is { } step && step.Key <= streak)
                multiplier = Math.Max(multiplier, step.Value);
        }

        return multiplier;
    }
}
