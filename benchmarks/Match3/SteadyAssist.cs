/*
 * Answers each request with the same AssistParams, built once with the object, whatever moves and
 * progress are passed in. The config in it is filled in as an object, packed into a FlatBuffer and
 * opened again from the bytes.
 */
using FBConfig;
using Google.FlatBuffers;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Fixed assist parameters for a player who is slightly behind.</summary>
public sealed class SteadyAssist : IAssistParamsProvider
{
    public AssistParams Params { get; } = CreateParams();

    public AssistParams GetAssistParams(
        int remainingMoves,
        int totalMoves,
        AssistState progressAchieved,
        AssistState originalAssistState) => Params;

    private static AssistParams CreateParams() => new AssistParams.Builder()
        .SetWinLossValue(winValue: 0.3f, lossValue: 0.5f)
        .SetAssisSystemConfig(CreateConfig())
        .GetResult();

    private static AssistSystemConfig CreateConfig()
    {
        AssistSystemConfigT form = new()
        {
            Uid = "default",
            SimulationsToRun = 20,
            HelpLevels = [new() { Threshold = -1, GridIndex = 0.5f }],
        };
        FlatBufferBuilder builder = new(256);
        // Finish writes the root offset, so it must come before SizedByteArray, which copies out
        // the written part. The 256 is only a starting size; the builder grows.
        builder.Finish(AssistSystemConfig.Pack(builder, form).Value);
        return TableFile.Open<AssistSystemConfig>(builder.SizedByteArray());
    }
}
