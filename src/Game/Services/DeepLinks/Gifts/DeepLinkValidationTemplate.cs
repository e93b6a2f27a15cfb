/*
 * Builds the waiting window from a dimmer and a panel with a turning wheel and a text; it has no
 * button of its own.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Services.DeepLinks.Gifts;

[Template("DeepLinkValidationModal")]
internal static class DeepLinkValidationTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        root.Add<DeepLinkValidationViewPresenter>();
        UiImage dimmer = ui.Dimmer(root);
        SceneObject panel = ui.Panel(root, "Panel", new(720, 520)).SceneObject;
        // The group sits on the panel, so the motion below receives the panel's contents and the
        // dimmer as two separate parts.
        UiGroup group = panel.Add<UiGroup>();
        ui.Icon(panel, "Wheel", "pinwheel", 200, new(0, 76)).SceneObject.Add<TurningWheel>();
        ui.Paragraph(panel, "Text", "DEEPLINK_VALIDATING", TextStyle.Heading, new(580, 120), new(0, -116));
        root.Add<ModalMotion>(motion => (motion._dimmer, motion._panel) = (dimmer, group));
        return root;
    }
}
