/*
 * Takes the same six arguments in the same order as SubmitEventScoreCommand, so a change to one
 * list should be checked against the other.
 */
using Tilewind.Formats.Messages.Rpc.Events;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Fetches the leaderboard of a game event.</summary>
public sealed class GetEventLeaderboardCommand : RpcCommand<GameEventGetLeaderboard>
{
    public override int GetExpectedArgumentsCount() => 6;

    protected override void Parse(object?[] arguments)
    {
        // Both scores must be boxed ints, as null throws here.
        Dto.UnsubmittedScore = (int)arguments[0]!;
        Dto.CurrentLeague = (string?)arguments[1];
        Dto.WatchedIds = (List<string>?)arguments[2];
        Dto.EventId = (string?)arguments[3];
        Dto.LastSubmittedScore = (int)arguments[4]!;
        Dto.LocalEndDateOfLastStarted = (string?)arguments[5];
    }
}
