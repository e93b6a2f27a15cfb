/*
 * Lays out the notification prompt: a window with pictures, a text and two buttons. The build
 * callback also stores both buttons in the view, whose OnShow attaches the clicks and would fail
 * on a missing button.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Services.Notifications.Prompt;

[Template("NotificationModal")]
internal static class NotificationTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<NotificationViewPresenter>("NOTIFICATION_PROMPT_TITLE", new(900, 1040), (view, panel) =>
        {
            SceneObject window = ui.SunnyWindow(panel, new(760, 340), new(0, 220));
            ui.Icon(window, "Guide", "guide", 280, new(-124, -20));
            ui.Floating(window, "Letter", "mail", 200, new(128, 6));
            ui.Paragraph(panel, "Text", "NOTIFICATION_PROMPT_TEXT", TextStyle.Lead, new(740, 150), new(0, -50));
            // The view's button fields start as null and get their values only here and in the
            // next statement.
            view._acceptButton = ui.MainButton(panel, "AcceptButton", "NOTIFICATION_PROMPT_ACCEPT", at: new(0, -225));
            view._declineButton = ui.Button(
                panel, "DeclineButton", "NOTIFICATION_PROMPT_DECLINE", new(400, 110), new(0, -390), ButtonKind.Secondary);
        });
}
