namespace Tilewind.Backend.Records.Trivia;

/// <summary>Names a challenge and the player who started it.</summary>
public readonly record struct BCChallengeInput(string? challengeId, string? ownerId);
