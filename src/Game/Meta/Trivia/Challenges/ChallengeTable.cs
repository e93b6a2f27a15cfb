using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Formats.Messages.Save;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>The local copy of the player's challenges, and the player's actions on them.</summary>
/// <remarks>
/// Answering, nudging and declining do nothing, and call no callback, for a challenge that is not in the table.
/// </remarks>
public sealed class ChallengeTable
{
    private readonly Dictionary<string, BCChallengeData> _challengeEntities = [];
    private readonly BrainCloudManager _backend;
    private readonly ChallengeSave _save;
    private readonly ChallengeRules _rules;
    private readonly ChallengeQuestions _questions;
    private readonly ChallengeRewards _rewards;
    private readonly ChallengeSuggestions _suggestions;

    public ChallengeTable(
        BrainCloudManager backend,
        ChallengeSave save,
        ChallengeRules rules,
        ChallengeQuestions questions,
        ChallengeRewards rewards,
        ChallengeSuggestions suggestions)
    {
        (_backend, _save, _rules) = (backend, save, rules);
        (_questions, _rewards, _suggestions) = (questions, rewards, suggestions);
        Outbox = new ChallengeOutbox(backend, save, rules, TakeConfirmed);
    }

    /// <summary>Raised when an action of the player has added or removed a challenge.</summary>
    public event Action? ChallengesStateChanged;

    public IReadOnlyDictionary<string, BCChallengeData> ChallengeEntities => _challengeEntities;

    internal ChallengeOutbox Outbox { get; }

    private ChallengeTriviaStateProxy State => _save.State;

    public int GetInProgressChallengesCount() => _challengeEntities.Values.Count(challenge =>
        challenge.Status == ChallengeRules.InProgressStatus && !_rules.IsChallengeExpired(challenge));

    public HashSet<string> GetAlreadyPlayingOpponentIds() =>
        [.. _challengeEntities.Values.Select(static challenge => challenge.OpponentId)];

    /// <summary>Returns how many challenges the local player has sent to that player.</summary>
    public int GetChallengesPlayed(string playerId) => _save.Player.ChallengesStartedByPlayerUid.GetValueOrDefault(playerId);

    /// <summary>Sends a new challenge. Unlike the other actions it is not queued, so a failure leaves nothing behind.</summary>
    public void StartChallenge(string opponentId, Action? success = null, Action? failure = null)
    {
        _backend.StartChallenge(opponentId, OnStarted, failure);

        void OnStarted(BCChallengeResponse reply)
        {
            if (reply.Response?.Data is not { ChallengeId: { } id } challenge)
            {
                failure?.Invoke();
                return;
            }

            _rules.ValidateChallengeStatus(challenge);
            _challengeEntities[id] = challenge;
            AddChallengesPlayed(challenge.OpponentId);
            ChallengesStateChanged?.Invoke();
            success?.Invoke();
        }
    }

    /// <inheritdoc cref="AnswerChallenge"/>
    public Dictionary<string, int>? HandleChallengeAnswer(
        string id, int answerIndex, Action? success = null, Action? failure = null) =>
        AnswerChallenge(id, answerIndex == TriviaData.CorrectAnswerIndex ? 1 : 0, success, failure);

    /// <summary>Answers the current round. If that ends the challenge, claims it and returns the reward, not yet shown.</summary>
    public Dictionary<string, int>? AnswerChallenge(string id, int result, Action? success = null, Action? failure = null)
    {
        if (!_challengeEntities.TryGetValue(id, out BCChallengeData? challenge))
            return null;

        var answer = new PBAnsweredChallengeInfo
        {
            Id = id,
            OwnerId = challenge.OwnerId,
            RoundNumber = challenge.RoundNumber,
            Result = result,
        };
        _rules.ChangeAnsweredState(challenge, result);
        State.AnsweredChallengesToSync.TryAdd(id, answer);
        _save.Save();
        Analytics.LogEvent(new ZozaTriviaEngagement(id, answer.RoundNumber, correct: result > 0));
        Outbox.SendAnswer(answer, success, failure);
        return challenge.Status == ChallengeRules.InProgressStatus
            ? null
            : ClaimChallenge(id, challenge.RoundNumber, showRewards: false, ShowMode.Delayed);
    }

    public void NudgeChallenge(string id, Action? success = null, Action? failure = null)
    {
        if (!_challengeEntities.TryGetValue(id, out BCChallengeData? challenge))
            return;

        PBChallengeInfo nudge = Enqueue(State.NudgedChallengesToSync, challenge);
        challenge.Nudged = challenge.OpponentId;
        _save.Save();
        Outbox.SendNudge(nudge, success, failure);
    }

    public void DeclineChallenge(string id, Action? success = null, Action? failure = null)
    {
        if (!_challengeEntities.Remove(id, out BCChallengeData? challenge))
            return;

        PBChallengeInfo decline = Enqueue(State.DeclinedChallengesToSync, challenge);
        _save.Save();
        ChallengesStateChanged?.Invoke();
        Outbox.SendDecline(decline, success, failure);
    }

    /// <summary>Claims a challenge and pays the reward of a round at once, before the backend has confirmed it.</summary>
    /// <returns>The reward; null if there is none, or if the challenge is no longer in the table.</returns>
    public Dictionary<string, int>? ClaimChallenge(
        string id, int roundNumber, bool showRewards, ShowMode showMode, Action? success = null, Action? failure = null)
    {
        bool isDue = _challengeEntities.ContainsKey(id) && roundNumber >= 1;
        List<PBChallengeInfo> claims = TakeOut([id]);
        Dictionary<string, int>? reward = isDue ? _rewards.ClaimRewards(id, roundNumber, showRewards, showMode) : null;
        SendWhenSavedAsync(claims, success, failure).Forget();
        return reward;
    }

