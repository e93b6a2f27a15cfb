/*
 * Tests that a Factory keeps one constructor per key and how it answers calls that do not fit it.
 */
using Tilewind.Core.Containers;

namespace Tilewind.Tests.Core.Containers;

public class FactoryTests
{
    [Fact]
    public void Last_constructor_of_a_key_makes_its_objects()
    {
        Factory<int, string> factory = new();
        factory.Register<string, string>(1, (first, second) => first + second);
        Assert.Equal("ab", factory.Create(1, "a", "b"));

        // Replaces the constructor with two parameters under the same key.
        factory.Register<string>(1, text => text ?? "nothing");
        Assert.Equal("a", factory.Create(1, "a"));
        // The number is no string, so the constructor receives null and falls back to its own
        // text.
        Assert.Equal("nothing", factory.Create(1, 5));
        Assert.Null(factory.Create(2, "a"));

        Exception? failure = Record.Exception(() => factory.Create(1, "a", "b"));
        Assert.Equal("FactoryElement1`2 resolver doesn't handle this method", failure?.Message);
    }
}
