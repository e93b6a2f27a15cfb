/*
 * Tests the helpers for sequences and lists: random picks, searches, a stable sort, quick removal
 * and conversion to text or enum values. Random picks are drawn many times and judged by range or
 * by the set of results, as no seed is given. Several helpers are called through their class name,
 * since List or LINQ has methods of the same name.
 */
using Engine.Testing;
using Tilewind.Core.Extensions;

namespace Tilewind.Tests.Core.Extensions;

public class EnumerableExtensionsTests
{
    /// <summary>
    /// Looks at the length alone, so different texts of equal length tie.
    /// </summary>
    private static readonly IComparer<string> s_byLength = Comparer<string>.Create((x, y) => x.Length.CompareTo(y.Length));

    [Fact]
    public void Picks_only_what_has_weight()
    {
        string[] items = ["never", "seldom", "often"];
        Func<string, float> weight = item => item switch { "never" => 0, "seldom" => 1, _ => 9 };

        ILookup<string?, int> picks = Enumerable.Range(0, 500).ToLookup(_ => items.GetRandomItemByWeight(weight));

        Assert.Empty(picks["never"]);
        // A weight of 1 out of 10 makes about 50 of 500 picks; the range is wide enough that
        // chance hardly ever leaves it.
        Assert.InRange(picks["seldom"].Count(), 20, 90);
        // When no weight is usable, be it all 0 or NaN, there is no pick and the result is null.
        Assert.Null(items.GetRandomItemByWeight(_ => 0));
        Assert.Null(items.GetRandomItemByWeight(_ => float.NaN));
    }

    [Fact]
    public void Picks_every_item_of_a_plain_sequence()
    {
        // A filtered sequence has neither a count nor an index, so the pick has to work by walking
        // it.
        IEnumerable<int> items = Enumerable.Range(1, 9).Where(number => number % 3 == 0);

        Assert.Equal([3, 6, 9], Enumerable.Range(0, 100).Select(_ => items.GetRandomItem()).Distinct().Order());
        Assert.Equal(0, items.Where(number => number > 9).GetRandomItem());
    }

    [Fact]
    public void Searches_pass_over_nulls()
    {
        IEnumerable<string?> items = [null, "a", "b"];

        // Nulls are passed over but still counted, so a is at 1. Null itself cannot be searched
        // for and gives -1.
        Assert.Equal(1, EnumerableExtensions.IndexOf(items, "a"));
        Assert.Equal(2, EnumerableExtensions.IndexOf(items, item => item == "b"));
        Assert.Equal(-1, EnumerableExtensions.IndexOf(items, (string?)null));
    }

    [Fact]
    public void Best_item_is_the_first_of_equals()
    {
        string[] items = ["abc", "d", "e", "fgh"];

        Assert.Equal("d", EnumerableExtensions.MinBy(items, item => item.Length));
        Assert.Equal("abc", EnumerableExtensions.MaxBy(items, item => item.Length));
        Assert.Throws<InvalidOperationException>(() => EnumerableExtensions.MinBy(Array.Empty<string>(), item => item.Length));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(8)]
    [InlineData(100)]
    [InlineData(3000)]
    public void Sort_keeps_the_order_of_equal_items(int count)
    {
        Random random = new(count);
        // Ten keys give many ties, and Place tells tied items apart. The comparer ignores Place,
        // so a sort that is not stable would show against OrderBy, which is.
        List<(int Key, int Place)> list = [.. Enumerable.Range(0, count).Select(i => (random.Next(10), i))];
        List<(int Key, int Place)> expected = [.. list.OrderBy(item => item.Key)];

        list.TimSort(Comparer<(int Key, int Place)>.Create((x, y) => x.Key.CompareTo(y.Key)));

        Assert.Equal(expected, list);
    }

    [Fact]
    public void Finds_the_very_object_among_equals()
    {
        List<string> list = ["a", "bb", "cc", "dd", "ee", "fff"];

        foreach (string item in list)
            Assert.Equal(list.IndexOf(item), list.BinarySearchReference(item, s_byLength));

        // Exactly -1 means that ties exist but not this object; a lower value means that nothing
        // ties.
        Assert.Equal(-1, list.BinarySearchReference("xx", s_byLength));
        Assert.True(list.BinarySearchReference("xxxx", s_byLength) < -1);
    }

    [Fact]
    public void Swap_back_puts_the_last_item_into_the_gap()
    {
        List<string> list = ["a", "b", "c", "d"];
        // Moves d into the gap, giving a, d, c. The removal at 2 then hits the last item, which
        // needs no move.
        list.RemoveSwapBack("b");
        list.RemoveSwapBack("missing");
        list.RemoveAtSwapBack(2);

        Assert.Equal(["a", "d"], list);
        Assert.Throws<IndexOutOfRangeException>(() => list.RemoveAtSwapBack(2));
    }

    [Fact]
    public void Text_numbers_what_is_there()
    {
        string?[] items = ["a", null, "b"];

        // Nulls get a line but no number, and the row count leaves them out.
        Assert.Equal("Items [rows: 2]\n1: a\nnull\n2: b", items.ToText("Items").ReplaceLineEndings("\n"));
        Assert.Equal("H [rows: 0]", Array.Empty<string>().ToText("H"));
    }

    [Theory]
    [InlineData("Friday", false, DayOfWeek.Friday)]
    [InlineData(" 2 ", false, DayOfWeek.Tuesday)]
    [InlineData("friday", false, DayOfWeek.Sunday)]
    [InlineData("friday", true, DayOfWeek.Friday)]
    [InlineData("", false, DayOfWeek.Sunday)]
    public void Unknown_names_give_the_zero_value(string text, bool ignoreCase, DayOfWeek expected)
    {
        using TestStage stage = new();

        Assert.Equal(expected, text.TryParseToEnum<DayOfWeek>(ignoreCase));
        // Only the empty text is logged as an error; an unknown name quietly becomes Sunday, the
        // value 0.
        Assert.Equal(text.Length == 0 ? 1 : 0, stage.Errors.Count);
    }
}
