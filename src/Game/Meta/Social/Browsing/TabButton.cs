/*
 * Lays two pieces over each other, one for each look, and shows one of them at a time. A tap runs
 * the action of the button on the root but doesn't change the look; the owner of the tabs has to
 * call Select on each of them when the choice changes.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>A tab with a look for being selected.</summary>
public sealed class TabButton : QzvComponent
{
    [Authored]
    private UiButton _button = null!;

    [Authored]
    internal SceneObject _selectedHolder = null!;

    [Authored]
    private SceneObject _deselectedHolder = null!;

    public static TabButton Build(UiBuilder ui, SceneObject parent, string name, string textId, Vector2 size, Vector2 at)
    {
        SceneObject root = ui.Object(parent, name, size, at);
        UiImage face = ui.Piece(root, "Deselected", "row", size);
        ui.Label(face.SceneObject, "Text", textId, TeamLook.Title with { Size = 44 }, size * 0.86f, new(0, 4));
        // The scale follows the height: a tab that is 104 high gets 104 / 128 = 0.8125.
        SceneObject selected = ui.Piece(root, "Selected", "button-round", size, scale: size.Y / 128).SceneObject;
        ui.Label(selected, "Text", textId, TextStyle.Counter with { Size = 44 }, size * 0.86f, new(0, 6));
        // The button sits on the root and not on its face, because Select deactivates the face
        // while the tab is selected.
        UiButton button = root.Add<UiButton>(added => added.Face = face);
        return root.Add<TabButton>(tab =>
            (tab._button, tab._selectedHolder, tab._deselectedHolder) = (button, selected, face.SceneObject));
    }

    public void ReplaceOnClick(Action action) => _button.ReplaceOnClick(action);

    public void Select(bool isSelected = true)
    {
        _selectedHolder.SetActive(isSelected);
        _deselectedHolder.SetActive(!isSelected);
    }

    public void Deselect() => Select(false);
}
