using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.Screens;

/// <summary>The name of a level, and the star of its stage.</summary>
public sealed class LevelTitle : QzvComponent
{
    private const int StageCount = 3;

    [Authored]
    internal UiImage? _star;

    [Authored]
    internal UiText _caption = null!;

    [Authored]
    internal Sprite?[] _starIcons = new Sprite?[StageCount];

    [Authored]
    internal Tint[] _stageColors = new Tint[StageCount];

    public void Setup(ILocalizationManager localizationManager, ILevel level)
    {
        int stage = Math.Clamp((int)LevelConfigExtension.GetPaletteStage(level.Config), 0, StageCount - 1);
        _caption.Text = localizationManager.getLocalizedTextWithArgs("START_LEVEL_TITLE", level.LevelName);
        _caption.Color = _stageColors[stage];
        if (_star.OrNull() is { } star)
            star.Sprite = _starIcons[stage];
    }
}
