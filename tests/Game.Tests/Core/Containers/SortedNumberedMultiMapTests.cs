/*
 * Tests SortedNumberedMultiMap, which keeps lists of items under ascending numbers. Most tests
 * build a map with the helper Map and compare it as one line from Text, such as "2:b 5:a,c", so
 * numbers, items and their order are checked together. Others look at shared lists, empty lists,
 * allocations and changes during a walk.
 */
using Tilewind.Core.Containers;

namespace Tilewind.Tests.Core.Containers;

public class SortedNumberedMultiMapTests
{
    [Fact]
    public void Keeps_numbers_ascending_and_items_in_order()
    {
        SortedNumberedMultiMap<string> map = Map((5, "a"), (2, "b"), (5, "c"));

        Assert.Equal("2:b 5:a,c", Text(map));
        Assert.Equal([2, 5], map.Numbers);
        // Both levels run backwards: first the list of 5 from its end, c and a, then the list of
        // 2.
        Assert.Equal(["c", "a", "b"], map.ReversedElements);
        Assert.Equal((2, 5), (map.MinNumber, map.MaxNumber));
        Assert.True(map.GetFromNumber(5, out List<string>? own));
        Assert.False(map.GetFromNumber(3, out _));
        Assert.False(map.GetFromNumber(6, out _));

        // The list handed out is the map's own, so this adds to the map. The new string below is
        // another object, so ContainsAt has to compare by value.
        own.Add("d");
        Assert.True(map.ContainsAt(5, new string(['d'])));
    }

    [Fact]
    public void Empty_map_answers_and_bears_every_call()
    {
        SortedNumberedMultiMap<string> map = new();
        map.Shift();
        map.Remove(0);
        map.RemoveEmptyCollections();

        // Without entries both bounds are 0, so NotEmpty is what tells this apart from a map
        // holding number 0.
        Assert.Equal((0, 0, false), (map.MinNumber, map.MaxNumber, map.NotEmpty));
        Assert.False(map.GetFromNumber(0, out _));
    }

    [Fact]
    public void Copy_shares_lists_but_not_entries()
    {
        SortedNumberedMultiMap<string> map = Map((1, "a"));
        SortedNumberedMultiMap<string> copy = new(map);
        // Number 1 exists in both maps with the same list, so b shows up in the first map too.
        // Number 0 becomes a new entry of the copy alone.
        copy.Add(1, "b");
        copy.Add(0, "c");
        Assert.Equal("1:a,b", Text(map));

        // Here the list of 1 is appended to itself, which must end after the two items it had.
        copy.Append(map);
        Assert.Equal("0:c 1:a,b,a,b", Text(copy));
    }

    [Fact]
    public void Shift_drops_what_falls_below_zero()
    {
        SortedNumberedMultiMap<string> map = Map((0, "x"), (1, "y"), (3, "z"));
        // Lowers each number by one: 0 would become -1 and goes with its items, 3 becomes 2.
        map.Shift();
        Assert.Equal("0:y 2:z", Text(map));
    }

    [Fact]
    public void Empty_lists_stay_until_removed()
    {
        SortedNumberedMultiMap<string> map = Map((4, "x"));
        // Number 4 already has a list, yet this makes a second entry for it. Adding y then reaches
        // both, which explains the two y and the two 4 below.
        map.AddEmptyListToNumber(4);
        map.AddEmptyListToNumber(2);
        map.Add(4, "y");
        map.RemoveEmptyCollections();

        Assert.Equal(["x", "y", "y"], map.ReversedElements.Order());
        Assert.Equal([4, 4], map.Numbers);
    }

    [Fact]
    public void Adding_allocates_nothing_once_the_lists_have_grown()
    {
        SortedNumberedMultiMap<string> map = new();
        for (int number = 0; number < 20; number++)
            map.AddEmptyListToNumber(number).Capacity = 10;

        // A first call gets one-time allocations out of the way before the bytes are read. The
        // lists have room for 10 items and get two at most, so none grows.
        map.Add(7, "warm");
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int number = 0; number < 20; number++)
            map.Add(number, "item");

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// Number 1 adds to the existing list and 2 makes a new entry; both must end the walk.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Walk_ends_with_an_error_when_something_is_added(int number)
    {
        SortedNumberedMultiMap<string> map = Map((1, "a"));
        Assert.Throws<InvalidOperationException>(() =>
        {
            foreach ((int _, List<string> _) in map)
                map.Add(number, "b");
        });
    }

    private static SortedNumberedMultiMap<string> Map(params (int Number, string Item)[] entries)
    {
        SortedNumberedMultiMap<string> map = new();
        foreach ((int number, string item) in entries)
            map.Add(number, item);

        return map;
    }

    private static string Text<T>(SortedNumberedMultiMap<T> map, Func<T, string?>? name = null)
        where T : class
    {
        name ??= item => item.ToString();
        return string.Join(' ', map.Select(entry => $"{entry.Number}:{string.Join(',', entry.Items.Select(name))}"));
    }
}
