using System.Diagnostics.CodeAnalysis;
using Engine.Storage;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.Config;
using Tilewind.Content;

namespace Tilewind.Ui.Localization;

/// <summary>Reads the texts of the player's language from the configuration.</summary>
public sealed partial class LocalizationManager : ILocalizationManager, IContextInitializable
{
    private const string CurrentLanguageKey = "CurrentLanguage";

    private static readonly ProcessValue<LocalizationManager?> s_instance = new(null);

    private readonly ICoroutineExecutor? _coroutineExecutor;
    private IConfig? _config;
    private IDictionary<string, TextConfig> _textConfig = new Dictionary<string, TextConfig>();

    public LocalizationManager(ICoroutineExecutor? coroutineExecutor)
    {
        _coroutineExecutor = coroutineExecutor;
        s_instance.Value = this;
    }

    /// <summary>For code without a context; null while there is no service.</summary>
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
        _assetsManager = context.Resolve<IAssetsManager>();
        LoadInitialFallbackFonts();
    }

    public void SetConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        _config = config;
        if (!Preferences.Has(CurrentLanguageKey))
            Preferences.Set(CurrentLanguageKey, (int)DeviceLanguage.Current);

        UpdateTextConfig();
        LocalizedImage.SetConfig(this);
        LocalizedText.SetConfig(this);
        LocalizedTextPro.SetConfig(this);
    }

    public void SubscribeToConfigUpdates()
    {
        Unsubscribe();
        Config.Config.OnConfigUpdated += SetConfig;
    }

    public void Unsubscribe() => Config.Config.OnConfigUpdated -= SetConfig;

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
        if (string.IsNullOrWhiteSpace(textId))
            return textId;

        if (_textConfig.TryGetValue(textId, out TextConfig row))
            return row.Text!; // Labels report a row without a text.

        if (!noError)
            LogMissing(textId);

        return textId;
    }

    [SuppressMessage("Design", "CA1031", Justification = "A text that can't be filled must not end what shows it.")]
    public string getLocalizedTextWithArgs(string textId, params object[] args)
    {
        if (string.IsNullOrEmpty(textId) || !_textConfig.TryGetValue(textId, out TextConfig row))
        {
            LogMissing(textId);
            return textId;
        }

        string text = row.Text!;
        try
        {
            return string.Format(text, args);
        }
        catch (FormatException failure)
        {
            EngineLog.Error($"LocalizationManager: Format exception for '{textId}': {failure.Message}");
            return text;
        }
        catch (Exception failure)
        {
            EngineLog.Error($"LocalizationManager: Get Localized Text Excpetion: {failure.Message}");
            return textId;
        }
    }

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

    private void UpdateTextConfig()
    {
        string code = LanguageHelper.GetISOCodeFromSystemLanguageEx();
        _textConfig = _config?.Get<TextConfig>(LanguageHelper.GetTextConfigName(code)) ?? new Dictionary<string, TextConfig>();
        SetCjkFallback(code);
    }
}
