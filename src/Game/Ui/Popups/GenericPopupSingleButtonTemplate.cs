/*
 * Builds the 800 by 120 row that the single-button controller's Create copies, with one centred
 * button whose parts fill the controller's authored fields.
 */
namespace Tilewind.Ui.Popups;

[Template(GenericPopupSingleButtonController.TemplateName)]
internal static class GenericPopupSingleButtonTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject row = ui.Root(size: new(800, 120));
        row.Add<GenericPopupSingleButtonController>(popup =>
            (popup.button, popup.text) = PopupTemplates.Button(ui, row, "Button", at: 0));
        return row;
    }
}
