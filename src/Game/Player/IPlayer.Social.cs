namespace Tilewind.Player;

// What happened between the player and others, and when. Times are Unix seconds.
public partial interface IPlayer
{
    double InstallDate { get; }

    double SaveTime { get; }

    bool IsFBConnectRewardReceived { get; set; }

    /// <summary>Version of the game that loaded the save last.</summary>
    string? CurrentVersion { get; }

    string? PreviousVersion { get; }

    List<string> AnsweredSurveys { get; }

    long LastSeenMessageTimestamp { get; set; }

    long LastSeenIceBreakerAnswersTimestamp { get; set; }

    List<string> PendingToBeExecutedDeepLinks { get; }

    List<string> PendingToBeConsumedDeepLinks { get; }

    List<double> LastTeamVsTeamNudges { get; }

    Dictionary<string, int> ChallengesStartedByPlayerUid { get; }

    List<string> DiscardedChallengePlayerUids { get; }

    Dictionary<string, int> ChallengeTriviaSeenTimes { get; }
}
