namespace Tilewind.Backend.Records.Trivia;

/// <summary>The challenges to claim and their owners, in the same order.</summary>
public readonly record struct BCClaimChallengeInput(string[] challengeIds, string[] ownerIds);
