namespace Tilewind.LocalServer.Features.Trivia;

/// <summary>One trivia challenge as the server keeps it. Times are Unix seconds.</summary>
public sealed class Challenge
{
    public const int InProgress = 0;

    /// <summary>All rounds are won, or the challenge was declined at round 0.</summary>
    public const int Ended = 1;

    public const int Failed = 2;

    public required string Id { get; init; }

    public required string OwnerId { get; init; }

    public required string InvitedId { get; init; }

    public int Status { get; set; }

    /// <summary>The correct answers so far.</summary>
    public int RoundNumber { get; set; }

    public required string NextTurnPlayer { get; set; }

    /// <summary>The player who has been reminded of the current turn, or null.</summary>
    public string? Nudged { get; set; }

    public long NudgedAt { get; set; }

    public long CreatedAt { get; init; }

    public long UpdatedAt { get; set; }

    /// <summary>The players who are done with the challenge.</summary>
    public HashSet<string> Claims { get; init; } = [];

    public bool Includes(string playerId) => playerId == OwnerId || playerId == InvitedId;

    public string OpponentOf(string playerId) => playerId == OwnerId ? InvitedId : OwnerId;

    public bool Awaits(string playerId) => Status == InProgress && NextTurnPlayer == playerId;

    /// <summary>Takes the answer of the player whose turn it is.</summary>
    public void Answer(bool isCorrect, int maxRounds, long time)
    {
        RoundNumber += isCorrect ? 1 : 0;
        Status = !isCorrect ? Failed : RoundNumber >= maxRounds ? Ended : InProgress;
        (NextTurnPlayer, Nudged, UpdatedAt) = (OpponentOf(NextTurnPlayer), null, time);
    }

    /// <summary>
    /// Ends the challenge. The turn stays with the declining player, which is how the other client knows who declined.
    /// </summary>
    public void Decline(string playerId, long time)
    {
        (Status, NextTurnPlayer, UpdatedAt) = (Ended, playerId, time);
        Claims.Add(playerId);
    }
}
