/*
 * Builds the change-name modal in code and hands its widgets to the fields of
 * ChangeNameViewPresenter. Build places the avatar preview, the name field, the grid and the done
 * button on the panel. The grid holds a single inactive item, which the presenter copies for each
 * avatar it offers.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Player.Views.ChangeName;

[Template("ChangeNameModal")]
internal static class ChangeNameTemplate
{
    /// <summary>
    /// Fits five columns exactly: 5 * 148 for the cells, 4 * 10 for the gaps and 2 * 26 for the
    /// padding make 832. Change the cell size, spacing or padding only together with this width.
    /// </summary>
    private const float Width = 832;
    private const float CellSize = 148;

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<ChangeNameViewPresenter>("CHANGE_NAME_TITLE", new(960, 1160), (view, panel) =>
        {
            view._asyncAvatar = ui.PlayerAvatar(panel, "Preview", 200, new(-312, 360), hasFlag: true);
            BuildNameField(ui, panel, view);
            BuildGrid(ui, panel, view);
            view._doneButton = ui.MainButton(panel, "DoneButton", "CHANGE_NAME_DONE", at: new(0, -430));
        });

    private static void BuildNameField(UiBuilder ui, SceneObject panel, ChangeNameViewPresenter view)
    {
        const float left = -186;
        var size = new Vector2(486, 104);
        // Positions are centres, so the left edge is turned into one: -186 + 486 / 2 = 57. The
        // field then ends at 300, which leaves 12 before the pencil button, whose left edge is at
        // 364 - 52 = 312.
        float middle = left + (size.X / 2);
        ui.Label(
            panel, "Caption", "CHANGE_NAME_CAPTION", TextStyle.Label, new(470, 48), new(middle, 438), TextAlignment.MiddleLeft);
        UiImage ground = ui.Recess(panel, "NameField", size, new(middle, 356));
        // The clipping window is 44 narrower than the field, so a long name is cut off before it
        // reaches the field's edge.
        SceneObject window = ui.Object(ground.SceneObject, "Window", size - new Vector2(44, 0));
        window.Add<UiClip>();
        TextStyle style = TextStyle.Heading with { Size = 36 };
        view._nameText =
            ui.Value(window, "Text", "", style, size - new Vector2(44, 0), alignment: TextAlignment.MiddleLeft);
        view._nameText.SizesItself = false;
        view._nameInputField = ground.SceneObject.Add<UiInputField>(field => field.Label = view._nameText);
        (view._defaultNameColor, view._overridenNameColor) = (LookColors.SecondLine, LookColors.Name);
        view._changeNameButton = ui.RoundButton(panel, "EditButton", "pencil", 104, new(364, 356));
        TextStyle warning = TextStyle.Small with { Size = 30, Color = Tint.Parse("D02C3C") };
        // With a width of 586 around 115 the message starts at -178, in line with the caption
        // above the field (57 - 235).
        view._errorHandler = ui.Label(
            panel, "Error", "CHANGE_NAME_INVALID", warning, new(586, 48), new(115, 274), TextAlignment.MiddleLeft).SceneObject;
    }

    private static void BuildGrid(UiBuilder ui, SceneObject panel, ChangeNameViewPresenter view)
    {
        var size = new Vector2(Width, 528);
        SceneObject ground = ui.Recess(panel, "Avatars", size, new(0, -45)).SceneObject;
        view._avatarsScroll = ui.ScrollList(ground, "Scroll", size - new Vector2(0, 12));
        SceneObject grid = ui.Object(view._avatarsScroll.Content!.SceneObject, "Grid");
        grid.Add<UiGrid>(static layout =>
        {
            layout.CellSize = new Vector2(CellSize);
            layout.Spacing = new Vector2(10);
            layout.Padding = new Edges(26, 26, 26, 26);
        });
        view._avatarsRoot = grid.Transform;

        SceneObject item = ui.Object(grid, "Avatar", new Vector2(CellSize));
        AsyncImage image = ui.RemoteImage(item, "Picture", new Vector2(CellSize * 0.8f), new(0, 2));
        ui.Piece(item, "Frame", "frame-avatar", new Vector2(CellSize * 0.9f), scale: 1.2f);
        SceneObject marker = ui.Object(item, "Marker");
        // The ring is 160 wide and so reaches 6 beyond the cell on each side, into the gap of 10
        // between cells.
        ui.Icon(marker, "Ring", "avatar-chosen", CellSize + 12);
        ui.Icon(marker, "Check", "check", 64, new(52, -52));
        item.Add<UiPressLook>();
        view._avatarItemTemplate = item.Add<AvatarItem>(avatar =>
            (avatar._avatarImage, avatar._selectedHolder, avatar._button) = (image, marker, item.Add<UiButton>()));
        // The pattern itself must stay hidden; the presenter switches on each copy it makes.
        item.SetActive(false);
    }
}
