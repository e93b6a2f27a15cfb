namespace Tilewind.Backend.Records.Trivia;

/// <summary>Names the player to challenge.</summary>
public readonly record struct BCOppenentInput(string? opponentId);
