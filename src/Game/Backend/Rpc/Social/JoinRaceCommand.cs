/*
 * Takes the event id before the stage id, the same order as FetchRaceStateCommand; either may be
 * null.
 */
using Tilewind.Formats.Messages.Rpc.Events;

namespace Tilewind.Backend.Rpc.Social;

public sealed class JoinRaceCommand : RpcCommand<JoinRace>
{
    public override int GetExpectedArgumentsCount() => 2;

    protected override void Parse(object?[] arguments)
    {
        Dto.EventUid = (string?)arguments[0];
        Dto.StageUid = (string?)arguments[1];
    }
}
