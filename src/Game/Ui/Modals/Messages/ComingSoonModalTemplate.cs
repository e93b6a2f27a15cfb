/*
 * Builds a fixed panel with a picture, a message and an OK button.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Modals.Messages;

/// <summary>The modal for something that is not available yet.</summary>
[Template("ComingSoonModal")]
internal static class ComingSoonModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<ComingSoonModalViewPresenter>("COMING_SOON_TITLE", new(900, 760), (view, panel) =>
        {
            ui.Icon(panel, "Picture", "map", 240, new(0, 130));
            ui.Paragraph(panel, "Message", "COMING_SOON_MESSAGE", TextStyle.Lead, new(740, 150), new(0, -75));
            LookButton button = ui.MainButton(panel, "OkButton", "GENERIC_OK", 400, new(0, -250));
            // OK clicks the view's own close button, so both ways out run the same handling.
            // CloseButton is read when the lambda runs and must be set by then.
            button.Calling(view, static v => v.CloseButton!.Click());
        });
}
