using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Tilewind.Core.Extensions;

public static class StringExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? str) => string.IsNullOrEmpty(str);

    /// <summary>The number that all digits of the text make together.</summary>
    public static int GetIntNumber(this string? str)
    {
        int number = 0;
        foreach (char character in str ?? string.Empty)
        {
            int digit = CharUnicodeInfo.GetDecimalDigitValue(character);
            if (digit >= 0)
                number = unchecked((number * 10) + digit);
        }

        return number;
    }

    /// <summary>Returns the text before the first space.</summary>
    public static string GetFirstName(this string? fullname) => (fullname ?? string.Empty).Split(' ', 2)[0];

    /// <summary>The value with this name, in whatever letter case; an unknown name is an error.</summary>
    public static TEnum ToEnum<TEnum>(this string value)
        where TEnum : struct, Enum =>
        Enum.Parse<TEnum>(value, ignoreCase: true);

    public static string EscapeURL(this string url) => Uri.EscapeDataString(url);

    [return: NotNullIfNotNull(nameof(str))]
    public static string? RemoveDigits(this string? str) =>
        str is null ? null : string.Concat(str.Where(character => !char.IsDigit(character)));

    /// <summary>Returns the text before the first underscore.</summary>
    [return: NotNullIfNotNull(nameof(str))]
    public static string? RemoveVersion(this string? str) => str?.Split('_', 2)[0];

    public static string RemoveSpaces(this string str) =>
        string.Concat(str.Where(character => !char.IsWhiteSpace(character)));

    /// <summary>The number of characters outside of markup; the closing bracket of a tag counts as one.</summary>
    public static int GetLettersCount(this string str)
    {
        bool isInTag = false;
        int count = 0;

        foreach (char character in str)
        {
            isInTag = (isInTag || character == '<') && character != '>';
            if (!isInTag)
                count++;
        }

        return count;
    }

    public static string FirstCharToUpper(this string input)
    {
        ArgumentNullException.ThrowIfNull(input);
        if (input.Length == 0)
            throw new ArgumentException("input cannot be empty", nameof(input));

        return char.ToUpper(input[0], CultureInfo.CurrentCulture) + input[1..];
    }

    [return: NotNullIfNotNull(nameof(value))]
    public static string? Truncate(this string? value, int maxLength) =>
        string.IsNullOrEmpty(value) || value.Length <= maxLength ? value : value[..maxLength];
}
