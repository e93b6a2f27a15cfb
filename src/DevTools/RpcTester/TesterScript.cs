namespace Tilewind.DevTools.RpcTester;

/// <summary>
/// The commands that every user of a script sends: the initial sequence once, then the loop sequence repeatedly.
/// </summary>
internal sealed class TesterScript
{
    public List<string>? UserIds { get; set; }

    public List<TesterCommand> InitialSequence { get; set; } = [];

    public InitialSequenceParams InitialSequenceParams { get; set; } = new();

    public List<TesterCommand> LoopSequence { get; set; } = [];

    public LoopSequenceParams LoopSequenceParams { get; set; } = new();

    public int CommandsPerUser => InitialSequence.Count + (LoopSequence.Count * Math.Max(0, LoopSequenceParams.NumberOfSteps));
}
