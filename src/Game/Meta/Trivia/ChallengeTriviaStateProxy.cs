/*
 * Wraps the trivia part of a player's save message, so that reads and writes reach the very object
 * that gets saved. A missing state or table is created on first access, and callers receive the
 * live table instead of a copy. Nothing here writes the save: a caller changes the state and then
 * saves it, as ChallengeTriviaManager does. ChallengeBadge keeps its last-seen times here, and
 * ChallengeFavorites its queues of unsent changes.
 */
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Trivia;

/// <summary>The saved state of the trivia challenges. Callers change its tables in place.</summary>
public sealed class ChallengeTriviaStateProxy(PBPlayer player)
{
    private readonly PBPlayer _player = player;

    public int CurrentWinCount => State.CurrentWinCount;

    public bool IntroductionAlreadyShown => State.IntroductionAlreadyShown;

    public int LastShownScore => State.LastShownScore;

    /// <summary>
    /// Values may be null in this and the other tables with nullable values, so readers have to
    /// check each entry.
    /// </summary>
    public Dictionary<string, PBChallengeInfo?> ClaimedChallengesToSync => State.ClaimedChallengesToSync ??= [];

    public Dictionary<string, PBChallengeInfo?> DeclinedChallengesToSync => State.DeclinedChallengesToSync ??= [];

    public Dictionary<string, PBChallengeInfo?> NudgedChallengesToSync => State.NudgedChallengesToSync ??= [];

    public Dictionary<string, PBAnsweredChallengeInfo?> AnsweredChallengesToSync => State.AnsweredChallengesToSync ??= [];

    public Dictionary<string, PBChallengeTriviaCache?> ChallengeTriviaCache => State.ChallengeTriviaCache ??= [];

    public Dictionary<string, PBFriendData?> AddedFavoritesToSync => State.AddedFavoritesToSync ??= [];

    public Dictionary<string, List<string>?> RemovedFavoritesToSync => State.RemovedFavoritesToSync ??= [];

    public Dictionary<string, PBFriendData?> AddedActiveSuggestionsToSync => State.AddedActiveSuggestionsToSync ??= [];

    public Dictionary<string, long> ActiveSuggestionsEndedTimes => State.ActiveSuggestionsEndedTimes ??= [];

    private ChallengeTriviaState State => _player.ChallengeTriviaState ??= new ChallengeTriviaState();

    /// <summary>Counts a win. Returns true if it completes a cycle, after which the count starts over.</summary>
    public bool IncreaseCurrentWinCount(int currentWinCount, int maxWinCount)
    {
        int wins = currentWinCount + 1;
        // With a cycle of 5, a count of 4 makes 5 wins, stores 0 and returns true. The test keeps
        // a length of zero from dividing by zero.
        State.CurrentWinCount = maxWinCount > 0 ? wins % maxWinCount : wins;
        return wins >= maxWinCount;
    }

    /// <summary>
    /// After a completed cycle the manager sets the shown score to the full length while the count
    /// is 0; this call brings both back together.
    /// </summary>
    public void UpdateLastShownScore() => State.LastShownScore = State.CurrentWinCount;

    public void SetLastShownScore(int score) => State.LastShownScore = score;

    public Dictionary<string, long> GetLastSeenChallengesTime() => State.LastSeenChallengeTime ??= [];

    /// <summary>
    /// For an unknown id the time comes out as 0, which ChallengeBadge.MarkAllSeen uses as the
    /// earliest possible time.
    /// </summary>
    public bool TryGetLastSeenChallengeTime(string id, out long time) => GetLastSeenChallengesTime().TryGetValue(id, out time);

    public void SetLastSeenChallengeTime(string id, long time) => GetLastSeenChallengesTime()[id] = time;

    public void DeleteLastSeenChallengeTime(string id) => GetLastSeenChallengesTime().Remove(id);

    /// <summary>Marks the intro as shown. Returns false if it was marked already.</summary>
    public bool TryMarkIntroShown()
    {
        bool isFirst = !State.IntroductionAlreadyShown;
        State.IntroductionAlreadyShown = true;
        return isFirst;
    }

    /// <summary>Adjusts the counts to a shortened cycle. Returns true if they had to change.</summary>
    public bool ValidateState(int maxWinCount)
    {
        // A shown score equal to the length is valid, because a completed cycle leaves it there.
        if (maxWinCount < 1 || (CurrentWinCount < maxWinCount && LastShownScore <= maxWinCount))
            return false;

        // If the cycle shrinks to 5, a count of 7 becomes 4, so one more win completes it.
        State.CurrentWinCount = Math.Min(CurrentWinCount, maxWinCount - 1);
        UpdateLastShownScore();
        return true;
    }
}
