/*
 * Builds the dual-button row mirrored, with the first button at 200 and the second at -200.
 */
namespace Tilewind.Ui.Popups;

[Template(GenericPopupDualButtonController.InvertedTemplateName)]
internal static class GenericPopupDualButtonInvertedTemplate
{
    public static SceneObject Build(UiBuilder ui) => PopupTemplates.DualButtons(ui, firstAt: 200);
}
