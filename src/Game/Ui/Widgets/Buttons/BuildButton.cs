/*
 * Carries a button through showing, tapping and hiding. ShowHammer and ShowCamera share ShowTask,
 * which appears at full scale and plays an intro, while ShowBatchHammer scales in with a tween.
 * Affordability and readiness together form IsActive, which picks the look and the animations of a
 * task. OnClicked checks the lock and goes on to OnPointerClick, which raises a refusal event or
 * runs the one click handler. Scaling tweens go through StartTween and StopTween, so one at most
 * is tracked, and a hide asked for during a tween waits for its end.
 */
using System.Globalization;
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>The round button over the construction view that builds one task, or all available tasks at once.</summary>
/// <remarks>
/// A single-task button appears locked and ignores the pointer until <see cref="SetClickLockState"/> unlocks it. A successful
/// tap locks it again and marks it as not affordable, until <see cref="ResetLock"/> or the next showing.
/// </remarks>
public sealed class BuildButton : ContextedUiBehaviour, IClicked
{
    /// <summary>
    /// These ids up to ShineId and ImpactId are animator triggers and must match the names in the
    /// animator.
    /// </summary>
    private const string HammerIntroId = "HammerIntro";
    private const string HammerIntroInactiveId = "HammerIntroInactive";
    private const string HammerIntroInfoId = "HammerIntroInfo";
    private const string HammerIntroInfoInactiveId = "HammerIntroInfoInactive";
    private const string HammerTapId = "HammerTap";
    private const string CameraIntroId = "CameraIntro";
    private const string CameraIntroInactiveId = "CameraIntroInactive";
    private const string CameraIntroInfoId = "CameraIntroInfo";
    private const string CameraIntroInfoInactiveId = "CameraIntroInfoInactive";
    private const string CameraTapId = "CameraTap";
    /// <summary>
    /// Also names the animation event that calls NormalModePlayed.
    /// </summary>
    private const string NormalId = "Normal";
    private const string BatchTapId = "Pressed";
    private const string ShineId = "Shine";
    private const string ImpactId = "Impact";
    /// <summary>
    /// The four names from here on are states, played directly when a button already on screen
    /// changes between active and inactive.
    /// </summary>
    private const string HammerIdleState = "BuildButton_HammerOutroUnactive";
    private const string HammerDisabledState = "BuildButton_HammerOutroUnactiveRevert";
    private const string CameraIdleState = "BuildButton_CameraOutroUnactive";
    private const string CameraDisabledState = "BuildButton_CameraOutroUnactiveRevert";
    private const float LongestNormalWaitSeconds = 3;

    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal UiText[] _amountTexts = [];

    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal LocalizedTextPro[] _titleTexts = [];

    [Authored]
    internal string _buildSceneId = "";

    [Authored]
    internal string _buildMomentId = "";

    [Authored]
    internal string _buildMomentsId = "";

    /// <summary>Shown while the button is inactive.</summary>
    [Authored]
    internal SceneObject[] _lockStateObjects = [];

    /// <summary>Shown while the button is active.</summary>
    [Authored]
    internal SceneObject[] _unlockStateObjects = [];

    [Authored]
    internal Transform _floatingTextHolder = null!;

    [Authored]
    internal SceneObject? _highlightFx;

    [Authored]
    internal float _showDurationSeconds = 0.3f;

    [Authored]
    internal Curve _showCurve = Curve.Smooth;

    [Authored]
    internal float _hideDurationSeconds = 0.2f;

    [Authored]
    internal Curve _hideCurve = Curve.Smooth;

    /// <summary>
    /// Camera tasks run in Hammer mode too; only the batch form differs.
    /// </summary>
    private Mode _mode;
    /// <summary>
    /// Turns true when a showing starts and false when a hide starts, not when their tweens end.
    /// </summary>
    private bool _isShown;
    private bool _isInfoShown;
    private bool _isAffordable;
    private bool _isTaskReady = true;
    /// <summary>
    /// Checked for pointer taps in OnClicked only.
    /// </summary>
    private bool _isLocked;
    private bool _isInNormalMode;
    /// <summary>
    /// The look last applied, which can differ from IsActive after a tap has cleared the
    /// affordability.
    /// </summary>
    private bool _isInActiveState;
    /// <summary>
    /// Set by a Hide that came during a tween; StopTween drops it, so a new showing cancels the
    /// waiting hide.
    /// </summary>
    private bool _hidesAfterTween;
    private int _starCost;
    private Tween? _buttonTween;
    private Action? _hammerClickHandler;

    public event Action<BuildButton>? NotEnoughStarsClicked;

    /// <summary>Raised with the place where the screen should show its message.</summary>
    public event Action<Transform>? NotReadyTaskClicked;

    public enum Mode
    {
        Hammer = 0,
        Batch = 1,
    }

    /// <summary>Where flying stars land.</summary>
    [Authored]
    public Transform StarTarget { get; internal set; } = null!;

