using Tilewind.Ui.Modals;

namespace Tilewind.Services.Permissions;

/// <summary>
/// Comes before the system's question about tracking, on systems that ask it. It may show while the game loads.
/// </summary>
public sealed class TrackPermissionModalController : BaseModalsController<ITrackPermissionModalViewPresenter>
{
    private Action? _callback;

    /// <param name="callback">Runs once, when the modal closes.</param>
    public void Setup(Action? callback) => _callback = callback;

    public override bool CanBypassTransition() => true;

    protected override void OnHide()
    {
        base.OnHide();
        Action? callback = _callback;
        _callback = null;
        callback?.Invoke();
    }
}
