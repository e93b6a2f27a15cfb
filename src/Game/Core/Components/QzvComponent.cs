namespace Tilewind.Core.Components;

/// <summary>
/// The base of the game's scene components. One that is disabled before it noted being enabled runs its destroy hook at once,
/// so a destroy hook only clears, unsubscribes and releases, and bears being run again.
/// </summary>
public abstract class QzvComponent : Component
{
    protected bool _hasBeenEnabled;

    protected override void OnEnabled() => _hasBeenEnabled = true;

    protected override void OnDisabled()
    {
        if (!_hasBeenEnabled)
            OnDestroyed();
    }

    protected override void OnDestroyed()
    {
    }
}
