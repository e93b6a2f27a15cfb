namespace Tilewind.Ui.Transitions.Covers;

[Template("ProgressBar_P")]
internal static class ProgressBarTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject holder = ui.Root();
        LoadingLook.AddBar(ui, holder, "Bar");
        return holder;
    }
}
