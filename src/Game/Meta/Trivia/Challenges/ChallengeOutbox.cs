/*
 * Delivers answers, declines, nudges and claims to the backend from four queues in the save, keyed
 * by challenge id. SyncChallenges hands the entries to the send method of their kind, which can
 * also be called directly with callbacks. A confirmed entry leaves its queue, while a failed or
 * offline send leaves it there for a later SyncChallenges. Nothing here adds entries, so an action
 * that must survive a failure has to be queued before it is sent.
 */
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Sends the player's queued actions, and takes each from its saved queue once the backend has confirmed it.</summary>
/// <param name="onConfirmed">Gets the challenge as it is after an answer or a nudge.</param>
internal sealed class ChallengeOutbox(
    BrainCloudManager backend, ChallengeSave save, ChallengeRules rules, Action<BCChallengeData> onConfirmed)
{
    private ChallengeTriviaStateProxy State => save.State;

    /// <summary>Sends everything that is queued. Answers go before the claims that follow from them.</summary>
    public void SyncChallenges()
    {
        foreach (PBAnsweredChallengeInfo answer in EntriesOf(State.AnsweredChallengesToSync))
            SendAnswer(answer);

        foreach (PBChallengeInfo decline in EntriesOf(State.DeclinedChallengesToSync))
            SendDecline(decline);

        foreach (PBChallengeInfo nudge in EntriesOf(State.NudgedChallengesToSync))
            SendNudge(nudge);

        SendClaims(EntriesOf(State.ClaimedChallengesToSync));
    }

    /// <summary>Forgets the actions on challenges that the backend no longer lists, and their questions.</summary>
    public void DropUnlisted(IEnumerable<BCChallengeData> challenges)
    {
        // An id missing from this set loses its entries in all five tables, and an empty list
        // clears them. Callers must therefore pass the complete list, not a part of it.
        HashSet<string?> listed = [.. challenges.Select(static challenge => challenge.ChallengeId)];
        Drop(State.AnsweredChallengesToSync);
        Drop(State.DeclinedChallengesToSync);
        Drop(State.NudgedChallengesToSync);
        Drop(State.ClaimedChallengesToSync);
        Drop(State.ChallengeTriviaCache);

        void Drop<T>(Dictionary<string, T> table)
        {
            // A dictionary allows Remove while its keys are enumerated, but adding a key here
            // would make the loop throw.
            foreach (string id in table.Keys)
                save.SaveIf(!listed.Contains(id) && table.Remove(id));
        }
    }

    public void SendAnswer(PBAnsweredChallengeInfo answer, Action? success = null, Action? failure = null)
    {
        if (IsOffline(failure))
            return;

        // The status follows from the answer's own round: with 5 rounds, a correct answer in round
        // 4 gives 4 + 1 >= 5 and so EndedStatus, while a wrong one gives FailedStatus in any
        // round.
        backend.AnswerChallenge(
            answer.Id,
            answer.OwnerId,
            answer.RoundNumber,
            answer.Result,
            rules.GetStatusForRoundResult(answer.RoundNumber, answer.Result),
            reply => Confirm(State.AnsweredChallengesToSync, answer, reply.Response?.Data, success),
            failure);
    }

    public void SendNudge(PBChallengeInfo nudge, Action? success = null, Action? failure = null)
    {
        if (IsOffline(failure))
            return;

        backend.NudgeChallenge(
            nudge.Id,
            nudge.OwnerId,
            reply => Confirm(State.NudgedChallengesToSync, nudge, reply.Response?.Data, success),
            failure);
    }

    public void SendDecline(PBChallengeInfo decline, Action? success = null, Action? failure = null)
    {
        if (IsOffline(failure))
            return;

        // The null means that onConfirmed does not run for a decline.
        backend.DeclineChallenge(
            decline.Id, decline.OwnerId, _ => Confirm(State.DeclinedChallengesToSync, decline, null, success), failure);
    }

    /// <summary>Does nothing, and calls no callback, for an empty list.</summary>
    public void SendClaims(IReadOnlyCollection<PBChallengeInfo> claims, Action? success = null, Action? failure = null)
    {
        if (claims.Count == 0 || IsOffline(failure))
            return;

        // Both arrays keep one element per claim so that their indexes match, which is why a null
        // becomes an empty string instead of being left out.
        string[] ids = [.. claims.Select(static claim => claim.Id ?? "")];
        string[] owners = [.. claims.Select(static claim => claim.OwnerId ?? "")];
        backend.ClaimChallenge(ids, owners, OnClaimed, failure);

        void OnClaimed(BCListChallengesResponse reply)
        {
            // The reply decides claim by claim: if three are sent and it shows two as claimed by
            // the player, the third stays queued for the next sync.
            foreach (BCChallengeData challenge in (reply.Response?.Data?.Challenges ?? []).Where(rules.IsClaimed))
                State.ClaimedChallengesToSync.Remove(challenge.ChallengeId ?? "");

            save.Save();
            success?.Invoke();
        }
    }

    /// <summary>
    /// Copies the queue, so that a reply which changes it cannot disturb the caller's loop, and
    /// leaves out null values.
    /// </summary>
    private static T[] EntriesOf<T>(Dictionary<string, T?> queue)
        where T : class =>
        [.. queue.Values.OfType<T>()];

    /// <summary>
    /// Runs the failure callback itself when offline, so the caller only has to return.
    /// </summary>
    private static bool IsOffline(Action? failure)
    {
        if (ConnectivityStatusManager.ConnectivityReachable)
            return false;

        failure?.Invoke();
        return true;
    }

    /// <summary>
    /// The entry is still queued while onConfirmed runs; its removal is saved before the success
    /// callback.
    /// </summary>
    private void Confirm<T>(Dictionary<string, T> queue, PBChallengeInfo entry, BCChallengeData? challenge, Action? success)
    {
        if (challenge is not null)
            onConfirmed(challenge);

        queue.Remove(entry.Id ?? "");
        save.Save();
        success?.Invoke();
    }
}
