/*
 * Builds the e-mail modal's objects and stores them in the fields of its view presenter. The
 * banner window starts out empty; the presenter later puts copies of banner templates into it.
 */
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

[Template("SweepstakesEmailModal")]
internal static class SweepstakesEmailTemplate
{
    /// <summary>
    /// Also the only entry of the title ids, so it serves every milestone number: for milestone 3
    /// the presenter takes index Min(3, 0), which is 0.
    /// </summary>
    private const string TitleId = "SWEEPSTAKES_SIGN_UP";
    private const int LongestAddress = 254;

    public static SceneObject Build(UiBuilder ui) => ui.Modal<SweepstakesEmailViewPresenter>(
        TitleId,
        new(960, 1020),
        (view, panel) =>
        {
            (view._title, view._titleIds) = (LookModals.TitleOf(panel), [TitleId]);
            view._bannerParent = ui.Window(panel, "Banner", SweepstakesLook.BannerSize, new(0, 204)).Transform;
            view._emailInputField =
                ui.Field(panel, "EmailField", "SWEEPSTAKES_EMAIL_HINT", new(SweepstakesLook.Width, 116), new(0, -100));
            view._emailInputField.CharacterLimit = LongestAddress;
            ui.Label(
                panel, "Note", "SWEEPSTAKES_SIGN_UP_OPTIONAL", TextStyle.Label, new(SweepstakesLook.Width, 48), new(0, -204));
            view._submitButton = ui.MainButton(panel, "SubmitButton", "SWEEPSTAKES_EMAIL_SUBMIT", at: new(0, -350));
        },
        PanelKind.Hard);
}
