/*
 * Handles a booster button's selection and the events that change it. Use flips Pressed, and the
 * setter tints the button, refreshes it and calls Press or Release, which mirror each other:
 * pulse, description, hint parts and highlights. Hint and the pressed pulse share one tween, so
 * starting either replaces the other.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Messages;
using Tilewind.Services.Haptics;

namespace Tilewind.Levels.Boosters;

// Whoever listens is told first; then the button shows its new state.
public sealed partial class BoostButton
{
    /// <summary>
    /// The length of one half of the pulse, so growing and shrinking back take 1 second together.
    /// </summary>
    private const double PulseSeconds = 0.5;

    private static readonly Tint s_pressedTint = Tint.Parse("E8E8E8");

    /// <summary>
    /// Read from the transform at first use and then kept, so that a scale in the middle of a pulse
    /// isn't taken for the resting one.
    /// </summary>
    private Vector3? _defaultScale;
    private Tween? _tween;
    private bool _pressed;

    /// <summary>Whether the booster waits for a cell.</summary>
    public bool Pressed
    {
        get => _pressed;
        set
        {
            _pressed = value;
            if (_useButton.Face is { } face)
                face.Color = value ? s_pressedTint : Tint.White;

            Refresh_Internal(enableButton: false);
            if (value)
                Press();
            else
                Release();
        }
    }

    private Vector3 DefaultScale => _defaultScale ??= Transform.LocalScale;

    private Vector3 PressedScale => DefaultScale * BoostButtonScaleMult;

    public void Finish()
    {
        // Goes through the setter, so Release has run before the use is reported.
        Pressed = false;
        _analyticsReporter.BoostUsed(Id);
    }

    public void Hint(float cycleTime, int cycles)
    {
        // Comes before the switch goes on, so that the old tween's callback can't turn off the new
        // hint.
        StopHint();
        _hintAnimator?.SetSwitch(ShowSwitch, true);
        _tween = Pulse(cycleTime / 2, Ease.InOutQuad)
            .Repeat(cycles)
            .WhenStopped(() => _hintAnimator.OrNull()?.SetSwitch(ShowSwitch, false));
    }

    public void StopHint() => _tween?.Stop();

    private void Use()
    {
        if (_locked)
            return;

        AudioProxy.PlaySound("ShovelStart");
        _vibrations.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
        Pressed = !Pressed;
    }

    private void Press()
    {
        OnPressed(this);
        _tween?.Stop();
        _tween = Pulse(PulseSeconds, Ease.OutQuad).Repeat(-1);
        _descriptionPanel?.Show(Id);
        ShowHint(isShown: true);
        _highlightSystem?.LeaveOnlyAvailableTo(BoosterItem);
        _eventDispatcher?.TriggerEventNextFrame(_eventDispatcher.GetMessage<BoostButtonPressedEvent>());
    }

    private void Release()
    {
        OnReleased(this);
        _tween?.Stop();
        _tween = null;
        // A tween stopped halfway leaves the scale in between, so it is put back here.
        Transform.LocalScale = DefaultScale;
        _descriptionPanel?.Hide();
        ShowHint(isShown: false);
        _highlightSystem?.Reset();
    }

    private Tween Pulse(double halfSeconds, Ease ease)
    {
        Vector3 rest = DefaultScale;
        return Tweens.Chain(this)
            .Then(Transform.ScaleTo(PressedScale, halfSeconds).WithEase(ease))
            .Then(Transform.ScaleTo(rest, halfSeconds).WithEase(ease));
    }

    private void ShowHint(bool isShown)
    {
        foreach (SceneObject part in _hideWithHint)
            part.SetActive(!isShown);

        foreach (SceneObject part in _showWithHint)
            part.SetActive(isShown);
    }

    private void ListenTo(IEventDispatcher eventDispatcher)
    {
        // Leaves the former dispatcher first, so a repeated call doesn't handle each message
        // twice.
        _eventDispatcher?.Unsubscribe(this);
        _eventDispatcher = eventDispatcher;
        eventDispatcher.AddListener<BoosterBoughtEvent>(OnBoosterBought);
        eventDispatcher.AddListener<InventoryBoosterUpdatedEvent>(OnInventoryUpdated);
        eventDispatcher.AddListener<LevelFinishedEvent>(OnLevelFinished);
        eventDispatcher.AddListener<BoosterInputCancelled>(OnInputCancelled);
    }

    private void OnBoosterBought(BoosterBoughtEvent message)
    {
        // A purchase without automatic activation sets Pressed to false, which also ends a
        // selection already made.
        if (message.Arg0 == Id)
            Pressed = message.isEnalbedAutoActivateBoosterMode;
    }

    private void OnInventoryUpdated(InventoryBoosterUpdatedEvent message)
    {
        if (message.Arg0 == Id)
            Refresh_Internal(enableButton: false);
    }

    private void OnLevelFinished(LevelFinishedEvent message)
    {
        // After a win no more boosters can be bought here, until a refresh makes the add buttons
        // interactable again.
        if (message.outcome != LevelOutcome.Win)
            return;

        foreach (UiButton button in _addButtons)
            button.Interactable = false;
    }

    /// <summary>The finger that cancels may lie on this very button, whose click then decides.</summary>
    private void OnInputCancelled(BoosterInputCancelled message)
    {
        // With the finger on this button Pressed stays true, so that Use flips it to false.
        // Cleared here, it would be flipped back to true by the click.
        if (!_useButton.IsPressed)
            Pressed = false;
    }
}
