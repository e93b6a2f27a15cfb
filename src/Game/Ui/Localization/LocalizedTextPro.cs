using System.Collections;
using Engine.Content;
using Tilewind.Core;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Localization;

/// <summary>Shows a localised text on the label of the same object.</summary>
public class LocalizedTextPro : QzvComponent
{
    private static readonly ProcessValue<ILocalizationManager?> s_localizationManager = new(null);

    [Authored]
    internal string _textId = "";

    /// <summary>Turns a written \n into a line break.</summary>
    [Authored]
    internal bool _breakLines = true;

    /// <summary>Labels that show the same, such as shadows.</summary>
    [Authored]
    internal UiText?[]? _secondaryTexts;

    /// <summary>Fits the font size to the rectangle whenever the text changes.</summary>
    [Authored]
    internal bool _resizeFont;

    private object[]? _args;
    private UiText? _text;

    public string TextId => _textId;

    public UiText? Text
    {
        get => _text.OrNull() ?? (_text = SceneObject.Get<UiText>());
        set => _text = value;
    }

    /// <summary>Gives all labels the texts of this service.</summary>
    public static void SetConfig(ILocalizationManager? localizationManager) => s_localizationManager.Value = localizationManager;

    public void SetTextId(string textId) => SetTextId(textId, null);

    public virtual void SetTextId(string textId, object[]? args)
    {
        _textId = textId;
        _args = args;
        LoadLocalizedText(args);
    }

    /// <summary>Fills the placeholders of the present text.</summary>
    public void FormatSetArgs(params object[] args)
    {
        if (string.IsNullOrEmpty(_textId))
            EngineLog.Error("Can't FormatSetArgs to empty localization id", this);
        else
            SetTextId(_textId, args);
    }

    /// <summary>Shows a text without localising it.</summary>
    public void SetRawText(string text)
    {
        ClearText();
        SetTextValue(text);
    }

    public void ClearText()
    {
        SetTextValue("");
        _textId = "";
    }

    /// <summary>Takes the pictures that the text names from one atlas.</summary>
    public void SetTextAsset(Atlas spriteAsset)
    {
        if (Text is { } label)
            label.Pictures = spriteAsset.FindSprite;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LoadLocalizedText(_args);
    }

    protected override void OnStarted()
    {
        if (_resizeFont)
            StartRoutine(FitSoon());
    }

    private IEnumerator FitSoon()
    {
        // The rectangle has its size only after the first layout.
        yield return null;
        if (Text is { Text.Length: > 0 } label)
            label.ResizeFont();
    }

    private void LoadLocalizedText(object[]? args)
    {
        if (string.IsNullOrWhiteSpace(_textId))
            return;

        string? value = s_localizationManager.Value is { } texts ? Find(texts, args) : _textId;
        if (value is null)
            EngineLog.Error($"LocalizedText ({Name}) Missing textId ({_textId}) for localization", this);
        else if (value != Text?.Text)
            SetTextValue(value);
    }

    private string? Find(ILocalizationManager texts, object[]? args)
    {
        string? value = args is { Length: > 0 }
            ? texts.getLocalizedTextWithArgs(_textId, args)
            : texts.getLocalizedText(_textId);
        return _breakLines && value is not null ? Util.BreakLines(value) : value;
    }

    private void SetTextValue(string value)
    {
        Show(Text, value);
        foreach (UiText? secondary in _secondaryTexts ?? [])
            Show(secondary.OrNull(), value);
    }

    private void Show(UiText? label, string value)
    {
        if (label is null)
            return;

        if (_resizeFont)
            label.SetTextAndResizeFont(value);
        else
            label.Text = value;
    }
}
