using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Debugging.Screen;

/// <summary>The controller of the debug screen. Closing the screen returns to the previous one.</summary>
internal sealed class DebugScreenControllerWrapper : BaseScreensController<IDebugScreenViewPresenter>
{
    protected override void OnCloseButtonClicked()
    {
        base.OnCloseButtonClicked();
        ScreensBuilder.ShowPreviousScreen();
    }
}
