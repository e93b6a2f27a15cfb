using System.Collections;
using Tilewind.Content;

namespace Tilewind.Ui.Localization;

// While the language is Chinese, Japanese or Korean, a large font takes the place of the small one that names are shown with.
public sealed partial class LocalizationManager
{
    /// <summary>The font whose fallbacks hold the Chinese, Japanese and Korean letters.</summary>
    public const string DifferentSymbolLanguagesFileName = "DifferentSymbolLanguages";
    public const string CjkStaticInitialFontFileName = "CJKFont_Static_Initial";
    public const string CjkStaticFontPath = CjkFont.Name;

    public static readonly IReadOnlyList<string> IsoCodesCjk = ["ZHS", "JA", "KO"];

    private static readonly ProcessValue<Font?> _differentSymbolLanguages = new(null);
    private static readonly ProcessValue<Font?> _cjkStaticInitialFont = new(null);
    private static readonly ProcessValue<Font?> _cjkStaticFont = new(null);
    private static readonly ProcessValue<bool> _initialFontsLoaded = new(false);

    private Action? _initialFontsLoadedCallback;
    private IAssetsManager? _assetsManager;

    private void LoadInitialFallbackFonts()
    {
        if (_differentSymbolLanguages.Value is not null)
            return;

        LoadInitialFont(CjkStaticInitialFontFileName, static font => _cjkStaticInitialFont.Value = font).Forget();
        LoadInitialFont(DifferentSymbolLanguagesFileName, EndInitialLoad).Forget();
    }

    private void EndInitialLoad(Font? host)
    {
        _differentSymbolLanguages.Value = host;
        _initialFontsLoaded.Value = true;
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
            loaded(asset?.Get());
        }
    }

    private void SetCjkFallback(string code)
    {
        if (_initialFontsLoaded.Value && _differentSymbolLanguages.Value is null)
            return;

        if (!IsoCodesCjk.Contains(code))
            ResetCjkStaticFont();
        else if (_cjkStaticFont.Value is null)
            _coroutineExecutor?.StartCoroutine(LoadFontCoroutine());
    }

    private IEnumerator LoadFontCoroutine()
    {
        yield return null;
        _cjkStaticFont.Value = BuiltInContent.Find<Font>(CjkStaticFontPath);
        if (_initialFontsLoaded.Value)
            SetCjkStaticFont();
        else
            _initialFontsLoadedCallback = SetCjkStaticFont;
    }

    private void SetCjkStaticFont()
    {
        if (_differentSymbolLanguages.Value is null)
            ResetCjkStaticFont();
        else
            SwitchFallbackFonts(_cjkStaticInitialFont.Value, _cjkStaticFont.Value, forceRemove: false);
    }

    private void ResetCjkStaticFont()
    {
        if (_cjkStaticFont.Value is null)
            return;

        SwitchFallbackFonts(_cjkStaticFont.Value, _cjkStaticInitialFont.Value, forceRemove: true);
        _cjkStaticFont.Value = null;
        _assetsManager?.ReleaseAssets();
    }

    private static void SwitchFallbackFonts(Font? from, Font? to, bool forceRemove)
    {
        if (_differentSymbolLanguages.Value is not { } host)
            return;

        if (to is not null && !host.Fallbacks.Contains(to))
            host.ReplaceFallback(from, to);
        else if (forceRemove && from is not null)
            host.RemoveFallback(from);
    }

    private void UnloadFonts()
    {
        // The large font may stand in the host's list, which the next run gets again.
        SwitchFallbackFonts(_cjkStaticFont.Value, _cjkStaticInitialFont.Value, forceRemove: true);
        _assetsManager?.UnloadAsset(DifferentSymbolLanguagesFileName);
        _assetsManager?.UnloadAsset(CjkStaticInitialFontFileName);
        _assetsManager?.UnloadAsset(CjkStaticFontPath);
        _differentSymbolLanguages.Value = null;
        _cjkStaticInitialFont.Value = null;
        _cjkStaticFont.Value = null;
    }
}
