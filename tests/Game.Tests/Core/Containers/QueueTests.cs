/*
 * Tests three small ring-like containers: a queue that pushes out its oldest items, a buffer of
 * points and a loop that can be turned.
 */
using System.Numerics;
using Tilewind.Core.Containers;

namespace Tilewind.Tests.Core.Containers;

public class QueueTests
{
    /// <summary>
    /// With size 0 each item is pushed out as soon as it comes, and the empty queue still counts as
    /// full.
    /// </summary>
    [Theory]
    [InlineData(3, "2 3 4", "1")]
    [InlineData(0, "", "1 2 3 4")]
    public void Fixed_size_queue_reports_what_it_pushes_out(int size, string kept, string pushedOut)
    {
        List<int> dequeued = [];
        FixedSizeQueue<int> queue = new(size) { OnElementDequeued = dequeued.Add };
        for (int i = 1; i <= 4; i++)
            queue.Enqueue(i);

        Assert.Equal(kept, string.Join(' ', queue));
        Assert.Equal(pushedOut, string.Join(' ', dequeued));
        Assert.True(queue.IsFull);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(3)]
    public void Circular_buffer_gives_its_points_in_order(int count)
    {
        Vector2[] points = [.. Enumerable.Range(1, count).Select(i => new Vector2(i, i))];
        CircularBuffer buffer = new(3, points);

        Assert.Equal(points, buffer);
        Assert.Equal((count == 3, count == 0), (buffer.IsFull, buffer.IsEmpty));

        buffer.Clear();
        Assert.Empty(buffer);
    }

    /// <summary>
    /// RollUntil moves the front item to the back until the wanted one is in front, or until an
    /// item equal to the first is there again. ABC turns fully for D. ABAC goes over BACA to ACAB
    /// and stops there, as A is back in front.
    /// </summary>
    [Theory]
    [InlineData("ABC", 'C', true, "CAB")]
    [InlineData("ABC", 'D', false, "ABC")]
    [InlineData("ABAC", 'C', false, "ACAB")]
    public void Loop_deque_rolls_until_the_element_is_in_front(string elements, char wanted, bool isFound, string after)
    {
        LoopDeque<char> loop = new(elements);

        Assert.Equal(isFound, loop.RollUntil(wanted));
        Assert.Equal(after, string.Concat(loop));

        loop.RollClockwise();
        loop.RollCounterClockwise();
        Assert.Equal(after, string.Concat(loop));
    }
}