    /// <summary>The local scale of the button at full size.</summary>
    public Vector3 Scale { get; set; } = Vector3.One;

    /// <summary>
    /// Setting it also rewrites the amount labels.
    /// </summary>
    public int StarCost
    {
        get => _starCost;
        set => SetAmount(value);
    }

    private bool IsActive => _isAffordable && _isTaskReady;

    public void SetAmount(int number)
    {
        _starCost = number;
        foreach (UiText label in _amountTexts)
            label.Text = number.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Holds a single handler: a new one replaces the last, and null removes it.
    /// </summary>
    public void OnHammerClick(Action? clickHandler) => _hammerClickHandler = clickHandler;

    public void ShowHammer(bool affordable, bool ready) => ShowTask(
        affordable, ready, (HammerIntroId, HammerIdleState), (HammerIntroInactiveId, HammerDisabledState));

    public void ShowCamera(bool affordable, bool ready) => ShowTask(
        affordable, ready, (CameraIntroId, CameraIdleState), (CameraIntroInactiveId, CameraDisabledState));

    /// <summary>
    /// The active flag picks only the look, the highlight and the trigger. The button is marked
    /// affordable either way, so the flag does not itself stop a tap.
    /// </summary>
    public void ShowBatchHammer(bool active, BatchBuildMode mode)
    {
        ShowLook(active);
        _highlightFx.SetActiveSafe(active);
        _button.Interactable = false;
        _isAffordable = true;
        if (!_isShown)
        {
            // Ends a scale-out that may still be running, and with it a hide that is waiting.
            StopTween();

            // An animator forgets a trigger while it is off, as it is during the scale-in.
            Show(() => Trigger(active ? ShineId : NormalId));
            Transform.LocalScale = Vector3.Zero;
        }

        string titleId = mode switch
        {
            BatchBuildMode.Scene => _buildSceneId,
            BatchBuildMode.Moments => _buildMomentsId,
            BatchBuildMode.Moment => _buildMomentId,
            _ => "",
        };
        // An unknown mode or an empty authored id leaves the titles as they were.
        foreach (LocalizedTextPro title in titleId.Length > 0 ? _titleTexts : [])
            title.SetTextId(titleId);

        _mode = Mode.Batch;
    }

    /// <summary>Scales the button in from its present scale.</summary>
    public void Show(Action? onComplete)
    {
        SceneObject.SetActive(true);
        _animator.Enabled = false;
        _isShown = true;
        StartTween(Transform.ScaleTo(Scale, _showDurationSeconds).WithEase(_showCurve), () =>
        {
            // Switched on before the callback, since a trigger set there would be lost on an
            // animator that is off.
            _animator.Enabled = true;
            onComplete?.Invoke();
        });
    }

    /// <summary>Plays the info animation, at most once for each showing.</summary>
    public void ShowHammerInfo() => ShowInfo(IsActive ? HammerIntroInfoId : HammerIntroInfoInactiveId);

    /// <inheritdoc cref="ShowHammerInfo"/>
    public void ShowCameraInfo() => ShowInfo(IsActive ? CameraIntroInfoId : CameraIntroInfoInactiveId);

    /// <summary>The button keeps its look while its task is being built.</summary>
    public void ShowConstruction()
    {
    }

    public void FinishConstruction() => Hide(immediate: false);

    /// <param name="immediate">Leaves the object active at zero scale instead of scaling it out and deactivating it.</param>
    public void Hide(bool immediate)
    {
        _animator.Enabled = false;
        // Cleared at once, so a show call during the scale-out counts as a new showing and plays
        // its intro.
        _isShown = false;
        _isInfoShown = false;
        if (immediate)
        {
            StopTween();
            Transform.LocalScale = Vector3.Zero;
        }
        else if (_buttonTween is { Playing: true })
        {
            // The running tween ends first, and its completion calls ScaleOut in place of its own
            // callback. A scale-in overtaken this way leaves the animator off and does not run
            // onComplete.
            _hidesAfterTween = true;
        }
        else
        {
            ScaleOut();
        }
    }

    public void AnimateHammerInteraction() => Trigger(_mode == Mode.Batch ? BatchTapId : HammerTapId);

    public void AnimateCameraInteraction() => Trigger(CameraTapId);

    public void AnimateBatchImpact() => Trigger(ImpactId);

    /// <summary>Plays the normal animation and waits for <see cref="NormalModePlayed"/>, for a few seconds at most.</summary>
    public Task SetBatchNormalState()
    {
        // Cleared before the trigger, so that an earlier playing does not end the wait at once.
        _isInNormalMode = false;
        Trigger(NormalId);
        double deadline = FrameTime.Now + LongestNormalWaitSeconds;
        // An animator that is off or inactive cannot report back, so it ends the wait as well as
        // the deadline does.
        return Frames.Until(() => _isInNormalMode || !_animator.ActiveAndEnabled || FrameTime.Now >= deadline);
    }

    [AnimationTriggered(NormalId)]
    public void NormalModePlayed() => _isInNormalMode = true;

    /// <summary>Takes back a tap that the screen declined: the button is unlocked and affordable again.</summary>
    public void ResetLock()
    {
        _isLocked = false;
        _isAffordable = true;
    }

    public void SetClickLockState(bool isLocked) => _isLocked = isLocked;

    /// <summary>
    /// Pointer taps stop at the lock, whereas code that calls OnPointerClick goes past it.
    /// </summary>
    public void OnClicked(PointerEvent e)
    {
        if (!_isLocked)
            OnPointerClick();
    }

    /// <summary>Taps the button from code, also while it is locked against the pointer.</summary>
    public void OnPointerClick()
    {
        // Taps during a scale-in or scale-out are dropped, not kept for later.
        if (_buttonTween is { Playing: true })
            return;

        // Affordability comes before readiness: a task that is neither reports only the missing
        // stars. In batch mode a repeated tap ends here silently, because the first one cleared
        // the flag.
        if (!_isAffordable)
        {
            if (_mode == Mode.Hammer)
                NotEnoughStarsClicked?.Invoke(this);
        }
        else if (!_isTaskReady)
        {
            NotReadyTaskClicked?.Invoke(_floatingTextHolder);
        }
        else
        {
            // Both flags change before the handler runs, so a handler that declines the tap can
            // call ResetLock and have it last.
            _isLocked = _mode == Mode.Hammer;
            _isAffordable = false;
            _hammerClickHandler?.Invoke();
        }
    }

    public void InvokeClick() => _button.Click();

    /// <summary>
    /// Drops the listeners of all subscribers, not just the caller's; destruction does the same.
    /// </summary>
    public void Unsubscribe()
    {
        NotEnoughStarsClicked = null;
        NotReadyTaskClicked = null;
        _hammerClickHandler = null;
    }

    protected override void InitWithContextInternal(IContext context)
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // A zero scale means that the button was created collapsed; taking it as full size would
        // keep the button invisible in later showings.
        if (Transform.LocalScale != Vector3.Zero)
            Scale = Transform.LocalScale;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private void ShowTask(bool affordable, bool ready, (string Intro, string State) active, (string Intro, string State) inactive)
    {
        // Repeating the same state does not replay the intro. After a successful tap the button is
        // no longer affordable, so a call with affordable true passes this check.
        if (_isShown && affordable == _isAffordable && ready == _isTaskReady)
            return;

        _animator.Enabled = true;
        // Both fields must be set before IsActive is read for the choice of intro and state.
        _isAffordable = affordable;
        _isTaskReady = ready;
        (string intro, string state) = IsActive ? active : inactive;
        if (_isShown)
        {
            // Compares with the look on screen, so it must come before ShowLook stores the new
            // one. A tapped button made affordable again still looks active and plays nothing.
            // This path leaves the lock alone.
            if (_isInActiveState != IsActive)
                _animator.Play(state);

            ShowLook(IsActive);
            return;
        }

        // A new showing starts locked and may play its info animation once more.
        _isLocked = true;
        _isInfoShown = false;
        ShowLook(IsActive);
        _button.Interactable = false;
        // A scale-out left running would deactivate the object when it ended.
        StopTween();
        SceneObject.SetActive(true);
        // Full size at once: the intro trigger does the appearing here, not a tween.
        Transform.LocalScale = Scale;
        _isShown = true;
        // Needs the object active and the animator on, as both are by now.
        Trigger(intro);
        _mode = Mode.Hammer;
    }

    private void ShowLook(bool isActive)
    {
        _isInActiveState = isActive;
        _lockStateObjects.Enable(!isActive);
        _unlockStateObjects.Enable(isActive);
    }

    private void ShowInfo(string trigger)
    {
        if (_isInfoShown)
            return;

        _isInfoShown = true;
        Trigger(trigger);
    }

    private void Trigger(string name)
    {
        // Clears triggers that were set but not yet used, so that an older one does not fire after
        // this one.
        _animator.ResetAllParameters();
        _animator.SetTrigger(name);
    }

    /// <summary>
    /// The object is deactivated only when the scaling is done, so that it can be seen shrinking.
    /// </summary>
    private void ScaleOut() =>
        StartTween(Transform.ScaleTo(0, _hideDurationSeconds).WithEase(_hideCurve), () => SceneObject.SetActive(false));

    private void StartTween(Tween tween, Action onComplete)
    {
        StopTween();
        _buttonTween = tween.WhenDone(() =>
        {
            // Cleared first, because ScaleOut stores a new tween in the same field. The waiting
            // hide is cleared by the StopTween inside that StartTween, so it runs once.
            _buttonTween = null;
            if (_hidesAfterTween)
                ScaleOut();
            else
                onComplete();
        });
    }

    private void StopTween()
    {
        _buttonTween?.Stop();
        _buttonTween = null;
        _hidesAfterTween = false;
    }
}
