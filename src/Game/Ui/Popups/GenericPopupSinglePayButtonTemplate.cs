/*
 * Builds the row that the pay-button controller's Create copies; it is 190 high, against 120 for
 * the plain row, to hold the price beside the button.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Popups;

[Template(GenericPopupSinglePayButtonController.TemplateName)]
internal static class GenericPopupSinglePayButtonTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject row = ui.Root(size: new(800, 190));
        row.Add<GenericPopupSinglePayButtonController>(popup =>
        {
            (popup.button, popup.text) = PopupTemplates.Button(ui, row, "Button", at: 0);
            popup.priceText = ui.Value(row, "Price", "0", TextStyle.Amount, at: new(0, 90));
        });
        return row;
    }
}
