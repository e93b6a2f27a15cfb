/*
 * Exposes dates, versions, surveys, messages, deep links and challenges from the saved record
 * without logic of its own. Reads and writes go directly to PlayerDO, and the lists and
 * dictionaries must already be present there.
 */
namespace Tilewind.Player;

// The player's interactions with others. Times are Unix seconds.
public partial class Player
{
    public double InstallDate => PlayerDO.InstallDate;

    public double SaveTime => PlayerDO.SaveTime;

    public bool IsFBConnectRewardReceived
    {
        get => PlayerDO.IsFBConnectRewardReceived;
        set => PlayerDO.IsFBConnectRewardReceived = value;
    }

    public string? CurrentVersion
    {
        get => PlayerDO.CurrentVersion;
        // Does not move the old value to PreviousVersion; a caller that needs it must copy it
        // before setting this.
        set => PlayerDO.CurrentVersion = value;
    }

    public string? PreviousVersion
    {
        get => PlayerDO.PreviousVersion;
        set => PlayerDO.PreviousVersion = value;
    }

    public List<string> AnsweredSurveys => PlayerDO.AnsweredSurveys!;

    public long LastSeenMessageTimestamp
    {
        get => PlayerDO.LastSeenMessageTimestamp;
        // Takes any value, even an earlier one, so the caller must keep the time from going back.
        set => PlayerDO.LastSeenMessageTimestamp = value;
    }

    public long LastSeenIceBreakerAnswersTimestamp
    {
        get => PlayerDO.LastSeenIceBreakerAnswersTimestamp;
        set => PlayerDO.LastSeenIceBreakerAnswersTimestamp = value;
    }

    /// <summary>
    /// Independent of PendingToBeConsumedDeepLinks: nothing here moves a link from one list to the
    /// other.
    /// </summary>
    public List<string> PendingToBeExecutedDeepLinks => PlayerDO.PendingToBeExecutedDeepLinks!;

    public List<string> PendingToBeConsumedDeepLinks => PlayerDO.PendingToBeConsumedDeepLinks!;

    public List<double> LastTeamVsTeamNudges => PlayerDO.LastTeamVsTeamNudges!;

    public Dictionary<string, int> ChallengesStartedByPlayerUid => PlayerDO.ChallengesStartedByPlayerUid!;

    public List<string> DiscardedChallengePlayerUids => PlayerDO.DiscardedChallengePlayerUids!;

    public Dictionary<string, int> ChallengeTriviaSeenTimes => PlayerDO.ChallengeTriviaSeenTimes!;
}
