/*
 * Turns text ids into texts of the chosen language and fits the fallback fonts to that language.
 * SetConfig takes the text table from the configuration and makes this manager the one that static
 * look-ups and localized components use. InitializeByContext starts the load of the initial fonts,
 * and UpdateTextConfig ends by choosing between the small and the large CJK font. The instance and
 * the fonts are held in static fields, which Restart clears together with the subscription.
 */
using System.Collections;
using Engine.Storage;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.Config;
using Tilewind.Content;

namespace Tilewind.Ui.Localization;

/// <summary>Reads the texts of the player's language from the configuration.</summary>
public sealed class LocalizationManager : ILocalizationManager, IContextInitializable
{
    private const string CurrentLanguageKey = "CurrentLanguage";

    /// <summary>The font whose fallbacks hold the Chinese, Japanese and Korean letters.</summary>
    public const string DifferentSymbolLanguagesFileName = "DifferentSymbolLanguages";
    public const string CjkStaticInitialFontFileName = "CJKFont_Static_Initial";
    public const string CjkStaticFontPath = CjkFont.Name;

    /// <summary>
    /// The manager behind the static look-ups; null before the first one is made and after Restart.
    /// </summary>
    private static readonly ProcessValue<LocalizationManager?> s_instance = new(null);

    public static readonly IReadOnlyList<string> IsoCodesCjk = ["ZHS", "JA", "KO"];

    private static readonly ProcessValue<Font?> s_differentSymbolLanguages = new(null);
    private static readonly ProcessValue<Font?> s_cjkStaticInitialFont = new(null);
    private static readonly ProcessValue<Font?> s_cjkStaticFont = new(null);
    /// <summary>
    /// Stays apart from the host's own field, because a load that ended without a font must differ
    /// from one still running.
    /// </summary>
    private static readonly ProcessValue<bool> s_initialFontsLoaded = new(false);

    private readonly ICoroutineExecutor? _coroutineExecutor;
    private IConfig? _config;
    /// <summary>
    /// Empty until SetConfig finds texts, so look-ups before that give back the id.
    /// </summary>
    private IDictionary<string, TextConfig> _textConfig = new Dictionary<string, TextConfig>();
    /// <summary>
    /// Always replaced together with _textConfig, so that plurals follow the language of the texts
    /// on show.
    /// </summary>
    private PluralFormat? _plurals;

    /// <summary>
    /// Holds SetCjkStaticFont while the large font is ready but the host is still loading.
    /// </summary>
    private Action? _initialFontsLoadedCallback;
    private IAssetsManager? _assetsManager;

    /// <summary>
    /// Makes itself current at once, though it has no texts yet. The localized components get it
    /// only in MakeCurrent. Without an executor the large CJK font is not loaded.
    /// </summary>
    public LocalizationManager(ICoroutineExecutor? coroutineExecutor)
    {
        _coroutineExecutor = coroutineExecutor;
        s_instance.Value = this;
    }

    public static LocalizationManager? Current => s_instance.Value;

    /// <summary>Returns a text for code that has no context; null while there is no localization service.</summary>
    public static string? GetLocalizedText(string textId, bool noError = false) =>
        s_instance.Value?.getLocalizedText(textId, noError);

    public static string? GetLocalizedTextWithArgs(string textId, params object[] args) =>
        s_instance.Value?.getLocalizedTextWithArgs(textId, args);

    /// <summary>The name that a file has for the language of the device: "banner_FR.png".</summary>
    public static string LocalizedFilename(string filename)
    {
        SystemLanguage language = DeviceLanguage.Current;
        string code = LanguageHelper.GetISOCodeFromSystemLanguage(language);
        if (language == SystemLanguage.English || code.Length == 0)
            return filename;

        return $"{Path.GetFileNameWithoutExtension(filename)}_{code}{Path.GetExtension(filename)}";
    }

    public void InitializeByContext(IContext context)
    {
        // Must be set first, as LoadInitialFont uses it without a null check.
        _assetsManager = context.Resolve<IAssetsManager>();
        LoadInitialFallbackFonts();
    }

