/*
 * Checks an address in two passes. Domain first finds the part after the @, which ToAsciiDomain
 * rewrites in ASCII, because NamedDomain accepts only ASCII letters and digits. Address then has
 * to match the whole result.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Tilewind.Core.Text;

public static partial class RegexUtilities
{
    private const int DomainTimeoutMilliseconds = 200;
    private const int AddressTimeoutMilliseconds = 250;

    private const string QuotedName = """
        ".+?(?<!\\)"
        """;

    /// <summary>
    /// Starts and ends with a letter or digit and has no two dots in a row: "a.b" passes, "a..b"
    /// and "a." do not.
    /// </summary>
    private const string PlainName = @"[0-9a-z](\.(?!\.)|[-!#$%&'*+/=?^`{}|~\w])*(?<=[0-9a-z])";
    private const string NumericDomain = @"\[(\d{1,3}\.){3}\d{1,3}\]";
    /// <summary>
    /// The last label has 2 to 24 characters: one, up to 22, and one more.
    /// </summary>
    private const string NamedDomain = @"([0-9a-z][-0-9a-z]*\.)+[0-9a-z][-0-9a-z]{0,22}[0-9a-z]";

    /// <summary>Whether the text has the form of an e-mail address. A check that times out counts as false.</summary>
    public static bool IsValidEmail(string? email)
    {
        if (string.IsNullOrWhiteSpace(email))
            return false;

        // GetAscii throws ArgumentException for a domain that it cannot convert, which therefore
        // counts as an invalid address.
        try
        {
            return Address.IsMatch(Domain.Replace(email, ToAsciiDomain));
        }
        catch (Exception failure) when (failure is RegexMatchTimeoutException or ArgumentException)
        {
            return false;
        }
    }

    [GeneratedRegex("@(.+)$", RegexOptions.None, DomainTimeoutMilliseconds)]
    private static partial Regex Domain { get; }

    [GeneratedRegex(
        $"^({QuotedName}|{PlainName})@({NumericDomain}|{NamedDomain})$",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant,
        AddressTimeoutMilliseconds)]
    private static partial Regex Address { get; }

    private static string ToAsciiDomain(Match domain) => "@" + new IdnMapping().GetAscii(domain.Groups[1].Value);
}
