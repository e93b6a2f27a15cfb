/*
 * Shows one suggested answer as a row with a letter, and reports a tap on it by index. The row
 * doesn't mark itself when tapped: IceBreakerScreen gets the index and calls Select on all its
 * rows, so that one at most is marked.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.IceBreaking;

/// <summary>One suggested answer on the <see cref="IceBreakerScreen"/>.</summary>
public sealed class AnswerView : QzvComponent
{
    [Authored]
    private UiImage _face = null!;

    [Authored]
    private UiText _indexText = null!;

    [Authored]
    private LocalizedTextPro _answerText = null!;

    [Authored]
    private UiButton _selectButton = null!;

    /// <param name="selectedCallback">Receives the index.</param>
    public void Setup(int index, string answerTextId, Action<int> selectedCallback)
    {
        // Counts letters up from A: index 0 gives "A", index 2 gives "C".
        _indexText.Text = $"{(char)('A' + index)}";
        _answerText.SetTextId(answerTextId);
        // Replaces the earlier handler, since the same row is set up again each time the sheet
        // opens.
        _selectButton.ReplaceOnClick(() => selectedCallback(index));
        Select(false);
    }

    public void Select(bool isSelected) => _face.Sprite = FaceOf(isSelected);

    /// <summary>
    /// IceBreakerScreen uses this for its input field too, so that the field is marked like a row.
    /// </summary>
    internal static Sprite? FaceOf(bool isSelected) => LookPictures.Find(isSelected ? "row-own" : "row");

    internal static AnswerView Build(UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2 at)
    {
        UiImage face = ui.Piece(parent, name, "row", size, at);
        SceneObject root = face.SceneObject;
        return root.Add<AnswerView>(view =>
        {
            view._face = face;
            view._indexText = ui.Value(root, "Letter", "", TextStyle.Amount, new(80), new(-334, 4));
            view._answerText = ui.PlayerText(root, "Text", TextStyle.Lead, 640, new(40, 4)).Localized();
            view._selectButton = root.Add<UiButton>(button => button.Face = face);
        });
    }
}
