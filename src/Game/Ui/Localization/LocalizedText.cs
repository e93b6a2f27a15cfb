/*
 * Chooses a label's font once, on creation, and its text at each enabling or new id. Both read one
 * process-wide manager, so SetConfig has to run before a label is created if its font is to follow
 * the language. Default fonts are loaded by the first label and shared by the rest.
 */
using System.Numerics;
using Tilewind.App.Languages;
using Tilewind.Content;
using Tilewind.Core;

namespace Tilewind.Ui.Localization;

/// <summary>A label that finds its own text, and a font for the language.</summary>
public class LocalizedText : UiText
{
    internal const string DEFAULT_LANGUAGE_FONT_PREFAB = "LocalizedFontDefault_P";

    /// <summary>Sits low in its line, so other fonts move in its place.</summary>
    private const string LowFont = "Mouse Deco";

    private static readonly ProcessValue<ILocalizationManager?> s_localizationManager = new(null);

    private static readonly ProcessValue<Dictionary<SystemLanguage, Font>?> s_fontByLanguage = new(null);

    [Authored]
    internal string textId = "";

    [Authored]
    internal bool breakLines = true;

    [Authored]
    internal LocalizedFont[] localizedFont = [];

    private string _originalFontName = "";
    private object[]? _args;

    public string TextID => textId;

    public static void SetConfig(ILocalizationManager? manager) => s_localizationManager.Value = manager;

    public void SetTextId(string id, object[]? arguments = null)
    {
        textId = id;
        _args = arguments;
        LoadLocalizedText();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        InitializeFontByLanguage();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LoadLocalizedText();
    }

    private static Dictionary<SystemLanguage, Font> LoadDefaultFonts()
    {
        var fonts = new Dictionary<SystemLanguage, Font>();
        var holder = BuiltInContent.Find<SceneObject>(DEFAULT_LANGUAGE_FONT_PREFAB)?.Get<LocalizedFontDefault>();
        // A later entry for the same language replaces an earlier one, and a missing holder gives
        // an empty table.
        foreach (LocalizedFont entry in holder?.localizedFont ?? [])
            fonts[entry.language] = entry.font;

        return fonts;
    }

    private void InitializeFontByLanguage()
    {
        // An empty table is kept as well, since only null triggers the load, so the prefab is
        // looked up once.
        s_fontByLanguage.Value ??= LoadDefaultFonts();
        // Read before any SetFont call, because that replaces Font and then compares this name
        // with LowFont.
        _originalFontName = (Font ?? Fonts.Body).Name;
        if (s_localizationManager.Value?.getCurrentLanguage() is not { } language)
            return;

        LocalizedFont[] own = Array.FindAll(localizedFont, entry => entry.language == language);
        foreach (LocalizedFont entry in own)
        {
            if (!ReferenceEquals(Font, entry.font))
                SetFont(entry.font);
        }

        // The shared font steps in only when the label lists no entry for the language; an own
        // entry blocks it even if that font is already set.
        if (own.Length == 0 && s_fontByLanguage.Value.TryGetValue(language, out Font? font))
            SetFont(font);
    }

    private void SetFont(Font font)
    {
        Font = font;
        if (_originalFontName != LowFont)
            return;

        // With a size of 32 the label moves 6 units left and 6 up, times its local scale. The
        // shift is added to the present position, so each further call moves it again.
        float way = Math.Min(FontSize, LargestSize) * 6 / 32;
        Transform.LocalPosition += new Vector3(-way, way, 0) * Transform.LocalScale;
    }

    private void LoadLocalizedText()
    {
        if (textId.Length == 0)
            return;

        if (s_localizationManager.Value is not { } texts)
        {
            // Without a manager the raw id is shown, with neither arguments nor line breaks
            // applied.
            Text = textId;
            return;
        }

        string? value = _args is { Length: > 0 } ? texts.getLocalizedTextWithArgs(textId, _args) : texts.getLocalizedText(textId);
        if (value is null)
            EngineLog.Error($"LocalizedText ({Name}) Missing textId ({textId}) for localization", this);
        else
            Text = breakLines ? Util.BreakLines(value) : value;
    }
}
