namespace Tilewind.Core.Components;

/// <summary>
/// The base of the game's scene components. One that is disabled before its first enable runs its destroy hook at once, so a
/// destroy hook must only clear, unsubscribe and release, and must be safe to run twice.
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
