namespace Tilewind.Ui.Modals;

// Keeps touches from the screen while a modal is on its way.
public sealed partial class ModalsManager
{
    private readonly HashSet<ModalsQueueEntry> _loadingModals = [];

    /// <summary>Covers the whole screen and catches all touches.</summary>
    [Authored]
    internal SceneObject _locker = null!;

    [Authored]
    internal SceneObject _lockerScrim = null!;

    [Authored]
    internal Transform _lockerLoadingRoot = null!;

    private SceneObject? _loadingIndicator;

    /// <summary>True while the next modal can only show again once it has left the screen.</summary>
    private bool _isWaitingForHiding;

    public void SetLoadingIndicatorPrefab(SceneObject loadingIndicatorPrefab)
    {
        _loadingIndicator.OrNull()?.Destroy();
        _loadingIndicator = Templates.Copy(loadingIndicatorPrefab, _lockerLoadingRoot);
        RefreshLocker();
    }

    private void RefreshLocker()
    {
        bool isLoading = _loadingModals.Count > 0;
        bool isOverModals = _activeModalsStack.Count > 0 || _hidingModalsQueue.Exists(IsSeen);
        _locker.SetActive(isLoading || _isWaitingForHiding);
        _lockerScrim.SetActive(_isWaitingForHiding || (isLoading && isOverModals));
        _loadingIndicator.OrNull()?.SetActive(isLoading);
    }
}
