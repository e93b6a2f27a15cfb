using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>Greys out a tile's button while the level does not use its colour.</summary>
public sealed class M3EditorAddTileButtonActiveState : M3EditorRefreshableButton
{
    [Authored]
    internal TileKinds _color;

    [Authored]
    internal UiButton? _button;

    public override void RefreshState(ILevel? level) => SetButtonState(level?.UsedKinds.Contains(_color) ?? true);

    public void SetButtonState(bool isClickable)
    {
        _button = _button.OrNull() ?? SceneObject.Get<UiButton>();
        _button?.Interactable = isClickable;
    }
}
