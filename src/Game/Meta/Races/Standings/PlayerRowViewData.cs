using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player;

namespace Tilewind.Meta.Races.Standings;

/// <summary>One racer, as the race modal and the start-level panel show them.</summary>
public sealed class PlayerRowViewData
{
    private const string UnknownName = "Stranger";

    private readonly string? _name;

    public PlayerRowViewData(RaceEventUserDto opponent, int lastSeenScore)
    {
        Uid = opponent.Uid ?? "";
        _name = opponent.Name;
        Avatar = opponent.AvatarUrl;
        Country = opponent.Country;
        CurrentScore = opponent.Score;
        CurrentScoreTimestamp = opponent.ScoreTimestamp;
        LastScore = lastSeenScore;
    }

    /// <summary>Makes the player's own row, which never animates backwards.</summary>
    public PlayerRowViewData(Profile profile, RaceEvent raceEvent, int lastSeenScore)
    {
        Uid = profile.Uid;
        _name = profile.DisplayName ?? profile.Name;
        Avatar = profile.Avatar;
        Country = profile.Country;
        CurrentScore = raceEvent.GetOwnScore();
        CurrentScoreTimestamp = raceEvent.GetOwnScoreTimestamp();
        LastScore = Math.Min(CurrentScore, lastSeenScore);
        IsOwn = true;
    }

    public string Uid { get; }

    /// <summary>The first word of the racer's name.</summary>
    public string Name => _name?.Split(' ')[0] ?? UnknownName;

    public string? Avatar { get; }

    public string? Country { get; }

    public int CurrentScore { get; }

    /// <summary>When the score was reached, on the backend's clock.</summary>
    public double CurrentScoreTimestamp { get; }

    /// <summary>The score from which the row animates: what the player saw when the race modal last closed.</summary>
    public int LastScore { get; }

    public bool IsOwn { get; }

    /// <summary>
    /// Returns the rows of all racers, first place first, in the order of <see cref="RaceRemoteData.CalculatePlace"/>.
    /// </summary>
    public static List<PlayerRowViewData> CreateSorted(Profile profile, RaceEvent raceEvent)
    {
        List<PlayerRowViewData> rows = [new(profile, raceEvent, raceEvent.GetLastScoreSeenFor(profile.Uid))];
        foreach (RaceEventUserDto opponent in raceEvent.GetOpponentsData() ?? [])
            rows.Add(new PlayerRowViewData(opponent, raceEvent.GetLastScoreSeenFor(opponent.Uid)));

        rows.Sort(Compare);
        return rows;
    }

    private static int Compare(PlayerRowViewData a, PlayerRowViewData b)
    {
        if (a.CurrentScore != b.CurrentScore)
            return b.CurrentScore.CompareTo(a.CurrentScore);

        int byTime = a.CurrentScoreTimestamp.CompareTo(b.CurrentScoreTimestamp);
        if (byTime != 0 || a.IsOwn == b.IsOwn)
            return byTime;

        // The player wins a full tie, except at the start line.
        return a.IsOwn == a.CurrentScore >= 1 ? -1 : 1;
    }
}
