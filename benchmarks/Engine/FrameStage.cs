/*
 * Joins a test stage with a painter that drops its input, so that a benchmark can build a scene on
 * Stage and then call Measure. Painting is hooked into the loop by the constructor and thus
 * happens within each step. Measure warms up, checks for errors and only then starts to count.
 */
using Engine.Testing;

namespace Tilewind.Benchmarks.Engine;

/// <summary>Runs frames of a scene, drawing included, and knows what they cost.</summary>
internal sealed class FrameStage : IDisposable
{
    private const int WarmUpFrames = 300;

    private readonly TestStage _stage = new();
    private readonly SilentPainter _painter = new();

    public FrameStage()
    {
        _stage.Loop.Presentation.Add(0, (_, _) => _stage.Loop.DrawList.Paint(_painter));
    }

    public TestStage Stage => _stage;

    /// <summary>Returns the fastest frame's time in milliseconds, and prints how much the frames allocate.</summary>
    public double Measure(string name, bool isShort)
    {
        _stage.Step(isShort ? 1 : WarmUpFrames);
        if (_stage.Errors.Count > 0)
            throw new InvalidOperationException(_stage.Errors[0]);

        int frames = 0;
        long before = GC.GetAllocatedBytesForCurrentThread();
        double milliseconds = Fastest.Microseconds(
            () =>
            {
                _stage.Step();
                frames++;
            },
            isShort) / 1000;
        // The timer calls its action at least once, so the divisor is never zero.
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / frames;
        if (!isShort)
        {
            // The painter's count has grown since the first frame, warm-up included, so it is
            // divided by all frames of the loop.
            int corners = _painter.VertexCount / _stage.Loop.Frame;
            Console.WriteLine($"{name}: {bytes} bytes allocated and {corners} corners drawn by a frame");
        }

        return milliseconds;
    }

    public void Dispose() => _stage.Dispose();
}
