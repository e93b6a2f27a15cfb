/*
 * Decides which challenges need attention and shows their number on the notifier. It compares the
 * last-seen time in the save with each challenge's last update, expiry and nudge. The dictionary
 * of challenges is filled elsewhere, so the count must be refreshed after that table is rebuilt.
 * MarkAllSeen stores times that make the same check come out false until something changes.
 */
using Tilewind.Backend.Records.Trivia;
using Tilewind.Services.Notifiers;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Counts the challenges that need the player's attention, by the time at which the player last saw each.</summary>
public sealed class ChallengeBadge(
    INotifier notifier, ChallengeSave save, ChallengeRules rules, IReadOnlyDictionary<string, BCChallengeData> challenges)
{
    public bool CheckChallengeShouldBeNotified(BCChallengeData challenge)
    {
        if (save.State.TryGetLastSeenChallengeTime(challenge.ChallengeId!, out long seen))
        {
            bool hasExpiredUnseen = rules.IsChallengeExpired(challenge) && seen < rules.ExpiryTimeOf(challenge);
            // A nudge counts only while the seen time equals the update time. With both at 100 it
            // notifies; once MarkAllSeen has stored 160, it no longer does.
            if (hasExpiredUnseen || (IsPlayerNudged(challenge) && seen == challenge.LastUpdatedTimestamp))
                return true;

            if (seen >= challenge.LastUpdatedTimestamp)
                return false;
        }

        // Reached if the challenge was never seen or has changed since. A change that leaves the
        // opponent to move is not announced, unless the challenge failed or ended at round zero or
        // below.
        return !rules.CheckOpponentTurn(challenge)
            || challenge is { Status: ChallengeRules.FailedStatus } or { Status: ChallengeRules.EndedStatus, RoundNumber: <= 0 };
    }

    public void UpdateTriviaChallengeNotifications()
    {
        notifier.ResetNotifier();
        // Times of challenges no longer listed are dropped, or the table would keep growing.
        foreach (string id in save.State.GetLastSeenChallengesTime().Keys.Where(id => !challenges.ContainsKey(id)))
            save.State.DeleteLastSeenChallengeTime(id);

        foreach (BCChallengeData _ in challenges.Values.Where(CheckChallengeShouldBeNotified))
            notifier.IncrementNotifier();
    }

    public void MarkAllSeen()
    {
        notifier.ResetNotifier();
        foreach ((string id, BCChallengeData challenge) in challenges)
        {
            save.State.TryGetLastSeenChallengeTime(id, out long seen);
            long updated = challenge.LastUpdatedTimestamp;

            // A nudge leaves the time of the last change alone, so a later time marks it as seen.
            long seenNow = rules.IsChallengeExpired(challenge) ? Math.Max(seen, rules.ExpiryTimeOf(challenge))
                : !IsPlayerNudged(challenge) ? updated
                : seen > updated ? seen
                : (long)rules.Now;
            // For an expired challenge the stored time is at least its expiry, which ends the
            // expired-unseen case.
            save.State.SetLastSeenChallengeTime(id, seenNow);
        }
    }

    private bool IsPlayerNudged(BCChallengeData challenge) =>
        !rules.CheckOpponentTurn(challenge) && challenge.Nudged == rules.OwnerId;
}
