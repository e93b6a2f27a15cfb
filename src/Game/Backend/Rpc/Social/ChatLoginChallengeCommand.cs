using Tilewind.Formats.Messages.Rpc.Accounts;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Answers the login challenge of a chat service.</summary>
public sealed class ChatLoginChallengeCommand : RpcCommand<ChatLoginChallenge>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.Uuid = (string?)arguments[0];
}
