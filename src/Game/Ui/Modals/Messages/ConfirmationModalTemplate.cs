/*
 * Builds the panel of a question with two answers and stores its texts and buttons in the
 * presenter's fields. The presenter's Setup later replaces the text ids given here.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Modals.Messages;

[Template("ConfirmationModal")]
internal static class ConfirmationModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<ConfirmationModalViewPresenter>("GENERIC_OK", MessageTemplate.PanelSize, (view, panel) =>
        {
            view._title = LookModals.TitleOf(panel);
            MessageTemplate.AddPicture(ui, panel, "quiz");
            // Adds the component through which Setup changes the message; the button labels below
            // already carry theirs and are only looked up.
            view._message = ui.Paragraph(panel, "Message", "", TextStyle.Lead, new(800, 190), new(0, -98))
                .SceneObject.Add<LocalizedTextPro>();
            // Each button is 380 wide with its centre 204 from the middle, so its inner edge lies
            // at 204 - 190 = 14 and the gap between them is 28.
            var size = new Vector2(380, 140);
            LookButton reject = ui.Button(panel, "RejectButton", "GENERIC_OK", size, new(-204, -296), ButtonKind.Secondary);
            LookButton confirm = ui.Button(panel, "ConfirmButton", "GENERIC_OK", size, new(204, -296));
            (view._rejectButton, view._rejectButtonText) = (reject, reject.Label!.SceneObject.Get<LocalizedTextPro>()!);
            (view._confirmButton, view._confirmButtonText) = (confirm, confirm.Label!.SceneObject.Get<LocalizedTextPro>()!);
        });
}
