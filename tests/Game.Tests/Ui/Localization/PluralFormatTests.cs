/*
 * Checks that PluralFormat, used as a format provider, picks the word form that fits the number in
 * each language.
 */
using Tilewind.Ui.Localization;

namespace Tilewind.Tests.Ui.Localization;

public class PluralFormatTests
{
    /// <summary>
    /// In Russian 21 takes the first form but 11 the third; in Polish 21 takes the third. Zero is
    /// singular in French and plural in English.
    /// </summary>
    [Theory]
    [InlineData("EN", "{0} {0:day|days}", "1 day", "2 days", "0 days", "21 days")]
    [InlineData("FR", "{0} {0:jour|jours}", "1 jour", "2 jours", "0 jour", "21 jours")]
    [InlineData("RU", "{0} {0:день|дня|дней}", "1 день", "2 дня", "0 дней", "21 день", "11 дней", "12 дней", "112 дней", "104 дня")]
    [InlineData("PL", "{0} {0:poziom|poziomy|poziomów}", "1 poziom", "2 poziomy", "21 poziomów", "12 poziomów", "22 poziomy")]
    public void A_word_takes_the_form_that_its_number_needs(string language, string text, params string[] expected)
    {
        // The number is parsed from the expected string, which must therefore begin with it and a
        // space.
        foreach (string shown in expected)
            Assert.Equal(shown, string.Format(new PluralFormat(language), text, int.Parse(shown.Split(' ')[0])));
    }
}
