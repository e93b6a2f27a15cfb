/*
 * Shows and hides a bubble through animator triggers, together with its dependent objects. The
 * overloads with a position move the bubble there first, or hide it if it is already shown at that
 * place. They and the toggle end in the parameterless ShowSpeechBubble, which gives sound and
 * haptic feedback, starts the optional auto-hide and hides the conflicting bubbles. IsShown and
 * the auto-hide timer are reset on hiding, disabling and destruction.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets;

/// <summary>A bubble that a tap on something shows and the next one hides.</summary>
public sealed class GenericSpeechBubble : ContextedUiBehaviour
{
    private const string ShowId = "Show";
    private const string HideId = "Hide";

    /// <summary>Bubbles that would lie over this one.</summary>
    [Authored]
    internal List<GenericSpeechBubble?> _conflictingSpeechBubbles = [];

    /// <summary>Objects that are shown and hidden together with the bubble.</summary>
    [Authored]
    internal SceneObject[] _dependentObjects = [];

    [Authored]
    internal SceneObject _infoSpeechBubbleObject = null!;

    [Authored]
    internal Animator? _infoSpeechBubbleAnimator;

    [Authored]
    internal UiButton? _infoSpeechBubbleButton;

    [Authored]
    internal LocalizedTextPro? _infoSpeechBubbleText;

    [Authored]
    internal bool _fireAnimationEvents = true;

    [Authored]
    internal bool _autoHide;

    [Authored]
    internal float _autoHideDelay = 4;

    /// <summary>A request to show within this squared distance of the shown bubble hides it instead.</summary>
    [Authored]
    internal float _minDistanceThreshold = 0.1f;

    private IVibrationsWrapper? _vibrations;
    private Tween? _autoHideTweener;

    public bool IsShown { get; private set; }

    public void ShowSpeechBubble(Vector3 position)
    {
        if (IsAt(position))
            HideSpeechBubble();
        else
            ShowAt(position);
    }

    public void ShowSpeechBubble(string textId, Vector3 position, params object[] args)
    {
        // Checked before the text is set, so a request that only hides the bubble leaves its old
        // text in place while it goes.
        if (IsAt(position))
        {
            HideSpeechBubble();
            return;
        }

        SetLocalizedText(textId, args);
        ShowAt(position);
    }

    public void ShowSpeechBubble()
    {
        _vibrations?.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        Trigger(ShowId);
        _dependentObjects.Enable(true);
        AudioProxy.PlaySound("GenericButtonTap");
        IsShown = true;
        // A bubble that is shown again while visible starts its delay afresh; the timer of the
        // earlier showing would otherwise hide it too soon.
        ResetAutoHide();
        if (_autoHide)
            _autoHideTweener = Rx.Invoke(_autoHideDelay, _ => HideSpeechBubble());

        // Two bubbles may list each other, since hiding does not go on to the conflicting bubbles
        // of the one being hidden.
        foreach (GenericSpeechBubble? other in _conflictingSpeechBubbles)
            other.OrNull()?.HideSpeechBubble();
    }

    public void HideSpeechBubble()
    {
        // A hidden bubble gets no second trigger, although a bubble that conflicts with it calls
        // this without checking. The timer is cleared in either case.
        if (IsShown)
        {
            Trigger(HideId);
            _dependentObjects.Enable(false);
            IsShown = false;
        }

        ResetAutoHide();
    }

    public void ToggleSpeechBubble()
    {
        if (IsShown)
            HideSpeechBubble();
        else
            ShowSpeechBubble();
    }

    public void SetLocalizedText(string textId, params object[] args) => _infoSpeechBubbleText?.SetTextId(textId, args);

    protected override void InitWithContextInternal(IContext context) => _vibrations = context.Resolve<IVibrationsWrapper>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LazyInit();
    }

    protected override void OnStarted()
    {
        _infoSpeechBubbleButton?.Clicked.Add(HideSpeechBubble);
        // The setting is copied to the animator once, so changing the field later has no effect.
        _infoSpeechBubbleAnimator?.CallsMarks = _fireAnimationEvents;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Leave();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Leave();
    }

    /// <summary>
    /// The threshold is compared with the squared distance, so 0.1 stands for a radius of about
    /// 0.32. A hidden bubble is at no position, which makes the next request show it.
    /// </summary>
    private bool IsAt(Vector3 position) =>
        IsShown
        && Vector3.DistanceSquared(_infoSpeechBubbleObject.Transform.Position, position) < _minDistanceThreshold;

    private void ShowAt(Vector3 position)
    {
        _infoSpeechBubbleObject.Transform.Position = position;
        ShowSpeechBubble();
    }

    private void Trigger(string wanted) => _infoSpeechBubbleAnimator.SafeSetTrigger(wanted);

    /// <summary>
    /// Unlike HideSpeechBubble, this fires no trigger and switches the dependent objects off even
    /// if the bubble was not shown. Stopping the timer keeps it from calling into a disabled or
    /// destroyed bubble.
    /// </summary>
    private void Leave()
    {
        _dependentObjects.Enable(false);
        IsShown = false;
        ResetAutoHide();
    }

    private void ResetAutoHide()
    {
        _autoHideTweener?.Stop();
        _autoHideTweener = null;
    }
}