    /// <summary>
    /// Takes the table again on each call, whatever updatedConfigs holds.
    /// </summary>
    public void SetConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        _config = config;
        // The first run saves the device's language as the choice; later runs keep what is saved,
        // even if the device changes.
        if (!Preferences.Has(CurrentLanguageKey))
            Preferences.Set(CurrentLanguageKey, (int)DeviceLanguage.Current);

        UpdateTextConfig();
        MakeCurrent();
    }

    /// <summary>Makes this the manager that the static look-ups and the localized components use.</summary>
    public void MakeCurrent()
    {
        s_instance.Value = this;
        LocalizedImage.SetConfig(this);
        LocalizedText.SetConfig(this);
        LocalizedTextPro.SetConfig(this);
    }

    public void SubscribeToConfigUpdates()
    {
        // Removing a handler that is not there does nothing, so repeated calls leave just one
        // subscription.
        Unsubscribe();
        Config.Config.OnConfigUpdated += SetConfig;
    }

    public void Unsubscribe() => Config.Config.OnConfigUpdated -= SetConfig;

    /// <summary>
    /// Drops the postponed font switch before unloading, so that a load that ends late does not run
    /// it.
    /// </summary>
    public void Restart()
    {
        Unsubscribe();
        _initialFontsLoadedCallback = null;
        s_instance.Value = null;
        UnloadFonts();
    }

    public bool ContainsLocalizableText(string textId) => _textConfig.ContainsKey(textId);

    public string getLocalizedText(string textId, bool noError = false)
    {
        // A blank id comes back as it is, with no error in the log.
        if (string.IsNullOrWhiteSpace(textId))
            return textId;

        if (_textConfig.TryGetValue(textId, out TextConfig row))
            return row.Text!; // Labels report a row without a text.

        // noError only silences the log; the result is the id either way.
        if (!noError)
            LogMissing(textId);

        return textId;
    }

    public string getLocalizedTextWithArgs(string textId, params object[] args)
    {
        // Unlike getLocalizedText, this logs an empty id as missing too.
        if (string.IsNullOrEmpty(textId) || !_textConfig.TryGetValue(textId, out TextConfig row))
        {
            LogMissing(textId);
            return textId;
        }

        string text = row.Text!;
        try
        {
            // The provider is the plural rule set of the language, so placeholders can ask it for
            // a form.
            return string.Format(_plurals, text, args);
        }
        catch (FormatException failure)
        {
            EngineLog.Error($"LocalizationManager: Format exception for '{textId}': {failure.Message}");
            // A text such as "{0} of {1}" with one argument ends here and is shown with its
            // placeholders unfilled.
            return text;
        }
        catch (Exception failure)
        {
            // An argument that can't be written must not stop what shows the text.
            EngineLog.Error($"LocalizationManager: Get Localized Text Excpetion: {failure.Message}");
            // A row without a text also ends here, since string.Format throws
            // ArgumentNullException for a null format.
            return textId;
        }
    }

    /// <summary>
    /// The language is saved as its enum number, so renumbering SystemLanguage would change the
    /// meaning of saved choices. English stands in when nothing is saved.
    /// </summary>
    public SystemLanguage getCurrentLanguage() =>
        (SystemLanguage)Preferences.GetInt(CurrentLanguageKey, (int)SystemLanguage.English);

    public void setCurrentLanguage(SystemLanguage language)
    {
        Preferences.Set(CurrentLanguageKey, (int)language);
        UpdateTextConfig();
    }

    public string GetLocalizedFilename(string filename) => LocalizedFilename(filename);

    private static void LogMissing(string textId) =>
        EngineLog.Error($"LocalizationManager: TextId \"{textId}\" not found. Configuration missing.");

    /// <summary>
    /// Looks up the table by language code and keeps the old one if the new is missing or empty.
    /// The fonts follow the new code in both cases.
    /// </summary>
    private void UpdateTextConfig()
    {
        string code = LanguageHelper.GetISOCodeFromSystemLanguageEx();

        // The texts of a language that was just chosen are loaded by a restart. The present ones show until then.
        if (_config?.Get<TextConfig>(LanguageHelper.GetTextConfigName(code)) is { Count: > 0 } texts)
            (_textConfig, _plurals) = (texts, new PluralFormat(code));

        SetCjkFallback(code);
    }

    private void LoadInitialFallbackFonts()
    {
        // The host is static and may already be there from another manager; then neither font is
        // loaded again.
        if (s_differentSymbolLanguages.Value is not null)
            return;

        // The two loads run side by side, but only the host's load marks the initial fonts as
        // loaded.
        LoadInitialFont(CjkStaticInitialFontFileName, static font => s_cjkStaticInitialFont.Value = font).Forget();
        LoadInitialFont(DifferentSymbolLanguagesFileName, EndInitialLoad).Forget();
    }

    private void EndInitialLoad(Font? host)
    {
        s_differentSymbolLanguages.Value = host;
        s_initialFontsLoaded.Value = true;
        // By now both fields are set, so a waiting SetCjkStaticFont finds the host.
        _initialFontsLoadedCallback?.Invoke();
    }

    private async Task LoadInitialFont(string name, Action<Font?> loaded)
    {
        IAssetLoaded<Font>? asset = null;
        try
        {
            asset = await _assetsManager!.LoadAsync<Font>(name, AssetLoadPriority.Immediately);
        }
        finally
        {
            // The finally block reports null when the load throws, so waiting code is not left
            // without an answer.
            loaded(asset?.Get());
        }
    }

    /// <summary>
    /// Safe to call for each text update: a CJK code does nothing once the large font is held, and
    /// other codes do nothing when it is not.
    /// </summary>
    private void SetCjkFallback(string code)
    {
        if (s_initialFontsLoaded.Value && s_differentSymbolLanguages.Value is null)
            return;

        if (!IsoCodesCjk.Contains(code))
            ResetCjkStaticFont();
        else if (s_cjkStaticFont.Value is null)
            _coroutineExecutor?.StartCoroutine(LoadFontCoroutine());
    }

    private IEnumerator LoadFontCoroutine()
    {
        // Puts the search for the large font off to a later step of the coroutine, so the caller
        // goes on first.
        yield return null;
        s_cjkStaticFont.Value = BuiltInContent.Find<Font>(CjkStaticFontPath);
        if (s_initialFontsLoaded.Value)
            SetCjkStaticFont();
        else
            _initialFontsLoadedCallback = SetCjkStaticFont;
    }

    /// <summary>
    /// forceRemove is false here, so if the large font was not found the small one stays in the
    /// list.
    /// </summary>
    private void SetCjkStaticFont()
    {
        if (s_differentSymbolLanguages.Value is null)
            ResetCjkStaticFont();
        else
            SwitchFallbackFonts(s_cjkStaticInitialFont.Value, s_cjkStaticFont.Value, forceRemove: false);
    }

    private void ResetCjkStaticFont()
    {
        // No large font is held, so the small one was not replaced and nothing needs undoing.
        if (s_cjkStaticFont.Value is null)
            return;

        SwitchFallbackFonts(s_cjkStaticFont.Value, s_cjkStaticInitialFont.Value, forceRemove: true);
        // Clearing the field lets a later CJK choice load the font again; the release after it
        // comes once the list and the field have let go.
        s_cjkStaticFont.Value = null;
        _assetsManager?.ReleaseAssets();
    }

    private static void SwitchFallbackFonts(Font? from, Font? to, bool forceRemove)
    {
        if (s_differentSymbolLanguages.Value is not { } host)
            return;

        // For "KO" the list goes from small to large, and for "FR" back again. If the small font
        // never loaded, going back has no replacement, and forceRemove takes the large one out.
        if (to is not null && !host.Fallbacks.Contains(to))
            host.ReplaceFallback(from, to);
        else if (forceRemove && from is not null)
            host.RemoveFallback(from);
    }

    private void UnloadFonts()
    {
        // The large font may stand in the host's list, which the next run gets again.
        SwitchFallbackFonts(s_cjkStaticFont.Value, s_cjkStaticInitialFont.Value, forceRemove: true);
        _assetsManager?.UnloadAsset(DifferentSymbolLanguagesFileName);
        _assetsManager?.UnloadAsset(CjkStaticInitialFontFileName);
        _assetsManager?.UnloadAsset(CjkStaticFontPath);
        // The host goes only after the switch above, which needs it to restore the list.
        s_differentSymbolLanguages.Value = null;
        s_cjkStaticInitialFont.Value = null;
        s_cjkStaticFont.Value = null;
    }
}
