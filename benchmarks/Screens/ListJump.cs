using Engine.Loop;

namespace Tilewind.Benchmarks.Screens;

/// <summary>One frame in which a list of 1,000 entries jumps from one end to the other.</summary>
public sealed class ListJump : IBenchmark
{
    public string Name => "list-jump-ms";

    public double Measure(bool isShort)
    {
        using var list = new LongList();
        list.Frames.Stage.Loop.Presentation.Add(0, (_, _) => list.Scroll.SetContentNormalizedPosition(FrameTime.Frame % 2));
        return list.Frames.Measure(Name, isShort);
    }
}
