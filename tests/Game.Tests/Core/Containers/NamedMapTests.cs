/*
 * Tests that NamedMap finds items by name, both those given at the start and those added later.
 */
using Tilewind.Core.Containers;

namespace Tilewind.Tests.Core.Containers;

public class NamedMapTests
{
    [Fact]
    public void Finds_items_by_name()
    {
        NamedMap<Item> map = new([new Item { Name = "b" }, new Item { Name = "a" }]);
        Item last = new() { Name = "c" };
        map.Add(last);

        Assert.Same(last, map.BinarySearch("c"));
        Assert.Equal("a", map.BinarySearch("a")?.Name);
        Assert.Null(map.BinarySearch("d")?.Name);
    }

    private sealed class Item
    {
        /// <summary>
        /// Item has no interface and the map gets no selector, so the look-up depends on this
        /// member being called Name.
        /// </summary>
        public string? Name;
    }
}
