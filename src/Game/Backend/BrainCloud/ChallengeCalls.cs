/*
 * Each call packs its arguments into an input record, which RunScript writes as JSON and sends to
 * a trivia_challenge script. The type of the success callback decides how the reply is read; an
 * unreadable or unsuccessful reply goes through ProcessError and then to the failure callback. No
 * call here checks RequireSession first.
 */
using Tilewind.Backend.Records;
using Tilewind.Backend.Records.Trivia;

namespace Tilewind.Backend.BrainCloud;

/// <summary>The backend calls of trivia challenges. The owner of a challenge is the player who started it.</summary>
public static class ChallengeCalls
{
    extension(BrainCloudManager manager)
    {
        public void StartChallenge(string? opponentId, Action<BCChallengeResponse>? success, Action? failure) =>
            manager.RunScript("trivia_challenge/StartChallenge", new BCOppenentInput(opponentId), success, failure);

        // The round number, result and state are sent exactly as given, with no range check here.
        public void AnswerChallenge(
            string? challengeId,
            string? ownerId,
            int roundNumber,
            int result,
            int state,
            Action<BCChallengeResponse>? success,
            Action? failure)
        {
            var input = new BCAnswerChallengeInput(challengeId, ownerId, roundNumber, result, state);
            manager.RunScript("trivia_challenge/AnswerChallenge", input, success, failure);
        }

        public void NudgeChallenge(string? challengeId, string? ownerId, Action<BCChallengeResponse>? success, Action? failure) =>
            manager.RunScript("trivia_challenge/NudgeChallenge", new BCChallengeInput(challengeId, ownerId), success, failure);

        // Sends the same input record as NudgeChallenge, but the reply is read as a plain
        // BCRunScriptResponse, so success receives no challenge data.
        public void DeclineChallenge(
            string? challengeId, string? ownerId, Action<BCRunScriptResponse>? success, Action? failure) =>
            manager.RunScript("trivia_challenge/DeclineChallenge", new BCChallengeInput(challengeId, ownerId), success, failure);

        // All the ids travel in one request, so a whole batch ends in a single callback.
        public void ClaimChallenge(
            string[] challengeIds, string[] ownerIds, Action<BCListChallengesResponse>? success, Action? failure) =>
            manager.RunScript(
                "trivia_challenge/ClaimChallenge", new BCClaimChallengeInput(challengeIds, ownerIds), success, failure);

        // With no input to serialize, it passes an empty JSON object straight to the wrapper;
        // errors are still processed the same way.
        public void ListCandidates(Action<BCListCandidatesResponse>? success, Action? failure) =>
            manager.Wrapper.RunScript("trivia_challenge/ListCandidates", BrainCloudManager.EmptyJson, success, failure);
    }
}
