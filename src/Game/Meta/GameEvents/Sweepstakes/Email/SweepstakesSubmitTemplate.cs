/*
 * Builds the modal that thanks the player for a stored address, with pictures, a message and an OK
 * button. The button goes into the presenter's field, and its click reaches the controller as an
 * event that hides the modal.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

[Template("SweepstakesSubmitModal")]
internal static class SweepstakesSubmitTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Modal<SweepstakesEmailSubmittedViewPresenter>(
        "SWEEPSTAKES_SUBMITTED_TITLE",
        new(860, 780),
        (view, panel) =>
        {
            ui.Icon(panel, "Mail", "mail", 250, new(0, 170));
            ui.Icon(panel, "Check", "check", 120, new(110, 90));
            ui.Paragraph(panel, "Text", "SWEEPSTAKES_SUBMITTED_MESSAGE", TextStyle.Lead, new(720, 120), new(0, -46));
            view._okButton = ui.MainButton(panel, "OkButton", "GENERIC_OK", 440, new(0, -226));
        },
        PanelKind.Hard);
}
