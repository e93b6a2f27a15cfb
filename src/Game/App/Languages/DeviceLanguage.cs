/*
 * Maps the culture of the device to one of the game's SystemLanguage values. LanguageHelper falls
 * back on it when the player has stored no choice.
 */
using System.Globalization;
using Engine.Devices;

namespace Tilewind.App.Languages;

/// <summary>The language that the device is set to.</summary>
public static class DeviceLanguage
{
    private const string TraditionalScript = "Hant";

    public static SystemLanguage Current => Of(Device.Info.Culture);

    /// <summary>
    /// Only the language counts, not the region: "pt-BR" and "pt-PT" both give Portuguese. Chinese
    /// alone is split further, by script.
    /// </summary>
    private static SystemLanguage Of(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "de" => SystemLanguage.German,
        "en" => SystemLanguage.English,
        "es" => SystemLanguage.Spanish,
        "fr" => SystemLanguage.French,
        "it" => SystemLanguage.Italian,
        "ja" => SystemLanguage.Japanese,
        "ko" => SystemLanguage.Korean,
        "nl" => SystemLanguage.Dutch,
        "pl" => SystemLanguage.Polish,
        "pt" => SystemLanguage.Portuguese,
        "ru" => SystemLanguage.Russian,
        "uk" => SystemLanguage.Ukrainian,
        "zh" => IsTraditional(culture) ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
        _ => SystemLanguage.Unknown,
    };

    /// <summary>
    /// "zh-Hant-TW" names the script itself, while "zh-TW" has it only in its parent, "zh-Hant". A
    /// plain "zh" has it in neither and counts as simplified.
    /// </summary>
    private static bool IsTraditional(CultureInfo culture) =>
        culture.Name.Contains(TraditionalScript, StringComparison.Ordinal)
        || culture.Parent.Name.Contains(TraditionalScript, StringComparison.Ordinal);
}
