/*
 * Builds the tracking modal: a picture, a paragraph and one OK button that serves as the view's
 * close button.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Services.Permissions;

[Template("TrackPermissionModal")]
internal static class TrackPermissionTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Modal<TrackPermissionModalViewPresenter>("TRACK_PERMISSION_TITLE", new(900, 940), (view, panel) =>
        {
            ui.Floating(panel, "Picture", "passport", 260, new(0, 220));
            ui.Paragraph(panel, "Text", "TRACK_PERMISSION_DESCRIPTION", TextStyle.Lead, new(740, 260), new(0, -70));
            view.CloseButton = ui.MainButton(panel, "OkButton", "GENERIC_OK", at: new(0, -310));
        });
        // OkButton has taken the closing role, so the panel's own button is hidden. A changed
        // child path would break this lookup.
        root.Transform.Find("Panel/CloseButton")!.SceneObject.SetActive(false);
        return root;
    }
}
