using Tilewind.Backend.Records.Events;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Meta.Races;

/// <summary>
/// The standings of a race as the backend last reported them, with the player's local score in place of the backend's.
/// </summary>
/// <remarks>A race keeps one instance and updates it in place, so screens may hold on to it.</remarks>
public class RaceRemoteData
{
    public RaceRemoteData()
    {
    }

    public RaceRemoteData(BCUserRaceData data)
    {
        RaceStatus = (ResultRaceStatus)data.raceStatus;
        OpponentStates = data.opponents?.ConvertAll(ToDto) ?? [];
        Joined = data.joined;
        JoinTimestamp = data.joinedTimestamp;
        RaceId = data.raceId;
        OverrideScore(data.ownScore, data.ownScoreTimestamp);
    }

    public ResultRaceStatus RaceStatus { get; set; }

    public int OwnScore { get; private set; }

    /// <summary>When the backend last accepted the player's score. It breaks ties.</summary>
    public double OwnScoreTimestamp { get; private set; }

    /// <summary>Null until standings have come from the backend.</summary>
    public List<RaceEventUserDto>? OpponentStates { get; private set; }

    public bool Joined { get; private set; }

    /// <summary>In Unix seconds.</summary>
    public long JoinTimestamp { get; private set; }

    /// <summary>Counts from 1.</summary>
    public int OwnPlace { get; private set; }

    /// <summary>The backend's id of the group; null until standings have come from the backend.</summary>
    public string? RaceId { get; private set; }

    /// <summary>
    /// Returns the place for a score. The earlier of two equal scores leads; the player wins a full tie, except at 0.
    /// </summary>
    public int CalculatePlace(int score, double scoreTimestamp) => 1 + (OpponentStates?.Count(opponent =>
        opponent.Score != score ? opponent.Score > score
        : opponent.ScoreTimestamp != scoreTimestamp ? opponent.ScoreTimestamp < scoreTimestamp
        : score == 0) ?? 0);

    public void OverrideScore(int score, double scoreTimestamp)
    {
        OwnScore = score;
        OwnScoreTimestamp = scoreTimestamp;
        OwnPlace = CalculatePlace(score, scoreTimestamp);
    }

    public int GetOwnPlaceBeforeDeltaScore(int delta) => CalculatePlace(OwnScore - delta, OwnScoreTimestamp);

    public bool IsOwnPlaceHasReward(RaceStage? stage) => stage?.HasRewardAt(OwnPlace - 1) == true;

    public virtual bool UserWonEvent(RaceStage? stage) => OwnScore >= stage?.ScoreGoal;

    /// <summary>Whether opponents who reached the goal hold every place with a prize.</summary>
    public bool OpponentsWonEvent(RaceStage? stage) =>
        stage is not null && OpponentStates?.Count(opponent => opponent.Score >= stage.ScoreGoal) >= stage.RewardsCount;

    public bool IsFinished(RaceStage? stage) => UserWonEvent(stage) || OpponentsWonEvent(stage);

    /// <summary>Takes over everything but <see cref="OwnScoreTimestamp"/>. The list of opponents is shared.</summary>
    public void MigrateData(RaceRemoteData other)
    {
        RaceStatus = other.RaceStatus;
        OwnScore = other.OwnScore;
        OpponentStates = other.OpponentStates;
        RaceId = other.RaceId;
        Joined = other.Joined;
        JoinTimestamp = other.JoinTimestamp;
        OwnPlace = other.OwnPlace;
    }

    private static RaceEventUserDto ToDto(BCOpponentData opponent) => new()
    {
        Uid = opponent.uid,
        Name = opponent.name,
        AvatarUrl = opponent.avatarUrl,
        Country = opponent.country,
        Score = opponent.score,
        ScoreTimestamp = opponent.scoreTimestamp,
    };
}
