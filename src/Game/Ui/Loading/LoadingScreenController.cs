using Tilewind.App.Commands;
using Tilewind.App.Platform;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Loading;

/// <summary>Shows how far the commands of the start are.</summary>
public sealed class LoadingScreenController : BaseScreensController<ILoadingViewPresenter>
{
    private ProgressCommandsManager? _progressLoader;

    /// <summary>Called when the view has faded. It would still catch all touches.</summary>
    public override void Hide()
    {
        if (_progressLoader is not null)
            _progressLoader.OnProgressEvent -= OnLoadingProgress;

        View?.Hide();
    }

    protected override void OnContextInitialized()
    {
        _progressLoader = Context!.Resolve<ProgressCommandsManager>();
        _progressLoader.OnProgressEvent += OnLoadingProgress;
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.Load(_progressLoader!.GetProgress(), MultiDevice.GetUserId());
    }

    private void OnLoadingProgress(float progress) => View?.UpdateProgress(progress);
}
