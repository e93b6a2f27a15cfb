/*
 * Builds the parts of the team screen and stores them in the presenter's fields, through which
 * ChatHandlers and MembershipHandlers reach the dialogs. Build creates the modal, and Fill then
 * adds the parts. The order of the calls in Fill matters twice: it sets what covers what, and a
 * part must exist before another is placed inside it.
 */
using System.Numerics;
using Tilewind.Meta.Social.Attachments;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.IceBreaking;
using Tilewind.Meta.Social.Info;
using Tilewind.Meta.Social.Logos;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>The team screen: its main views lie on the panel, and its overlays above it, the topmost last.</summary>
[Template("SocialModal")]
internal static class SocialModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<SocialViewPresenter>("", TeamLook.PanelSize, (view, panel) => Fill(ui, view, panel), at: TeamLook.PanelPlace);

    private static void Fill(UiBuilder ui, SocialViewPresenter view, SceneObject panel)
    {
        SceneObject root = view.SceneObject;
        view._browseTeamView = BrowseTeamView.Build(ui, panel);
        view._teamChatView = TeamChatView.Build(ui, panel);
        // Lies inside the chat view, so that view must be built first.
        view._iceBreakerPanel = IceBreakerPanel.Build(ui, view._teamChatView.SceneObject);
        view._noConnectionView = ui.Object(panel, "NoConnection");
        ui.Icon(view._noConnectionView, "Picture", "mate", 320, new(0, 120));
        ui.Paragraph(view._noConnectionView, "Text", "OFFLINE_CONNECTION_PROBLEM", TextStyle.Lead, new(700, 140), new(0, -140));

        view._iceBreakerScreen = IceBreakerScreen.Build(ui, root);
        view._iceBreakerAnswersScreen = IceBreakerAnswersScreen.Build(ui, root);
        view._messageContextDialog = MessageContextDialog.Build(ui, root);
        view._attachmentScreen = AttachmentScreen.Build(ui, root);
        view._pictureChooser = PictureChooser.Build(ui, root);
        view._teamInfoView = TeamInfoView.Build(ui, root);
        view._teamEditScreen = TeamEditScreen.Build(ui, root);
        view._logoSelectionScreen = TeamLogoSelectionScreen.Build(ui, root);
        // Built after the team info view, so that a question asked from there appears above it.
        view._dialogScreen = DialogScreen.Build(ui, root);

        // The loader leaves the close button free.
        UiImage veil =
            ui.Image(root, "Loader", null, TeamLook.PanelSize - new Vector2(56, 112), TeamLook.PanelPlace - new Vector2(0, 26));
        // The veil is 56 narrower and 112 shorter than the panel and sits 26 lower. Measured from
        // their centres, that leaves 28 on each side, 82 at the top and 30 at the bottom.
        veil.Color = Tint.White.WithAlpha(0.45f);
        ui.Spinner(veil.SceneObject, 180).SetActive(true);
        view._loaderHolder = veil.SceneObject;
        // The spinner inside is already active, so switching this holder alone shows or hides
        // both.
        view._loaderHolder.SetActive(false);
        // Built last, so that an error stays readable above the loader and the other overlays.
        view._errorScreen = ErrorScreen.Build(ui, root);
    }
}
