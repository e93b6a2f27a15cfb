/*
 * Turns a reward's id and amount into the text shown for it. LocalizeCurrencyCount first makes a
 * count, which is a duration for unlimited items, and then puts it into a special text if the id
 * has one. ShortAmount is a preset of that method, while GetUnitPrefixFormattedCurrency handles
 * wallet currencies itself and passes other ids on. Texts come from the localization manager that
 * the caller hands in.
 */
using System.Globalization;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Wallet;

/// <summary>Formats reward amounts as numbers, durations, or the name of a prize that is sent by post.</summary>
public static class RewardsAmountStringFormatDefinitions
{
    public const string InfLivesMins = "INF_LIVES_TIME_M";
    public const string InfLivesHours = "INF_LIVES_TIME_H";
    public const string InfLivesHoursAndMins = "INF_LIVES_TIME_HM";
    public const string UnitPrefixCurrencyFormat = "{0} K";

    public static readonly IReadOnlyDictionary<string, string> CurrenciesAmountSpecialStrings =
        CreateSpecialStrings("REWARD_AMOUNT_FORMAT_INF_LIVES");

    public static readonly IReadOnlyDictionary<string, string> ShortCurrenciesAmountSpecialStrings =
        CreateSpecialStrings("REWARD_AMOUNT_FORMAT_INF_LIVES_SHORT");

    /// <summary>
    /// These get an empty text from LocalizeCurrencyCount, whatever the amount.
    /// </summary>
    public static readonly IReadOnlySet<string> CurrenciesToSkipText =
        new HashSet<string> { WalletCurrencies.LifeCurrency, InventoryItems.ExtraMoves };

    private const string NumberPlace = "{0}";
    private const int MinutesPerHour = 60;
    private const long FirstShortAmount = 100_000;
    private const float Thousandth = 0.001f;

    /// <summary>Formats an amount, as a plain number if no texts are available. Unlimited items are counted in minutes.</summary>
    public static string LocalizeCurrencyCount(
        string currencyUid,
        long currencyValue,
        ILocalizationManager? localization,
        bool shortVersion = false,
        bool addXSignIfNeeded = false)
    {
        if (CurrenciesToSkipText.Contains(currencyUid))
            return "";

        bool isInfinite = InventoryItems.IsInfinite(currencyUid);
        // The range check protects the cast to int. An amount outside it, or a missing
        // localization, leaves the minutes as a plain number.
        string count = isInfinite && localization is not null && currencyValue is >= int.MinValue and <= int.MaxValue
            ? ToDuration((int)currencyValue, localization)
            : currencyValue.ToString(CultureInfo.InvariantCulture);

        IReadOnlyDictionary<string, string> textIds =
            shortVersion ? ShortCurrenciesAmountSpecialStrings : CurrenciesAmountSpecialStrings;
        if (localization is null || !textIds.TryGetValue(currencyUid, out string? textId))
        {
            // The "x" marks things that are counted: three bombs give "x3", but a duration or a
            // wallet currency stays bare. Ids with a special text get here only when localization
            // is null.
            bool isCounted = !isInfinite && !WalletCurrencies.IsCurrency(currencyUid);
            return addXSignIfNeeded && isCounted ? $"x{count}" : count;
        }

        string format = localization.getLocalizedText(textId);
        // For unlimited lives the count put in here is already a duration, not the raw minutes.
        if (format.Contains(NumberPlace, StringComparison.Ordinal))
            return string.Format(CultureInfo.InvariantCulture, format, count);

        // A text without a place for the number, such as a prize's name, is shown alone. Getting
        // the id back is taken as a missing text, and the count is shown instead.
        return format == textId ? count : format;
    }

    /// <summary>
    /// Formats an amount as it stands beside an icon: in the short form, and with an "x" where items are counted.
    /// </summary>
    public static string ShortAmount(this ILocalizationManager? localization, string currencyUid, long currencyValue) =>
        LocalizeCurrencyCount(currencyUid, currencyValue, localization, shortVersion: true, addXSignIfNeeded: true);

    /// <summary>Formats an amount, abbreviating large coin amounts in thousands.</summary>
    public static string GetUnitPrefixFormattedCurrency(
        string currencyUid, long currencyValue, ILocalizationManager? localization)
    {
        if (!WalletCurrencies.IsCurrency(currencyUid))
            return LocalizeCurrencyCount(currencyUid, currencyValue, localization, shortVersion: true);

        // Smaller amounts are written in full: 99,999 gives "99999".
        if (currencyValue < FirstShortAmount)
            return currencyValue.ToString(CultureInfo.InvariantCulture);

        // Rounds down, so 123,456 becomes "123 K".
        long thousands = (long)MathF.Floor(currencyValue * Thousandth);
        return string.Format(CultureInfo.InvariantCulture, UnitPrefixCurrencyFormat, thousands);
    }

    private static string ToDuration(int minutes, ILocalizationManager localization)
    {
        // 45 uses the minutes text, 60 the hours text with 1, and 90 the combined text with 1 and
        // 30. Zero and negative values also use the minutes text.
        if (minutes < MinutesPerHour)
            return localization.getLocalizedTextWithArgs(InfLivesMins, minutes);

        (int hours, int rest) = Math.DivRem(minutes, MinutesPerHour);
        return rest == 0
            ? localization.getLocalizedTextWithArgs(InfLivesHours, hours)
            : localization.getLocalizedTextWithArgs(InfLivesHoursAndMins, hours, rest);
    }

    /// <summary>
    /// The two tables differ only in the text for unlimited lives. Other unlimited items have no
    /// entry, so their duration is shown without a surrounding text.
    /// </summary>
    private static Dictionary<string, string> CreateSpecialStrings(string infiniteLives) => new()
    {
        [InventoryItems.InfLife] = infiniteLives,
        [InventoryItems.Shirt] = "TSHIRT_NAME",
        [InventoryItems.Mug] = "MUG_NAME",
        [InventoryItems.Portrait] = "PORTRAIT_NAME",
        [InventoryItems.Hat] = "HAT_NAME",
    };
}
