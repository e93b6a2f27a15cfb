/*
 * Takes the event id, then the league; both may be null, but with fewer than two arguments Parse
 * throws.
 */
using Tilewind.Formats.Messages.Rpc.Events;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Fetches the final leaderboard of a game event.</summary>
public sealed class GetLastLeaderboardCommand : RpcCommand<GetLastLeaderboard>
{
    public override int GetExpectedArgumentsCount() => 2;

    protected override void Parse(object?[] arguments)
    {
        Dto.EventUid = (string?)arguments[0];
        Dto.League = (string?)arguments[1];
    }
}
