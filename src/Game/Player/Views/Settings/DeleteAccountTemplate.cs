/*
 * Builds the three pages of the delete-account panel and hands their objects to
 * DeleteAccountPanel, which shows one page at a time. Page lays out the common part, a picture
 * above a text. The finished panel is hung under the settings modal and left inactive until it is
 * opened.
 */
using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Player.Views.Settings;

/// <summary>Builds the delete-account panel as a part of the settings modal.</summary>
internal static class DeleteAccountTemplate
{
    public static SceneObject Build(UiBuilder ui, SceneObject settingsRoot)
    {
        SceneObject root = ui.Modal<DeleteAccountPanel>("DELETE_ACCOUNT_TITLE", new(900, 860), (view, panel) =>
        {
            view._closeButton = panel.Transform.Find("CloseButton")!.SceneObject.Get<UiButton>()!;
            view._confirmationPanel = Page(ui, panel, "Confirmation", "passport", "DELETE_ACCOUNT_CONFIRMATION");
            view._warningPanel = Page(ui, panel, "Warning", "warning", "DELETE_ACCOUNT_WARNING");
            view._donePanel = Page(ui, panel, "Done", "check", "DELETE_ACCOUNT_DONE");
            // The button is a child of the Done page and so appears and disappears with it. The
            // answers get a holder of their own because two pages use them.
            view._doneButton = ui.Button(view._donePanel, "DoneButton", "GENERIC_OK", new(400, 136), new(0, -290));
            SceneObject answers = view._yesNoButtonHolder = ui.Object(panel, "Answers");
            var size = new Vector2(368, 136);
            // At 368 wide and 198 from the middle, each answer reaches from 14 to 382 on its side,
            // which leaves a gap of 28 between them.
            view._yesButton = ui.Button(answers, "YesButton", "DELETE_ACCOUNT_YES", size, new(-198, -290), ButtonKind.Danger);
            view._noButton = ui.Button(answers, "NoButton", "DELETE_ACCOUNT_NO", size, new(198, -290));
        }, PanelKind.SuperHard);
        root.Name = "DeleteAccountPanel";
        root.Transform.SetParent(settingsRoot.Transform, keepWorldPlace: false);
        // Activating the root later runs the panel's OnEnabled, which starts it at the first
        // question.
        root.SetActive(false);
        return root;
    }

    private static SceneObject Page(UiBuilder ui, SceneObject panel, string name, string picture, string textId)
    {
        SceneObject page = ui.Object(panel, name);
        SceneObject stage = ui.Recess(page, "Stage", new(772, 280), new(0, 178)).SceneObject;
        ui.Icon(stage, "Picture", picture, 220);
        ui.Paragraph(page, "Text", textId, TextStyle.Lead, new(750, 200), new(0, -88));
        return page;
    }
}
