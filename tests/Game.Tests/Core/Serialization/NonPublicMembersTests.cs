/*
 * Serializes two nested classes with the resolver for non-public members and compares the whole
 * text, so the order of members counts as well.
 */
using System.Text.Json;
using Tilewind.Core.Serialization;

namespace Tilewind.Tests.Core.Serialization;

public class NonPublicMembersTests
{
    [Fact]
    public void Private_numbers_and_properties_are_written_too()
    {
        JsonSerializerOptions options =
            new(GameJson.Options) { TypeInfoResolver = new IncludeNonPublicMembersContractResolver() };

        string json = JsonSerializer.Serialize(new Outer(), options);

        // Public properties come first, then private number fields, then private properties. The
        // private string field _text is left out, and the nested object follows the same rules.
        Assert.Equal("""{"Shown":1,"Inside":{"Text":"x","_inner":4},"_number":2,"Hidden":"h"}""", json);
    }

    private sealed class Outer
    {
        private readonly int _number = 2;
        private readonly string _text = "not written";

        public int Shown => _number - 1;

        public Inner Inside { get; } = new();

        private string Hidden => _text[..0] + "h";
    }

    private sealed class Inner
    {
        private readonly short _inner = 4;

        public string Text => new('x', _inner / 4);
    }
}
