/*
 * Takes the score between the two ids, unlike the other race commands, which have the stage id
 * second; a null score throws.
 */
using Tilewind.Formats.Messages.Rpc.Events;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Reports the player's score in a race.</summary>
public sealed class SubmitRaceScoreCommand : RpcCommand<SubmitRaceScore>
{
    public override int GetExpectedArgumentsCount() => 3;

    protected override void Parse(object?[] arguments)
    {
        Dto.EventUid = (string?)arguments[0];
        Dto.Score = (int)arguments[1]!;
        Dto.StageUid = (string?)arguments[2];
    }
}
