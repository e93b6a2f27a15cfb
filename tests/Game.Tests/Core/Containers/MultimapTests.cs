/*
 * Tests when a Multimap lets go of a key: Remove drops it with its last value, while RemoveRange
 * and ClearLists leave an empty list behind.
 */
using Tilewind.Core.Containers;

namespace Tilewind.Tests.Core.Containers;

public class MultimapTests
{
    [Fact]
    public void Removing_the_last_value_drops_the_key()
    {
        Multimap<string, int> map = new();
        map.Add("a", 1);
        map.Add("a", 1);

        // Equal values are kept twice and removed one at a time; removing the absent 7 changes
        // nothing.
        map.Remove("a", 1);
        map.Remove("a", 7);
        Assert.Equal(1, map.GetCountFor("a"));

        map.Remove("a", 1);
        Assert.False(map.ContainsKey("a"));
        Assert.Null(map.GetValues("a"));
    }

    [Fact]
    public void Emptied_keys_stay_until_a_value_is_removed_everywhere()
    {
        Multimap<string, int> map = new();
        map.Add("a", 1);
        map.Add("b", 2);
        map.Add("b", 3);
        map.Add("c", 2);

        map.RemoveRange("a", 0, 1);
        Assert.Equal((3, 3), (map.Count, map.ValuesCount));

        // Takes 2 out of b and c. It drops c, now empty, and also a, which was emptied before.
        map.RemoveFromEverywhere(2);
        Assert.Equal(["b"], map.Keys);
        Assert.Equal([3], map.AllValues);

        map.ClearLists();
        Assert.Equal((1, 0), (map.Count, map.ValuesCount));
    }
}
