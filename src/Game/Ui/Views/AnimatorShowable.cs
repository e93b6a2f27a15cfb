/*
 * Turns show and hide requests into animator clips and tracks the visibility they lead to. A
 * request sets a turning state, the clip's end trigger sets a flag, and OnFrame combines the two
 * into the final state. Immediate requests set the final state directly.
 */
using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Views;

/// <summary>
/// Shows by playing the animator's "Show" clip, which holds its last frame, and hides by playing "Hide". While hidden it is
/// neither drawn nor touchable.
/// </summary>
public sealed class AnimatorShowable : QzvComponent, IAnimatedShowable
{
    private const string ShowClip = "Show";
    private const string HideClip = "Hide";

    /// <summary>
    /// Each flag records that its clip has ended; the opposite request clears it, so an old ending
    /// cannot complete a new transition.
    /// </summary>
    private bool _animIsVisible;
    private bool _animIsHidden;
    private Animator _animator = null!;
    private UiGroup _group = null!;
    private VisibilityState _visibility;
    private bool _initialized;

    /// <summary>Returns the visibility. An inactive object plays no clip, so its change counts as finished at once.</summary>
    public VisibilityState GetVisibility() => _visibility switch
    {
        VisibilityState.TurningVisible when !ActiveAndEnabled => VisibilityState.Visible,
        VisibilityState.TurningHidden when !ActiveAndEnabled => VisibilityState.Hidden,
        _ => _visibility,
    };

    public void Show(bool immediately)
    {
        // A request may arrive before OnCreated, so the components are fetched here if necessary.
        Initialize();
        // The group must be visible before the clip starts, whereas an animated hide keeps it
        // visible until its clip has ended.
        SetSeen(true);
        _animator.SetSwitch(ShowClip, on: true);
        _animIsHidden = false;
        if (immediately)
            SkipTo(ShowClip);

        _visibility = immediately ? VisibilityState.Visible : VisibilityState.TurningVisible;
    }

    public void Hide(bool immediately)
    {
        Initialize();
        // Read before the switch is cleared, so that a repeated Hide does not restart the clip.
        bool wasOn = _animator.GetSwitch(ShowClip);
        _animator.SetSwitch(ShowClip, on: false);
        _animIsVisible = false;
        if (immediately)
        {
            SetSeen(false);
            _visibility = VisibilityState.Hidden;
            return;
        }

        if (wasOn)
            _animator.Play(HideClip);

        _visibility = VisibilityState.TurningHidden;
    }

    [AnimationTriggered(ShowClip)]
    public void OnShowClipEnded() => _animIsVisible = true;

    [AnimationTriggered(HideClip)]
    public void OnHideClipEnded() => _animIsHidden = true;

    protected override void OnCreated() => Initialize();

    protected override void OnFrame()
    {
        // Only a matching state and flag settle the change, so a hide reversed by Show does not
        // make the group invisible.
        if (_visibility == VisibilityState.TurningHidden && _animIsHidden)
        {
            _visibility = VisibilityState.Hidden;
            SetSeen(false);
        }
        else if (_visibility == VisibilityState.TurningVisible && _animIsVisible)
        {
            _visibility = VisibilityState.Visible;
        }
    }

    private void Initialize()
    {
        // A second run would reset the visibility to Hidden and blank a view already shown.
        if (_initialized)
            return;

        _initialized = true;
        _animator = SceneObject.GetOrAdd<Animator>();
        _group = SceneObject.GetOrAdd<UiGroup>();
        _visibility = VisibilityState.Hidden;
        _animIsHidden = true;
        SetSeen(false);
    }

    private void SkipTo(string clip)
    {
        // Starts the clip at its end, then advances by zero so that no further time passes.
        _animator.Play(clip, from: 1);
        _animator.Advance(0);
    }

    private void SetSeen(bool seen)
    {
        // Both change together, so an invisible group does not block the pointer.
        _group.Alpha = seen ? 1 : 0;
        _group.BlocksPointer = seen;
    }
}
