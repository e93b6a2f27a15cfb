/*
 * Keeps a disabled overlay in step with a button's interactable flag.
 * SetButtonInteractableAnimated writes the flag, then RefreshVisualState compares it with the
 * state last drawn and starts the Fade routine, stopping the previous one. Enabling redraws
 * without a fade, which picks up changes made while the component was inactive.
 */
using System.Collections;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>Fades a disabled look over a button while it is not interactable.</summary>
public sealed class ButtonActiveStateSwitcher : QzvComponent
{
    private const float FadeSeconds = 0.3f;

    [Authored]
    internal VisualState _inactiveState = new();

    private UiButton? _button;
    private Routine? _fade;
    private bool _lastInteractableState;
    private bool _isInitialized;

    /// <summary>
    /// Looked up on first use and again if the cached button was destroyed.
    /// </summary>
    private UiButton Button => _button.OrNull()
        ?? (_button = SceneObject.Get<UiButton>() ?? throw new InvalidOperationException($"'{Name}' has no button"));

    /// <summary>The button takes no touches while its look changes.</summary>
    public void SetButtonInteractableAnimated(bool interactable)
    {
        Button.Interactable = interactable;
        // While inactive only the flag changes; OnEnabled applies the look later.
        if (!ActiveAndEnabled)
            return;

        if (Button.Face is not { } face)
        {
            RefreshVisualState(_isInitialized ? FadeSeconds : 0, null);
            return;
        }

        face.CatchesPointer = false;
        // False means no fade started and the callback will not run, so pointer catching is
        // restored here.
        if (!RefreshVisualState(_isInitialized ? FadeSeconds : 0, () => face.CatchesPointer = true))
            face.CatchesPointer = true;
    }

    public void DebugSetActive() => SetButtonInteractableAnimated(true);

    public void DebugSetInactive() => SetButtonInteractableAnimated(false);

    /// <summary>Matches the look to the button's state. Returns false when it already matches.</summary>
    public bool RefreshVisualState(float duration, Action? callback)
    {
        bool interactable = Button.Interactable;
        // A zero duration skips this shortcut and forces a redraw. So does the first call, when
        // the last state is only a default.
        if (interactable == _lastInteractableState && duration != 0 && _isInitialized)
            return false;

        _isInitialized = true;
        _lastInteractableState = interactable;
        StopRoutine(_fade);
        _fade = StartRoutine(Fade(interactable, duration, callback));
        return true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        RefreshVisualState(0, null);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A fade cut short never reaches its callback, so the face is restored here. The field is
        // read directly to avoid the property's lookup and exception.
        if (_button?.Face is { } face)
            face.CatchesPointer = true;
    }

    private IEnumerator Fade(bool interactable, float duration, Action? callback)
    {
        // The target opacity of the disabled look: 0 when interactable, 1 when not.
        float end = interactable ? 0 : 1;
        foreach (UiImage image in _inactiveState.Images)
            image.SceneObject.SetActive(true);

        _inactiveState.Text.SetActiveSafe(true);
        // Shown while the button is interactable and hidden otherwise, switching as the fade
        // begins.
        _inactiveState.ObjectToDisableWhenActive.SetActiveSafe(interactable);

        for (float timer = 0; timer < duration; timer += FrameTime.Delta)
        {
            // When disabling over 0.3 seconds, the alpha at 0.15 is 0.5; enabling runs from 1 down
            // to 0.
            SetAlpha(float.Lerp(1 - end, end, timer / duration));
            yield return null;
        }

        // The loop stops short of the exact end value, and with zero duration it does not run at
        // all.
        SetAlpha(end);
        callback.InvokeSafe();
    }

    private void SetAlpha(float alpha)
    {
        foreach (UiImage image in _inactiveState.Images)
            image.Alpha = alpha;

        _inactiveState.Text.OrNull()?.SetAlpha(alpha);
    }
}
