/*
 * Builds the save-progress modal in code and fills the fields of SaveProgressViewPresenter with
 * the objects it makes. Build stacks a picture, a description, one row per platform and the
 * general logout button in a single column. Platform returns the three parts of a row as a tuple,
 * which Build unpacks into the view's fields, so the view can later hide the row or wire its
 * buttons.
 */
using System.Numerics;
using Tilewind.Player.Login;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Player.Views.SaveProgress;

[Template("SaveProgressModal")]
internal static class SaveProgressTemplate
{
    private const float Width = 792;

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<SaveProgressViewPresenter>("SAVE_PROGRESS_TITLE", new(920, 1100), (view, panel) =>
        {
            // The background is looked up by name, so the modal frame must contain a child called
            // Dimmer; without it this line throws. Adding a button to it lets a tap beside the
            // panel close the modal.
            view._bgCloseButton = view.Transform.Find("Dimmer")!.SceneObject.Add<UiButton>();
            SceneObject column = ui.FittedColumn(panel, Width, spacing: 24, margin: 174, drop: 18);
            AddPicture(ui, column);
            ui.Paragraph(column, "Text", "SAVE_PROGRESS_DESCRIPTION", TextStyle.Lead, new(Width, 160))
                .SceneObject.KeepSize(Width, 160);
            (view._facebookContainer, view._facebookSaveProgress, view._fbLogoutButton) =
                Platform(ui, column, AccountType.Facebook);
            (view._googleContainer, view._googleSaveProgress, view._googleLogoutButton) =
                Platform(ui, column, AccountType.Google);
            (view._appleContainer, view._appleSaveProgress, view._appleLogoutButton) = Platform(ui, column, AccountType.Apple);
            BuildLogout(ui, column, view);
        });

    private static void AddPicture(UiBuilder ui, SceneObject column)
    {
        var size = new Vector2(Width, 290);
        SceneObject picture = ui.Object(column, "Picture", size);
        picture.KeepSize(size.X, size.Y);
        SceneObject window = ui.SunnyWindow(picture, size, Vector2.Zero);
        ui.Icon(window, "Guide", "guide", 250, new(-124, -16));
        ui.Floating(window, "Cloud", "cloud", 200, new(128, 10));
    }

    private static (SceneObject Row, SaveProgressButton Login, UiButton Logout) Platform(
        UiBuilder ui, SceneObject column, AccountType platform)
    {
        // The enum member's name is both the row's object name and the text given to the name
        // label, so renaming a member changes both.
        SceneObject row = ui.Row(column, platform.ToString(), new(Width, 156)).SceneObject;
        row.KeepSize(Width, 156);
        TextStyle style = TextStyle.Heading with { Size = 46 };
        ui.Value(row, "Name", platform.ToString(), style, new(240, 80), new(-236, 2), TextAlignment.MiddleLeft);
        // Reading the offsets as centres from the middle of the row, the name spans -356 to -116,
        // the logout button -100 to -4 and the login button 12 to 372. A wider part would need the
        // others moved.
        LookButton login = ui.Button(row, "LoginButton", "SOCIAL_LOGIN_WHEN_LOGGED_BY_OTHER", new(360, 112), new(192, 2));
        SceneObject check = ui.Icon(login.SceneObject, "Check", "check", 72, new(166, 44)).SceneObject;
        LookButton logout = ui.RoundButton(row, "PlatformLogoutButton", "sign-out", 96, new(-52, 2));
        SaveProgressButton button = login.SceneObject.Add<SaveProgressButton>(added =>
        {
            // SaveProgressButton hooks its tap handler to this array in OnCreated, so it has to be
            // filled before that runs.
            added._buttons = [login];
            added._loginText = login.Label!.SceneObject.Get<LocalizedTextPro>()!;
            // The check mark and the row's logout button are switched together by SetState, so
            // signing out of a platform is offered only while it is linked.
            added._loggedInHolders = [check, logout.SceneObject];
        });
        return (row, button, logout);
    }

    /// <summary>The button stays tappable while it looks grey, so that it can say why nothing happens.</summary>
    private static void BuildLogout(UiBuilder ui, SceneObject column, SaveProgressViewPresenter view)
    {
        var size = new Vector2(400, 104);
        SceneObject holder = ui.Object(column, "LogoutButton", size);
        // The column reserves 120 units of height for a button drawn 104 high.
        holder.KeepSize(size.X, size.Y + 16);
        holder.Add<UiPressLook>();
        holder.Add<ButtonSound>();
        // The tap target sits on the holder and not on a face, so swapping the two faces leaves
        // the button itself active.
        view._logoutButton = holder.Add<UiButton>();
        view._logoutEnabledContainer = Face("Enabled", "button-danger", TextStyle.Red);
        view._logoutDisabledContainer = Face("Disabled", "button-disabled", TextStyle.Grey);

        SceneObject Face(string name, string picture, TextStyle style)
        {
            SceneObject face = ui.Piece(holder, name, picture, size).SceneObject;
            TextStyle small = style with { Size = 48, EdgeWidth = 4, Drop = 3 };
            ui.Label(face, "Text", "GENERIC_LOGOUT_TITLE", small, size - new Vector2(52, 0), new(0, 5));
            return face;
        }
    }
}