    /// <summary>Claims challenges in one request, without rewards.</summary>
    public void ClaimChallenges(IReadOnlyCollection<string> ids, Action? success = null, Action? failure = null)
    {
        if (ids.Count > 0)
            SendWhenSavedAsync(TakeOut(ids), success, failure).Forget();
    }

    /// <summary>Replaces the table by a snapshot's challenges, with the actions that the backend has yet to take.</summary>
    internal void Rebuild(IEnumerable<BCChallengeData> challenges)
    {
        _challengeEntities.Clear();
        foreach (BCChallengeData challenge in challenges)
        {
            _rules.ValidateChallengeStatus(challenge);
            bool isOpponentTurn = _rules.CheckOpponentTurn(challenge);
            if (challenge.ChallengeId is not { } id || IsSettled(id, challenge, isOpponentTurn))
                continue;

            ReapplyNudge(id, challenge, isOpponentTurn);
            ReapplyAnswer(id, challenge, isOpponentTurn);
            if (challenge is { Status: ChallengeRules.InProgressStatus, RoundNumber: >= 0 } && !isOpponentTurn)
                _questions.TryToUpdateTriviaCache(id, challenge.RoundNumber, challenge.Opponent.Country, out _);
            else
                _questions.ReleaseTriviaImagesLoader(State.ChallengeTriviaCache.GetValueOrDefault(id)?.CachedTriviaUid);

            _challengeEntities[id] = challenge;
        }
    }

    private static PBChallengeInfo Enqueue(Dictionary<string, PBChallengeInfo?> queue, BCChallengeData challenge)
    {
        var entry = new PBChallengeInfo { Id = challenge.ChallengeId, OwnerId = challenge.OwnerId };
        queue.TryAdd(challenge.ChallengeId!, entry);
        return entry;
    }

    /// <summary>Moves challenges from the table to the queue of claims.</summary>
    private List<PBChallengeInfo> TakeOut(IEnumerable<string> ids)
    {
        List<PBChallengeInfo> claims = [];
        foreach (string id in ids)
        {
            if (!_challengeEntities.Remove(id, out BCChallengeData? challenge))
                continue;

            claims.Add(Enqueue(State.ClaimedChallengesToSync, challenge));
            _suggestions.TrySetActiveSuggestionEndedTime(challenge.OpponentId);
        }

        ChallengesStateChanged?.Invoke();
        return claims;
    }

    /// <summary>
    /// Sends claims after they were saved with their rewards, because a claimed challenge can't be claimed again. Claims that
    /// could not be saved stay queued for the next snapshot.
    /// </summary>
    private async Task SendWhenSavedAsync(List<PBChallengeInfo> claims, Action? success, Action? failure)
    {
        if (await _save.TryToSaveNow())
            Outbox.SendClaims(claims, success, failure);
        else
            failure?.Invoke();
    }

    private void AddChallengesPlayed(string playerId)
    {
        _save.Player.ChallengesStartedByPlayerUid[playerId] = GetChallengesPlayed(playerId) + 1;
        _save.Save();
    }

    /// <summary>Returns whether the player is done with a challenge, and brings the queues up to date with that.</summary>
    private bool IsSettled(string id, BCChallengeData challenge, bool isOpponentTurn)
    {
        if (_rules.IsClaimed(challenge))
        {
            _save.SaveIf(State.ClaimedChallengesToSync.Remove(id) | State.DeclinedChallengesToSync.Remove(id));
            return true;
        }

        // The player has declined it, so there is neither a reward nor anything to show.
        if (!isOpponentTurn && challenge is { Status: ChallengeRules.EndedStatus, RoundNumber: 0 })
            Enqueue(State.ClaimedChallengesToSync, challenge);

        return State.ClaimedChallengesToSync.ContainsKey(id) || State.DeclinedChallengesToSync.ContainsKey(id);
    }

    private void ReapplyNudge(string id, BCChallengeData challenge, bool isOpponentTurn)
    {
        if (State.NudgedChallengesToSync.ContainsKey(id) && isOpponentTurn && challenge.Nudged != challenge.OpponentId)
            challenge.Nudged = challenge.OpponentId;
        else
            _save.SaveIf(State.NudgedChallengesToSync.Remove(id));
    }

    private void ReapplyAnswer(string id, BCChallengeData challenge, bool isOpponentTurn)
    {
        PBAnsweredChallengeInfo? answer = State.AnsweredChallengesToSync.GetValueOrDefault(id);
        if (!isOpponentTurn && answer?.RoundNumber == challenge.RoundNumber)
            _rules.ChangeAnsweredState(challenge, answer.Result);
        else
            _save.SaveIf(State.AnsweredChallengesToSync.Remove(id));
    }

    /// <summary>Takes the backend's copy of a running challenge. One that was claimed meanwhile must not come back.</summary>
    private void TakeConfirmed(BCChallengeData challenge)
    {
        _rules.ValidateChallengeStatus(challenge);
        if (challenge is { Status: ChallengeRules.InProgressStatus, ChallengeId: { } id } && _challengeEntities.ContainsKey(id))
            _challengeEntities[id] = challenge;
    }
}
