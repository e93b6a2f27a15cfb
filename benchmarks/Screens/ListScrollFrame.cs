/*
 * Scrolls a LongList by one wheel step in each frame and compares the number of rows before and
 * after.
 */
using Tilewind.Ui.Lists;

namespace Tilewind.Benchmarks.Screens;

/// <summary>One frame in which a list of 1,000 entries scrolls by a whole row. Fails if that creates a row.</summary>
public sealed class ListScrollFrame : IBenchmark
{
    public string Name => "list-scroll-frame-ms";

    public double Measure(bool isShort)
    {
        using var list = new LongList();
        LoopScroll scroll = list.Scroll;
        int rows = CountRows(scroll);
        float way = scroll.WheelStep;
        list.Frames.Stage.Loop.Presentation.Add(0, (_, _) =>
        {
            // Past either end, the step takes the sign opposite to the offset, so a positive
            // offset makes it negative and the list turns back.
            way = scroll.CalcContentOutOfBoundsOffset() is var beyond and not 0 ? -MathF.CopySign(way, beyond) : way;
            scroll.contentPosition += way;
        });

        double milliseconds = list.Frames.Measure(Name, isShort);
        return CountRows(scroll) == rows ? milliseconds : throw new InvalidOperationException("Scrolling created rows");
    }

    /// <summary>
    /// Counts pooled rows as well, so a row that moves between list and pool does not change the
    /// sum.
    /// </summary>
    private static int CountRows(LoopScroll scroll) =>
        scroll.content.Children.Count + SimpleGOPool.Instance.Transform.Children.Sum(holder => holder.Children.Count);
}
