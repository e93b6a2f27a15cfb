/*
 * Tests the helpers for lists: moving, shuffling, comparing regardless of order and choosing by
 * comparison. Equality counts how often an item occurs, and lists that are equal must also give
 * the same hash.
 */
using Tilewind.Core.Extensions;

namespace Tilewind.Tests.Core.Extensions;

public class ListExtensionsTests
{
    /// <summary>
    /// The target index refers to the list before the move: putting A in front of C (2) leaves it
    /// at 1, since its removal shifts C. A target beyond the end means the end. A move onto itself
    /// or from an invalid index gives -1 and changes nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 1, "BACD")]
    [InlineData(2, 0, 0, "CABD")]
    [InlineData(1, 10, 3, "ACDB")]
    [InlineData(2, 2, -1, "ABCD")]
    [InlineData(4, 0, -1, "ABCD")]
    public void Moves_an_item_in_front_of_another(int from, int to, int place, string after)
    {
        List<char> list = [.. "ABCD"];

        Assert.Equal(place, list.MoveFromTo(from, to));
        Assert.Equal(after, string.Concat(list));
    }

    [Fact]
    public void Seeded_shuffle_is_the_same_for_everybody_and_moves_all()
    {
        List<int> list = [.. Enumerable.Range(0, 10)];
        list.Shuffle(42);

        // Pins the exact order for this seed. Another algorithm or another number of draws would
        // break it.
        Assert.Equal([9, 5, 4, 2, 8, 7, 3, 0, 1, 6], list);
    }

    [Fact]
    public void Shuffle_loses_nothing()
    {
        List<int> list = [.. Enumerable.Range(0, 50)];
        list.Shuffle();

        Assert.NotEqual(Enumerable.Range(0, 50), list);
        Assert.Equal(Enumerable.Range(0, 50), list.Order());
    }

    /// <summary>
    /// 122 and 112 hold the same values in different numbers, so they differ. A null list equals
    /// another null list but not an empty one.
    /// </summary>
    [Theory]
    [InlineData("122", "212", true)]
    [InlineData("122", "112", false)]
    [InlineData("", "", true)]
    [InlineData("1 ", " 1", true)]
    [InlineData(null, "", false)]
    [InlineData(null, null, true)]
    public void Lists_with_the_same_items_are_equal_and_hash_alike(string? one, string? other, bool areEqual)
    {
        List<string?>? list1 = Items(one);
        List<string?>? list2 = Items(other);

        Assert.Equal(areEqual, list1.SafeEqualsBasedOnItems(list2));
        if (areEqual)
            Assert.Equal(list1.HashBasedOnItems(), list2.HashBasedOnItems());
    }

    [Fact]
    public void First_of_the_best_items_wins()
    {
        string[] list = ["aaa", "b", "ccc", "d"];

        Assert.Equal("aaa", list.WithMaxValue((x, y) => x.Length - y.Length));
        Assert.Equal("b", list.WithMinValue((x, y) => x.Length - y.Length));
        // Adds up the results for neighbouring pairs: 3 + 1, 1 + 3 and 3 + 1.
        Assert.Equal(4 + 4 + 4, list.SumBetween((x, y) => x.Length + y.Length));
        Assert.Throws<ArgumentException>(() => Array.Empty<string>().WithMaxValue((x, y) => 0));
    }

    // A blank stands for a missing item.
    private static List<string?>? Items(string? letters) =>
        letters?.Select(letter => letter == ' ' ? null : letter.ToString()).ToList();
}
