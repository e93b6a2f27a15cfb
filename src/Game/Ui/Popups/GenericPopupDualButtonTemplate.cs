/*
 * Builds the dual-button row with the first button at -200 and the second at 200.
 */
namespace Tilewind.Ui.Popups;

[Template(GenericPopupDualButtonController.TemplateName)]
internal static class GenericPopupDualButtonTemplate
{
    public static SceneObject Build(UiBuilder ui) => PopupTemplates.DualButtons(ui, firstAt: -200);
}
