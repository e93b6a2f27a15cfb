namespace Tilewind.Backend.Records.Trivia;

/// <summary>The result of one round of a challenge.</summary>
public readonly record struct BCAnswerChallengeInput(
    string? challengeId,
    string? ownerId,
    int roundNumber,
    int result,
    int state);
