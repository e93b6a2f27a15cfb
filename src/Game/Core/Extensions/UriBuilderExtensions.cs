/*
 * Writes a dictionary into the query of an address and reads it back. Keys and values are escaped
 * on the way out and unescaped on the way in. Types don't survive the trip: the number 5 comes
 * back as the text "5".
 */
using System.Globalization;

namespace Tilewind.Core.Extensions;

/// <summary>Queries of addresses as dictionaries.</summary>
public static class UriBuilderExtensions
{
    public static void SetQueryStringFromDictionary(this UriBuilder uriBuilder, IDictionary<string, object> query) =>
        uriBuilder.Query = string.Join('&', query.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={EscapedText(pair.Value)}"));

    public static Dictionary<string, object> GetDictionaryFromQueryString(this UriBuilder uriBuilder) =>
        GetDictionaryFromQueryString(uriBuilder.Query);

    /// <summary>The texts of a query that starts with a question mark; the first of equal keys wins.</summary>
    public static Dictionary<string, object> GetDictionaryFromQueryString(string? uriQuery)
    {
        Dictionary<string, object> query = [];
        // Shorter than two characters means empty or a lone question mark, so there is nothing to
        // read.
        if (uriQuery is null || uriQuery.Length < 2)
            return query;

        foreach (string piece in uriQuery[1..].Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = piece.Split('=');
            // Unescaping only after both splits keeps an escaped & or = inside its key or value.
            string key = Uri.UnescapeDataString(parts[0]);
            string value = parts.Length > 1 ? Uri.UnescapeDataString(parts[1]) : string.Empty;

            if (!query.TryAdd(key, value))
                EngineLog.Error($"Argument {key} exists multiple times in the url");
        }

        return query;
    }

    /// <summary>
    /// The invariant culture keeps 1.5 written with a point on any device; null becomes an empty
    /// text.
    /// </summary>
    private static string EscapedText(object value) =>
        Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture) ?? string.Empty);
}
