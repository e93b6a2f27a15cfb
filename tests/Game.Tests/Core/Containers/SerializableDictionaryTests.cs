/*
 * Tests the step between the dictionary and the two lists, keys and values, that stand for it when
 * serialized.
 */
using Tilewind.Core.Containers;

namespace Tilewind.Tests.Core.Containers;

public class SerializableDictionaryTests
{
    [Fact]
    public void Keys_and_values_stay_in_pairs()
    {
        SerializableDictionary<string, int> dictionary = new() { ["a"] = 1, ["b"] = 2, ["c"] = 1 };
        dictionary["b"] = 3;
        dictionary.OnBeforeSerialize();
        // Removed after the lists were written: the pair must not come back from them, and c must
        // keep its own value.
        dictionary.Remove("a");
        dictionary.OnAfterDeserialize();

        Assert.Equal("b3 c1", string.Join(' ', dictionary.Select(pair => pair.Key + pair.Value)));
    }

    [Fact]
    public void Lists_of_different_length_give_what_is_whole()
    {
        SerializableDictionary<string, int> dictionary = new();
        dictionary.keys.AddRange(["a", "b", "c"]);
        // The third key has no value, so it is left out without an exception.
        dictionary.values.AddRange([1, 2]);
        dictionary.OnAfterDeserialize();

        Assert.Equal(["a", "b"], dictionary.Keys);
    }
}
