using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>One button of the bottom bar: its selected and locked looks, and its icon as a target for rewards.</summary>
public sealed class BottomBarButtonController : QzvComponent
{
    private const string ImpactTrigger = "Impact";

    [Authored]
    internal BottomBarController _bottomBarController = null!;

    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal DockTabLook _look = null!;

    /// <summary>Plays the impact; disabled while the icon is raised.</summary>
    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal MaterialSwapper _materialSwapper = new();

    [Authored]
    internal SceneObject[] _lockedHolders = [];

    [Authored]
    internal SceneObject[] _unlockedHolders = [];

    [Authored]
    internal UiRect _icon = null!;

    /// <summary>True lifts the bar to <see cref="_selectedOrder"/> while the button is selected.</summary>
    [Authored]
    internal bool _overrideSortOrderOnSelection;

    [Authored]
    internal int _selectedOrder = CanvasOrder.BottomBar;

    [Authored]
    internal float _impactDuration = 0.25f;

    /// <summary>How far the raised icon is pushed by an impact, over the impact's time.</summary>
    [Authored]
    internal Curve _impactPositionYCurve = Curve.Lines((0, 0), (0.3f, -12), (1, 0));

    [Authored]
    internal Curve _impactScaleCurve = Curve.Lines((0, 1), (0.3f, 1.18f), (1, 1));

    private Action<bool>? _buttonAction;
    private bool _locked;
    private float _iconY;
    private Tween? _impactTween;
    private Tween? _raiseTween;

    [Authored]
    public Transform SpeechBubbleAnchor { get; internal set; } = null!;

    /// <summary>The badge, which is hidden while the button is locked; null for a button without one.</summary>
    [Authored]
    public NotifierWidget? Notifier { get; internal set; }

    /// <param name="buttonAction">Called on a tap, with true if the button is locked.</param>
    public void Init(Action<bool> buttonAction)
    {
        _buttonAction = buttonAction;
        _locked = false;
        _iconY = _icon.AnchoredPosition.Y;
        _materialSwapper.StoreOriginalValues();
        _button.ReplaceOnClick(() => _buttonAction?.Invoke(_locked));
    }

    public void Highlight(bool highlighted)
    {
        _look.SetSelected(highlighted);
        if (!highlighted || !SceneObject.ActiveInHierarchy)
            return;

        if (_overrideSortOrderOnSelection)
            _bottomBarController.OverrideSortingOrder(_selectedOrder);
        else
            _bottomBarController.ResetOverrideSortingOrder();
    }

    public void Unlock(bool unlocked)
    {
        _locked = !unlocked;
        _materialSwapper.SetValue(isNew: _locked);
        _lockedHolders.Enable(_locked);
        _unlockedHolders.Enable(unlocked);
    }

    /// <summary>Raises the icon to its usual height while the bar is moved away.</summary>
    public void TemporaryShow(float duration)
    {
        _animator.Enabled = false;
        MoveIconTo(_iconY - _bottomBarController._motion.HiddenOffset.Y, duration).WithEase(Ease.OutQuint);
    }

    public void HideTemporaryShown(float duration, Action? onComplete) =>
        MoveIconTo(_iconY, duration).WithEase(Ease.InQuint).WhenDone(() =>
        {
            EnsureState();
            onComplete?.Invoke();
        });

    /// <summary>Puts a raised icon back and enables the animator.</summary>
    public void EnsureState()
    {
        _impactTween?.Finish();
        _raiseTween?.Stop();
        _icon.SetAnchoredPosY(_iconY);
        _animator.Enabled = true;
    }

    public void PlayImpactAnimation()
    {
        if (_animator.Enabled)
        {
            _animator.SetTrigger(ImpactTrigger);
            return;
        }

        _impactTween?.Finish();
        Transform picture = _animator.Transform;
        Vector3 origin = picture.LocalPosition;
        _impactTween = Tweens.Value(0, 1, _impactDuration, Pose, this).WithEase(Ease.Linear);

        void Pose(float share)
        {
            picture.LocalPosition = origin + new Vector3(0, _impactPositionYCurve.At(share), 0);
            picture.LocalScale = new Vector3(_impactScaleCurve.At(share));
        }
    }

    public void OnHideCompleted() => _bottomBarController.ResetOverrideSortingOrder();

    protected override void OnDestroyed()
    {
        _impactTween?.Stop();
        _buttonAction = null;
        base.OnDestroyed();
    }

    private Tween MoveIconTo(float y, float duration)
    {
        _raiseTween?.Stop();
        return _raiseTween = _icon.AnchoredMoveTo(_icon.AnchoredPosition with { Y = y }, duration);
    }
}
