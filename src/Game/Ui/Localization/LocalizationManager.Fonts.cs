/*
 * Manages the fallback list of one host font, in which either the small or the large CJK font
 * stands. LoadInitialFallbackFonts fetches the host and the small font; SetCjkFallback then picks
 * by language code, loading the large font in a coroutine when needed. That coroutine and the
 * initial load can end in either order, and _initialFontsLoadedCallback joins them. The font
 * fields are static, so managers share them, and UnloadFonts gives them up.
 */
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

    private static readonly ProcessValue<Font?> s_differentSymbolLanguages = new(null);
    private static readonly ProcessValue<Font?> s_cjkStaticInitialFont = new(null);
    private static readonly ProcessValue<Font?> s_cjkStaticFont = new(null);
    /// <summary>
    /// Tells that the load of the host has ended, even if it brought no font.
    /// </summary>
    private static readonly ProcessValue<bool> s_initialFontsLoaded = new(false);

    /// <summary>
    /// Set only when the large font is found before the host's load has ended; EndInitialLoad then
    /// runs the postponed switch.
    /// </summary>
    private Action? _initialFontsLoadedCallback;
    private IAssetsManager? _assetsManager;

    private void LoadInitialFallbackFonts()
    {
        if (s_differentSymbolLanguages.Value is not null)
            return;

        LoadInitialFont(CjkStaticInitialFontFileName, static font => s_cjkStaticInitialFont.Value = font).Forget();
        LoadInitialFont(DifferentSymbolLanguagesFileName, EndInitialLoad).Forget();
    }

    /// <summary>
    /// Stores the host before the callback runs, since SetCjkStaticFont reads it.
    /// </summary>
    private void EndInitialLoad(Font? host)
    {
        s_differentSymbolLanguages.Value = host;
        s_initialFontsLoaded.Value = true;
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
            // Runs after a failure too, with null, so that EndInitialLoad still marks the load as
            // ended.
            loaded(asset?.Get());
        }
    }

    private void SetCjkFallback(string code)
    {
        // The load has ended and there is no host, so there is no list to change.
        if (s_initialFontsLoaded.Value && s_differentSymbolLanguages.Value is null)
            return;

        // "JA" starts the large font unless it is already held; "FR" goes back to the small one.
        if (!IsoCodesCjk.Contains(code))
            ResetCjkStaticFont();
        else if (s_cjkStaticFont.Value is null)
            _coroutineExecutor?.StartCoroutine(LoadFontCoroutine());
    }

    private IEnumerator LoadFontCoroutine()
    {
        yield return null;
        s_cjkStaticFont.Value = BuiltInContent.Find<Font>(CjkStaticFontPath);
        if (s_initialFontsLoaded.Value)
            SetCjkStaticFont();
        else
            _initialFontsLoadedCallback = SetCjkStaticFont;
    }

    private void SetCjkStaticFont()
    {
        // Without a host the large font has no use, so it is let go.
        if (s_differentSymbolLanguages.Value is null)
            ResetCjkStaticFont();
        else
            SwitchFallbackFonts(s_cjkStaticInitialFont.Value, s_cjkStaticFont.Value, forceRemove: false);
    }

    private void ResetCjkStaticFont()
    {
        if (s_cjkStaticFont.Value is null)
            return;

        // The switch must come before the field is cleared, because it needs the large font to
        // find its entry.
        SwitchFallbackFonts(s_cjkStaticFont.Value, s_cjkStaticInitialFont.Value, forceRemove: true);
        s_cjkStaticFont.Value = null;
        _assetsManager?.ReleaseAssets();
    }

    private static void SwitchFallbackFonts(Font? from, Font? to, bool forceRemove)
    {
        if (s_differentSymbolLanguages.Value is not { } host)
            return;

        // The check keeps a font from standing in the list twice. If there is no replacement or it
        // is already listed, forceRemove decides whether the old font still leaves.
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
        // Cleared last, as SwitchFallbackFonts above does nothing without a host.
        s_differentSymbolLanguages.Value = null;
        s_cjkStaticInitialFont.Value = null;
        s_cjkStaticFont.Value = null;
    }
}
