using System.Globalization;

namespace Tilewind.Ui.Localization;

/// <summary>Writes the form of a word that a number needs: "{0} {0:day|days}".</summary>
/// <remarks>
/// The forms follow the plural categories of the Unicode CLDR. Polish, Russian and Ukrainian have one, few and many; Chinese,
/// Japanese and Korean have a single form; the other languages have one and other. The last form stands for those that a text
/// leaves out, and for what is no whole number.
/// </remarks>
public sealed class PluralFormat(string languageCode) : IFormatProvider, ICustomFormatter
{
    private const char Separator = '|';

    private const int One = 0;
    private const int Few = 1;
    private const int Many = 2;
    private const int Other = 1;

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (format is null || !format.Contains(Separator))
            return arg is IFormattable value ? value.ToString(format, CultureInfo.CurrentCulture) : arg?.ToString() ?? "";

        string[] forms = format.Split(Separator);
        string written = Convert.ToString(arg, CultureInfo.CurrentCulture) ?? "";
        bool isWhole = long.TryParse(written, NumberStyles.Number, CultureInfo.CurrentCulture, out long number);
        return isWhole ? forms[Math.Min(CategoryOf(Math.Abs(number)), forms.Length - 1)] : forms[^1];
    }

    private int CategoryOf(long number) => languageCode switch
    {
        "PL" => number == 1 ? One : EndsInFew(number) ? Few : Many,
        "RU" or "UA" => number % 10 == 1 && number % 100 != 11 ? One : EndsInFew(number) ? Few : Many,
        "FR" or "PT" => number <= 1 ? One : Other,
        _ => number == 1 ? One : Other,
    };

    /// <summary>True for 2 to 4, 22 to 24 and so on, but not for 12 to 14.</summary>
    private static bool EndsInFew(long number) => number % 10 is >= 2 and <= 4 && number % 100 is not (>= 12 and <= 14);
}
