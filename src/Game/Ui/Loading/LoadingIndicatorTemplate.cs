using Tilewind.Ui.Look;

namespace Tilewind.Ui.Loading;

/// <summary>Turns where a picture or a modal is still loading.</summary>
[Template("ImageLoadingActivity_P")]
internal static class LoadingIndicatorTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject holder = ui.Root(size: new(160, 160));
        ui.Icon(holder, "Wheel", "pinwheel", 160).SceneObject.Add<TurningWheel>();
        return holder;
    }
}
