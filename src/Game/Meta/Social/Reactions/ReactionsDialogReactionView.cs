/*
 * Draws one reaction button with a mark behind it that shows whether the player has given the
 * reaction. The mark's own active flag is the only record of that state here, so SetSelected
 * overwrites whatever ToggleSelection has shown.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Reactions;

/// <summary>One button of the <see cref="ReactionsDialog"/>, marked while the player has given its reaction.</summary>
public sealed class ReactionsDialogReactionView : QzvComponent
{
    [Authored]
    private UiButton _button = null!;

    [Authored]
    private SceneObject _selectedHolder = null!;

    /// <summary>
    /// Replaces the earlier handler, so a second call does not make one tap count twice.
    /// </summary>
    public void Setup(Action onClick) => _button.ReplaceOnClick(onClick);

    public void SetSelected(bool isSelected) => _selectedHolder.SetActive(isSelected);

    /// <summary>
    /// Reads the mark's own flag, so the result does not depend on whether its parents are active.
    /// </summary>
    public void ToggleSelection() => SetSelected(!_selectedHolder.ActiveSelf);

    internal static ReactionsDialogReactionView Build(
        UiBuilder ui, SceneObject row, ReactionsConfig.ReactionConfig reaction, Vector2 at)
    {
        SceneObject root = ui.Object(row, "Choice", new(116), at);
        return root.Add<ReactionsDialogReactionView>(view =>
        {
            view._selectedHolder = ui.Piece(root, "Given", "row-own", new(116)).SceneObject;
            view._button = ui.IconButton(root, reaction.ReactionUid, reaction.ReactionIcon, 88, Vector2.Zero);
        });
    }
}
