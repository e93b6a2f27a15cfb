using FBConfig;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core;
using Tilewind.Core.Time;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Says whose turn it is in a challenge, what an answer does to it, and when it has expired.</summary>
public sealed class ChallengeRules(BrainCloudManager backend, ITimeController time)
{
    public const int InProgressStatus = 0;

    /// <summary>All rounds are won. At round 0 it means that the challenge was declined.</summary>
    public const int EndedStatus = 1;

    public const int FailedStatus = 2;

    public ChallengeConfig Config { get; set; }

    /// <summary>The local player's profile id at the backend.</summary>
    public string OwnerId => backend.ProfileId;

    /// <summary>In Unix seconds, by the server's clock.</summary>
    public double Now => time.CurrentTimeStamp();

    public int MaxActiveChallengesCount => Config.MaxActiveChallenges;

    /// <summary>The number of rounds of a challenge.</summary>
    public int ChallengeTriviaMaxProgress => Config.ChallengeMaxRounds;

    public int ChallengeNudgeSeconds => Config.ChallengeNudgeHours * Util.SECONDS_IN_AN_HOUR;

    public int ChallengeExpirationSeconds => Config.ChallengeExpirationHours * Util.SECONDS_IN_AN_HOUR;

    public int ActiveSuggestionExpirationSeconds => Config.SuggestionExpirationHours * Util.SECONDS_IN_AN_HOUR;

    /// <summary>Where the backend names no next player, the invited one has the even rounds and the owner the odd ones.</summary>
    public bool CheckOpponentTurn(BCChallengeData challenge) => string.IsNullOrEmpty(challenge.NextTurnPlayer)
        ? challenge.RoundNumber % 2 == (challenge.OwnerId == OwnerId ? 0 : 1)
        : challenge.NextTurnPlayer == challenge.OpponentId;

    public bool OpponentAnsweredAnyQuestion(BCChallengeData challenge) =>
        challenge.RoundNumber > 1 || (challenge.RoundNumber == 1 && !CheckOpponentTurn(challenge));

    public long ExpiryTimeOf(BCChallengeData challenge) => challenge.LastUpdatedTimestamp + ChallengeExpirationSeconds;

    /// <summary>An expired challenge keeps <see cref="InProgressStatus"/>.</summary>
    public bool IsChallengeExpired(BCChallengeData challenge) =>
        challenge.Status == InProgressStatus && Now >= ExpiryTimeOf(challenge);

    public bool IsClaimed(BCChallengeData challenge) => challenge.Claims?.Contains(OwnerId) == true;

    public void ValidateChallengeStatus(BCChallengeData challenge)
    {
        if (challenge.Status == InProgressStatus && challenge.RoundNumber >= ChallengeTriviaMaxProgress)
            challenge.Status = EndedStatus;
    }

    /// <param name="result">1 for a correct answer, 0 for a wrong one.</param>
    public int GetStatusForRoundResult(int round, int result) =>
        result < 1 ? FailedStatus : round + 1 >= ChallengeTriviaMaxProgress ? EndedStatus : InProgressStatus;

    /// <summary>Applies the local player's answer to the current round.</summary>
    public void ChangeAnsweredState(BCChallengeData challenge, int result)
    {
        challenge.Status = GetStatusForRoundResult(challenge.RoundNumber, result);
        challenge.NextTurnPlayer = challenge.OpponentId;
        if (result > 0)
            challenge.RoundNumber++;
    }
}
