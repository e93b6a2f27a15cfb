/*
 * Builds a template with a single paragraph, left empty until a tip is put in.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Transitions.Covers;

[Template("TipsText")]
internal static class TipsTextTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject holder = ui.Root();
        ui.Paragraph(holder, "Text", "", TextStyle.Tip, new(900, 120));
        return holder;
    }
}
