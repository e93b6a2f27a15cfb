using Engine.Storage;

namespace Tilewind.App.Languages;

/// <summary>Maps languages to the codes of their text tables.</summary>
public static class LanguageHelper
{
    private const string CurrentLanguageKey = "CurrentLanguage";
    private const string DefaultCode = "EN";
    private const string TextConfigPrefix = "FBTextConfig-";

    private static readonly Dictionary<SystemLanguage, string> s_offered = new()
    {
        [SystemLanguage.English] = "EN",
        [SystemLanguage.French] = "FR",
        [SystemLanguage.Spanish] = "ES",
        [SystemLanguage.German] = "DE",
        [SystemLanguage.Portuguese] = "PT",
        [SystemLanguage.ChineseSimplified] = "ZHS",
        [SystemLanguage.Italian] = "IT",
        [SystemLanguage.Russian] = "RU",
        [SystemLanguage.Ukrainian] = "UA",
        [SystemLanguage.Japanese] = "JA",
        [SystemLanguage.Korean] = "KO",
        [SystemLanguage.Polish] = "PL",
    };

    /// <summary>The languages that the player can choose from, with their codes.</summary>
    public static IReadOnlyDictionary<SystemLanguage, string> GetQPLanguages() => s_offered;

    /// <summary>The code of a language, or an empty text. Polish has only its entry among the offered ones.</summary>
    public static string GetISOCodeFromSystemLanguage(SystemLanguage language) => language switch
    {
        SystemLanguage.Chinese or SystemLanguage.ChineseTraditional => s_offered[SystemLanguage.ChineseSimplified],
        SystemLanguage.Polish => "",
        _ => s_offered.GetValueOrDefault(language, ""),
    };

    public static string GetISOCodeFromSystemLanguage()
    {
        var chosen = (SystemLanguage)Preferences.GetInt(CurrentLanguageKey, (int)SystemLanguage.Unknown);
        return GetISOCodeFromSystemLanguage(chosen == SystemLanguage.Unknown ? DeviceLanguage.Current : chosen);
    }

    /// <summary>Returns a language code for any language. Those without texts of their own map to English.</summary>
    public static string GetISOCodeFromSystemLanguageEx()
    {
        var language = (SystemLanguage)Preferences.GetInt(CurrentLanguageKey);
        if (language == SystemLanguage.None)
            language = DeviceLanguage.Current;

        string code = GetISOCodeFromSystemLanguage();
        return code.Length > 0 ? code : s_offered.GetValueOrDefault(language, DefaultCode);
    }

    public static string GetTextConfigName(string code) => TextConfigPrefix + code;

    public static string GetSystemLanguageTextConfigName() => GetTextConfigName(GetISOCodeFromSystemLanguageEx());
}
