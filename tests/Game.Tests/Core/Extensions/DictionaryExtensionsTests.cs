/*
 * Tests the helpers for dictionaries: forgiving look-ups, counters, comparison by content and the
 * reading of loosely typed properties. Most tests need nothing but the dictionaries; the one on
 * properties runs on a TestStage, because values that cannot be converted are reported as logged
 * errors instead of exceptions.
 */
using Engine.Testing;
using Tilewind.Core.Extensions;

namespace Tilewind.Tests.Core.Extensions;

public class DictionaryExtensionsTests
{
    [Fact]
    public void Look_ups_never_fail()
    {
        Dictionary<string, int> counts = new() { ["a"] = 1 };
        int misses = 0;

        Assert.Equal(1, counts.GetSafe("a"));
        // An ordinary look-up throws on a null key; GetSafe gives the default, and does so on a
        // null dictionary too.
        Assert.Equal(0, counts.GetSafe(null));
        Assert.Equal(0, ((Dictionary<string, int>?)null).GetSafe("a"));
        // The callback runs on a miss only, so of these two calls just the one for b counts.
        Assert.Equal(1, counts.Get("a", 7, () => misses++));
        Assert.Equal(7, counts.Get("b", 7, () => misses++));
        Assert.Equal(1, misses);
    }

    [Fact]
    public void New_values_are_stored_only_when_asked_for()
    {
        Dictionary<int, List<int>> lists = [];

        // GetOrCreate hands out a new list without storing it, so what is added to that list is
        // lost to the dictionary. GetOrNew stores the list and returns the same one next time.
        Assert.NotSame(lists.GetOrCreate(1), lists.GetOrCreate(1));
        Assert.Empty(lists);
        Assert.Same(lists.GetOrNew(1), lists.GetOrNew(1));
    }

    [Fact]
    public void Counters_are_added_up()
    {
        Dictionary<string, int> target = new() { ["a"] = 1 };
        target.Absorb(new Dictionary<string, int> { ["a"] = 2, ["b"] = 3 });
        Assert.Equal("a3 b3", string.Join(' ', target.Select(pair => pair.Key + pair.Value)));

        // b would fall to 3 - 9 = -6 and is dropped, and c, which the target lacks, is not entered
        // as a negative count.
        target.SubtractOther(new Dictionary<string, int> { ["b"] = 9, ["c"] = 1 });
        Assert.Equal(["a"], target.Keys);
    }

    [Fact]
    public void Dictionaries_in_another_order_are_equal_and_hash_alike()
    {
        Dictionary<string, int?> one = new() { ["a"] = 1, ["b"] = null };
        Dictionary<string, int?> other = new() { ["b"] = null, ["a"] = 1 };

        Assert.True(one.SafeEqualsBasedOnItems(other));
        // Entries may come in any order, so the hash must not depend on it. Null values have to be
        // bearable here as well.
        Assert.Equal(one.HashBasedOnItems(), other.HashBasedOnItems());

        other["a"] = 2;
        Assert.False(one.SafeEqualsBasedOnItems(other));
        Assert.False(one.SafeEqualsBasedOnItems(null));
    }

    [Fact]
    public void Properties_of_the_wrong_kind_are_reported_and_neutral()
    {
        using TestStage stage = new();
        Dictionary<string, object?> properties = new()
        {
            ["flag"] = "TRUE",
            ["number"] = " 42 ",
            ["fraction"] = 4.2,
            ["nothing"] = null,
        };

        // Texts are converted leniently: case does not matter for a flag, nor do spaces around a
        // number.
        Assert.True(properties.GetBoolProperty("flag"));
        Assert.Equal(42, properties.GetIntProperty("number"));
        Assert.Equal("4.2", properties.GetStringProperty("fraction"));
        // A null value counts as absent and gives 0 without an error, unlike 4.2 below, which is
        // no whole number and is reported.
        Assert.Equal(0, properties.GetIntProperty("nothing"));
        Assert.False(properties.HasStringProperty("nothing"));
        Assert.Empty(stage.Errors);

        Assert.Equal(0, properties.GetIntProperty("fraction"));
        Assert.Contains("Couldn't cast property: fraction to int because of ", Assert.Single(stage.Errors));
    }

    [Fact]
    public void Nulls_become_empty_texts_at_every_depth()
    {
        Dictionary<string, object?> inner = new() { ["x"] = null };
        Dictionary<string, object?> outer = new() { ["inner"] = inner, ["y"] = null, ["z"] = 5 };
        // Works in place and goes down into nested dictionaries: inner itself is changed, and
        // values such as 5 stay.
        outer.ConvertNullsToEmptyStrings();

        Assert.Equal((string.Empty, string.Empty, 5), (inner["x"], outer["y"], outer["z"]));
    }
}
