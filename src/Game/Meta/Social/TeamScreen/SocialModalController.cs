using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>The team screen.</summary>
public sealed class SocialModalController : BaseModalsController<ISocialViewPresenter>
{
    private Action<bool>? _hideCallback;

    /// <summary>Also true while there is no view yet.</summary>
    public bool IsLoading => View?.IsLoading != false;

    /// <param name="hideCallback">Runs once, when the screen hides. It receives whether the close button was used.</param>
    public void Setup(Action<bool>? hideCallback) => _hideCallback = hideCallback;

    protected override void OnHide()
    {
        base.OnHide();
        Action<bool>? callback = _hideCallback;
        _hideCallback = null;
        callback?.Invoke(ClosedIntentionally);
    }
}
