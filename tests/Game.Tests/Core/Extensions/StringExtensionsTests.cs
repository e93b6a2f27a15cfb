/*
 * Pins down the small text helpers by example and sends query values into an address and back.
 * Text flattens a dictionary into one line, so that keys, values and their order are compared at
 * once.
 */
using Engine.Testing;
using Tilewind.Core.Extensions;

namespace Tilewind.Tests.Core.Extensions;

public class StringExtensionsTests
{
    [Fact]
    public void Parts_of_texts()
    {
        // Digits are gathered across the letters between them, not just from the first run.
        Assert.Equal(123, "a1b2c3".GetIntNumber());
        // The cut is at the first space, so a leading space leaves an empty name.
        Assert.Equal(("Ann", "Ann", ""), ("Ann Lee".GetFirstName(), "Ann".GetFirstName(), " Ann".GetFirstName()));
        Assert.Equal(("race", "race", "racev"), ("race_v2".RemoveVersion(), "race2024".RemoveDigits(), " race v".RemoveSpaces()));
        Assert.Equal(("abc", "ab"), ("abcdef".Truncate(3), "ab".Truncate(3)));
        // Letters inside tags count too: b, h, i and b make 4.
        Assert.Equal(4, "<b>hi</b>".GetLettersCount());
        Assert.Equal("Écu", "écu".FirstCharToUpper());
    }

    [Fact]
    public void Queries_survive_the_way_through_an_address()
    {
        using TestStage stage = new();
        UriBuilder address = new("https://example.com/path");
        // The value of c holds & and =, which would split into a further key d if they weren't
        // escaped.
        address.SetQueryStringFromDictionary(new Dictionary<string, object> { ["a"] = "x y", ["b"] = 2, ["c"] = "1&d=2" });

        Assert.Equal("?a=x%20y&b=2&c=1%26d%3D2", address.Query);
        Assert.Equal("a:x y b:2 c:1&d=2", Text(address.GetDictionaryFromQueryString()));
        // The first value of a repeated key wins, and a key without = gets an empty value.
        Assert.Equal("a:1 b:", Text(UriBuilderExtensions.GetDictionaryFromQueryString("?a=1&a=2&b")));
        Assert.Single(stage.Errors);
        Assert.Empty(UriBuilderExtensions.GetDictionaryFromQueryString("?"));
    }

    private static string Text(Dictionary<string, object> query) =>
        string.Join(' ', query.Select(pair => $"{pair.Key}:{pair.Value}"));
}
