using Tilewind.Content;
using Tilewind.Ui.Modals;

namespace Tilewind.Ui.Loading;

/// <summary>Shows how far a resource manager has come with its downloads.</summary>
public sealed class AssetsLoadingModalController : BaseModalsController<IAssetsLoadingModalViewPresenter>
{
    private Action? _closeInFinishedStateCallback;
    private ISpecializedResourceManager? _specializedResourceManager;
    private bool _canBypassTransition;

    /// <param name="resourceManager">The loader to watch.</param>
    /// <param name="closeInFinishedStateCallback">
    /// Runs once if the modal hides with everything loaded, but not by its close button.
    /// </param>
    public void Setup(ISpecializedResourceManager resourceManager, Action? closeInFinishedStateCallback)
    {
        _canBypassTransition = false;
        _specializedResourceManager = resourceManager;
        _closeInFinishedStateCallback = closeInFinishedStateCallback;
        DoWhenReady(() => View!.Setup(resourceManager));
    }

    /// <summary>Lets the modal show while the screen changes.</summary>
    public void ConfigureForTransition()
    {
        _canBypassTransition = true;
        DoWhenReady(() => View!.ConfigureForTransition());
    }

    public override bool CanBypassTransition() => _canBypassTransition;

    protected override void OnShow()
    {
        base.OnShow();
        View!.GoButtonClicked -= GoButtonHandler;
        View.GoButtonClicked += GoButtonHandler;
    }

    protected override void OnHide()
    {
        base.OnHide();
        View?.GoButtonClicked -= GoButtonHandler;
    }

    protected override void OnPostHide()
    {
        Action? callback = _closeInFinishedStateCallback;
        _closeInFinishedStateCallback = null;
        if (_specializedResourceManager?.Progress() >= 1)
            callback?.Invoke();
    }

    protected override void OnCloseButtonClicked()
    {
        _closeInFinishedStateCallback = null;
        base.OnCloseButtonClicked();
    }

    private void GoButtonHandler() => Hide();
}
