using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Extensions;
using Tilewind.Services.Notifiers;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Counts the challenges that need the player's attention, by the time at which the player last saw each.</summary>
public sealed class ChallengeBadge(
    INotifier notifier, ChallengeSave save, ChallengeRules rules, IReadOnlyDictionary<string, BCChallengeData> challenges)
{
    private Dictionary<string, long> LastSeen => save.State.LastSeenChallengeTime;

    public bool CheckChallengeShouldBeNotified(BCChallengeData challenge)
    {
        if (LastSeen.TryGetValue(challenge.ChallengeId!, out long seen))
        {
            bool hasExpiredUnseen = rules.IsChallengeExpired(challenge) && seen < rules.ExpiryTimeOf(challenge);
            if (hasExpiredUnseen || (IsPlayerNudged(challenge) && seen == challenge.LastUpdatedTimestamp))
                return true;

            if (seen >= challenge.LastUpdatedTimestamp)
                return false;
        }

        return !rules.CheckOpponentTurn(challenge)
            || challenge is { Status: ChallengeRules.FailedStatus } or { Status: ChallengeRules.EndedStatus, RoundNumber: <= 0 };
    }

    public void UpdateTriviaChallengeNotifications()
    {
        notifier.ResetNotifier();
        foreach (string id in LastSeen.Keys.Where(id => !challenges.ContainsKey(id)))
            LastSeen.Remove(id);

        foreach (BCChallengeData _ in challenges.Values.Where(CheckChallengeShouldBeNotified))
            notifier.IncrementNotifier();
    }

    public void MarkAllSeen()
    {
        notifier.ResetNotifier();
        foreach ((string id, BCChallengeData challenge) in challenges)
        {
            long seen = LastSeen.GetValueOrDefault(id);
            long updated = challenge.LastUpdatedTimestamp;

            // A nudge leaves the time of the last change alone, so a later time marks it as seen.
            LastSeen[id] = rules.IsChallengeExpired(challenge) ? Math.Max(seen, rules.ExpiryTimeOf(challenge))
                : !IsPlayerNudged(challenge) ? updated
                : seen > updated ? seen
                : (long)rules.Now;
        }
    }

    private bool IsPlayerNudged(BCChallengeData challenge) =>
        !rules.CheckOpponentTurn(challenge) && challenge.Nudged == rules.OwnerId;
}
