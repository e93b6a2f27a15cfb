using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The parts of a button that gives moves, for a price or for an item that the player owns.</summary>
internal sealed record MovesButton(
    LookButton Button, UIPriceComponent Price, SceneObject UseTitle, SceneObject Badge, UiText Count);
