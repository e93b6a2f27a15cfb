using Tilewind.Ui.Look;

namespace Tilewind.Ui.Loading;

/// <summary>Turns where a picture or a modal is still loading.</summary>
[Template("ImageLoadingActivity_P")]
internal static class LoadingIndicatorTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject holder = ui.Root(size: new(160, 160));
        UiImage wheel = ui.Icon(holder, "Wheel", "pinwheel", 160);
        wheel.SceneObject.Add<TurningWheel>();
        wheel.SceneObject.Add<DelayedFadeIn>(fade => fade._graphic = wheel);
        return holder;
    }
}
