/*
 * Tests Deque in three ways. A long random run does the same changes to a List and compares both
 * after each step, which covers contents and order. A second test pins down how the capacity
 * grows, and a table of faulty calls pins down the exception types and messages.
 */
using System.Collections;
using Tilewind.Core.Containers;

namespace Tilewind.Tests.Core.Containers;

public class DequeTests
{
    [Fact]
    public void Behaves_like_a_list_under_many_random_changes()
    {
        // The fixed seed makes a failure repeatable. The starting capacity of 1 forces the deque
        // to grow early.
        Random random = new(5);
        List<int> expected = [];
        Deque<int> deque = new(1);

        for (int step = 0; step < 20_000; step++)
        {
            // The place may equal Count, which is valid for inserting and for an empty range, but
            // not for RemoveAt; hence the guard on case 4.
            int place = random.Next(expected.Count + 1);
            // Keeps the range inside the list, as Next excludes its upper bound: with 10 items and
            // place 8 it draws below min(5, 3), so 0 to 2.
            int count = random.Next(Math.Min(5, expected.Count - place + 1));

            switch (random.Next(7))
            {
                case 0:
                    deque.AddToFront(step);
                    expected.Insert(0, step);
                    break;
                case 1:
                    deque.AddToBack(step);
                    expected.Add(step);
                    break;
                case 2:
                    deque.Insert(place, step);
                    expected.Insert(place, step);
                    break;
                case 3:
                    int[] items = [.. Enumerable.Range(step, random.Next(4))];
                    deque.InsertRange(place, items);
                    expected.InsertRange(place, items);
                    break;
                case 4 when place < expected.Count:
                    deque.RemoveAt(place);
                    expected.RemoveAt(place);
                    break;
                case 5:
                    deque.RemoveRange(place, count);
                    expected.RemoveRange(place, count);
                    break;
                case 6 when expected.Count > 30:
                    Assert.Equal(expected[0], deque.RemoveFromFront());
                    Assert.Equal(expected[^1], deque.RemoveFromBack());
                    expected.RemoveAt(0);
                    expected.RemoveAt(expected.Count - 1);
                    // Leaves 0 to 2 free slots, so the following additions soon meet a full
                    // buffer. The assignment itself has to carry the items over in order.
                    deque.Capacity = deque.Count + random.Next(3);
                    break;
            }

            Assert.Equal(expected, deque.ToArray());
        }
    }

    [Fact]
    public void Grows_twofold_or_to_exactly_what_is_needed()
    {
        // Single additions double the capacity, so the ninth item takes it from 8 to 16.
        Deque<int> grown = new();
        for (int i = 0; i < 9; i++)
            grown.AddToBack(i);

        Deque<int> filled = new();
        // Six items and five more need 11 places, and a range gets just these instead of a doubled
        // 16.
        filled.InsertRange(0, [1, 2, 3, 4, 5, 6]);
        filled.InsertRange(2, [1, 2, 3, 4, 5]);

        Assert.Equal((16, 11), (grown.Capacity, filled.Capacity));
        // An empty source still gets 8 places, any other here as many as it has items.
        Assert.Equal((8, 3), (new Deque<int>([]).Capacity, new Deque<int>([1, 2, 3]).Capacity));
    }

    /// <summary>
    /// Each entry holds a call, the exact exception type and the start of its message; the deque
    /// passed in has three items. Insert accepts index 3 as the end, so 4 is its first bad index,
    /// while RemoveAt already refuses 3. RemoveRange(2, 2) would need four items. On an empty deque
    /// GetLast fails as a look-up at index -1, but RemoveFromBack as an invalid operation.
    /// </summary>
    public static TheoryData<Action<Deque<int>>, Type, string> Faults => new()
    {
        { deque => deque.Insert(4, 0), typeof(ArgumentOutOfRangeException), "Invalid new index 4 for source length 3" },
        { deque => deque.RemoveAt(3), typeof(ArgumentOutOfRangeException), "Invalid existing index 3 for source length 3" },
        { deque => deque.RemoveRange(2, 2), typeof(ArgumentException), "Invalid offset (2) or count + (2) for source length 3" },
        { deque => deque.Capacity = 2, typeof(InvalidOperationException), "Capacity cannot be set to a value less than Count" },
        {
            deque => new Deque<int>().GetLast(),
            typeof(ArgumentOutOfRangeException),
            "Invalid existing index -1 for source length 0"
        },
        { deque => new Deque<int>().RemoveFromBack(), typeof(InvalidOperationException), "The deque is empty." },
        { deque => ((IList)deque).Add(null), typeof(ArgumentException), "Item is not of the correct type." },
        {
            deque => ((IList)deque).CopyTo(new string[3], 0),
            typeof(ArgumentException),
            "Destination array is of incorrect type."
        },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void Refuses_what_does_not_fit_and_stays_as_it_was(Action<Deque<int>> act, Type error, string message)
    {
        Deque<int> deque = new([1, 2, 3]);

        Exception? thrown = Record.Exception(() => act(deque));

        Assert.IsType(error, thrown);
        // Only the start is compared, because an ArgumentException may append the parameter name
        // to its message.
        Assert.StartsWith(message, thrown.Message);
        Assert.Equal([1, 2, 3], deque);
    }
}
