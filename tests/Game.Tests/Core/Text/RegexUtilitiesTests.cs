/*
 * Checks by example which texts count as e-mail addresses.
 */
using Tilewind.Core.Text;

namespace Tilewind.Tests.Core.Text;

public class RegexUtilitiesTests
{
    /// <summary>
    /// Quoted names, numeric hosts in brackets and domains with non-ASCII letters pass. Dots at
    /// either end of the name or doubled, a second @, a domain without a dot and a last part of one
    /// letter don't.
    /// </summary>
    [Theory]
    [InlineData("ann.lee@example.com", true)]
    [InlineData("Ann+news@Example.CO", true)]
    [InlineData("\"ann lee\"@example.com", true)]
    [InlineData("ann@[192.168.0.1]", true)]
    [InlineData("ann@bücher.example", true)]
    [InlineData("ann..lee@example.com", false)]
    [InlineData(".ann@example.com", false)]
    [InlineData("ann.@example.com", false)]
    [InlineData("ann@example.c", false)]
    [InlineData("ann@example", false)]
    [InlineData("ann@lee@example.com", false)]
    [InlineData("ann", false)]
    [InlineData("  ", false)]
    public void Tells_addresses_from_other_texts(string text, bool isAddress) =>
        Assert.Equal(isAddress, RegexUtilities.IsValidEmail(text));
}
