/*
 * Builds the text that LoadingViewPresenter loads by this template's name, copies and fills with
 * the percentage.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Loading;

[Template("ProgressDescriptionText")]
internal static class ProgressTextTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject holder = ui.Root();
        ui.Value(holder, "Text", "", TextStyle.Counter with { Size = 38 }, new(400, 60));
        return holder;
    }
}
