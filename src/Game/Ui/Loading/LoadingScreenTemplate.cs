/*
 * Builds the start screen for LoadingViewPresenter. The group sits on the screen itself, so that
 * SetTransparency fades the whole picture. The button fields stay null, which the presenter
 * allows.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Transitions.Covers;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Loading;

[Template("LoadingScreen")]
internal static class LoadingScreenTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Screen<LoadingViewPresenter>((view, screen) =>
    {
        view._canvasGroup = screen.Add<UiGroup>();
        LoadingLook.AddPicture(ui, screen);
        screen.Add<Engine.Clips.Animator>(animator => animator.Clips = LoadingLook.ClipsWith());
        view._progressBar = LoadingLook.AddBar(ui, screen, "Bar");
        view._progressBar.Transform.LocalPosition += new System.Numerics.Vector3(0, LoadingLook.BarHeight, 0);
        // The percentage text is later copied under the bar, so it moves along with it.
        view._percentageTextHolder = (UiRect)view._progressBar.Transform;
        view._tip = ui.Label(screen, "Tip", "TIP_LINE", TextStyle.Tip, new(900, 120), new(0, LoadingLook.TipHeight)).SceneObject;
        // The presenter turns the tip on in OnContextInitialized.
        view._tip.SetActive(false);
    });
}
