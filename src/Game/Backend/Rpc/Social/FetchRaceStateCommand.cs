/*
 * Takes the event id first and the stage id second; both are strings, so swapping them raises no
 * error here.
 */
using Tilewind.Formats.Messages.Rpc.Events;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Fetches the standings of a race.</summary>
public sealed class FetchRaceStateCommand : RpcCommand<FetchRaceState>
{
    public override int GetExpectedArgumentsCount() => 2;

    protected override void Parse(object?[] arguments)
    {
        Dto.EventUid = (string?)arguments[0];
        Dto.StageUid = (string?)arguments[1];
    }
}
