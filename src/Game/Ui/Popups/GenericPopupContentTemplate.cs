/*
 * Builds the content that GenericPopupContentController.Create asks for by TemplateName.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Popups;

[Template(GenericPopupContentController.TemplateName)]
internal static class GenericPopupContentTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject content = ui.Root(size: new(760, 420));
        content.Add<GenericPopupContentController>(popup =>
        {
            popup.contentText = PopupTemplates.Label(ui, content, TextStyle.Body, new(700, 260), new(0, 60));
            popup.contentText.Wraps = true;
            // Measured from the centre, this row spans -210 to -90 and the label -70 to 190, which
            // leaves a gap of 20.
            popup.buttonsAnchor = ui.Object(content, "Buttons", new(760, 120), new(0, -150)).Transform;
        });
        return content;
    }
}
