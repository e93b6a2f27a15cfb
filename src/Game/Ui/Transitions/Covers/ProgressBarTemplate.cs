/*
 * Builds a template with one loading bar and a BarPercent that knows the bar and its label.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Transitions.Covers;

[Template("ProgressBar_P")]
internal static class ProgressBarTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject holder = ui.Root();
        ProgressBar bar = LoadingLook.AddBar(ui, holder, "Bar");
        // Relies on the bar having a child named Text.
        bar.SceneObject.Add<BarPercent>(percent =>
            (percent._bar, percent._label) = (bar, bar.Transform.Find("Text")!.SceneObject.Get<UiText>()!));
        return holder;
    }
}
