using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Fetches the scores of the player's friends in some levels.</summary>
public sealed class GetFriendLevelResultsCommand : RpcCommand<GetFriendLevelResults>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.LevelIds = (List<string>?)arguments[0];
}
