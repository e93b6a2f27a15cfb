using Tilewind.App.Languages;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets.Settings;

/// <summary>One row of the language list: a flag and the name of the language.</summary>
public sealed class LanguageItemView : QzvComponent
{
    [Authored]
    internal UiImage _flagImage = null!;

    [Authored]
    internal UiButton _selectButton = null!;

    [Authored]
    internal LocalizedTextPro _languageText = null!;

    /// <summary>Marks the language in which the game runs.</summary>
    [Authored]
    internal SceneObject _currentMark = null!;

    private SystemLanguage _language;

    public event Action<SystemLanguage>? OnSelect;

    /// <param name="onSelect">Replaces all handlers of <see cref="OnSelect"/>.</param>
    public void Init(Sprite? flag, SystemLanguage language, Action<SystemLanguage>? onSelect)
    {
        OnSelect = onSelect;
        _language = language;
        _flagImage.Sprite = flag;
        _selectButton.ReplaceOnClick(() => OnSelect?.Invoke(_language));
        _languageText.SetTextId(language + "_TRANSLATED");
    }

    public void MarkCurrent(SystemLanguage current) => _currentMark.SetActive(_language == current);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnSelect = null;
        _flagImage.OrNull()?.Sprite = null;
    }
}
