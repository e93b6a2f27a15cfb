/*
 * Builds the claim window and fills the presenter's three fields, which Setup and OnCreated use
 * without a null check.
 */
using Tilewind.App.Languages;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Services.DeepLinks.Gifts;

[Template("ClaimGiftModal")]
internal static class ClaimGiftTemplate
{
    /// <summary>
    /// The same id that the presenter falls back to, so the built window and a gift without a
    /// message read alike.
    /// </summary>
    private const string MessageId = LocalizationManagerHelper.DefaultGiftMessageKey;

    public static SceneObject Build(UiBuilder ui) => ui.Modal<ClaimGiftModalViewPresenter>(
        LocalizationManagerHelper.DefaultGiftTitleKey, new(960, 1120), (view, panel) =>
        {
            SceneObject stage = ui.SunnyWindow(panel, new(832, 500), new(0, 200));
            ui.Floating(stage, "Gift", "gift", 400, new(0, -6));
            ui.Sparkles(stage, reach: 380);

            UiText message = ui.Paragraph(panel, "Message", MessageId, TextStyle.Heading, new(800, 210), new(0, -180));
            view._message = message.SceneObject.Get<LocalizedTextPro>()!;
            view._title = LookModals.TitleOf(panel);
            // Both labels can hold a gift's own text of any length, so what does not fit their
            // boxes ends in an ellipsis.
            message.Overflow = view._title.Text!.Overflow = TextOverflow.Ellipsis;
            view._claimButton = ui.MainButton(panel, "ClaimButton", "GIFT_CLAIM", at: new(0, -400));
        });
}
