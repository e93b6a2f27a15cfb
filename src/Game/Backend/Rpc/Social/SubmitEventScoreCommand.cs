/*
 * Fills the score report from six positional arguments, of which the strings and the list may be
 * null.
 */
using Tilewind.Formats.Messages.Rpc.Events;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Reports the player's score in a game event.</summary>
public sealed class SubmitEventScoreCommand : RpcCommand<GameEventSubmitScore>
{
    public override int GetExpectedArgumentsCount() => 6;

    protected override void Parse(object?[] arguments)
    {
        // This score comes first and the last submitted one fifth; both are ints, so swapping them
        // goes unnoticed here.
        Dto.UnsubmittedScore = (int)arguments[0]!;
        Dto.CurrentLeague = (string?)arguments[1];
        Dto.WatchedIds = (List<string>?)arguments[2];
        Dto.EventId = (string?)arguments[3];
        Dto.LastSubmittedScore = (int)arguments[4]!;
        Dto.LocalEndDateOfLastStarted = (string?)arguments[5];
    }
}
