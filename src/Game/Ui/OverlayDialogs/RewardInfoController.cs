using System.Collections;
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>A bubble that points at a target and lists a reward, a text, or both. It stays inside the screen.</summary>
/// <remarks>
/// It counts as shown from <see cref="ShowOverlayDialog"/> until its hide clip has ended. At first it is unseen, while its
/// reward icons load and it is measured.
/// </remarks>
public sealed class RewardInfoController : QzvComponent, IOverlayDialogController
{
    internal const string ShowTrigger = "Show";
    internal const string HideTrigger = "Hide";
    internal const string HideFastTrigger = "HideFast";

    /// <summary>The bubble waits no longer than this for its reward icons.</summary>
    private const int MostLoadingFrames = 30;

    /// <summary>One layout pass finds the width of the text and the next its height, from the next frame on.</summary>
    private const int LayoutFrames = 3;

    /// <summary>The root at the tip of the bubble, which the clips scale.</summary>
    [Authored]
    internal UiRect _rewardInfoRoot = null!;

    /// <summary>The body of the bubble, as large as its content.</summary>
    [Authored]
    internal UiRect _layoutTransform = null!;

    /// <summary>Points down when it is not turned.</summary>
    [Authored]
    internal UiRect _tip = null!;

    [Authored]
    internal UiGroup _canvasGroup = null!;

    [Authored]
    internal Animator _rewardInfoAnimator = null!;

    [Authored]
    internal UIRewardComponent _rewardInfo = null!;

    [Authored]
    internal LocalizedTextPro _rewardInfoText = null!;

    [Authored]
    internal UiButton _button = null!;

    /// <summary>The least distance from the edges of the screen.</summary>
    [Authored]
    internal float _margin = 10;

    /// <summary>The least distance between the tip and a corner of the body.</summary>
    [Authored]
    internal float _tipClamp = 50;

    /// <summary>The distance between the target and the body, which the tip bridges.</summary>
    [Authored]
    internal float _tipLength = 34;

    /// <summary>In seconds.</summary>
    [Authored]
    internal float _speechBubbleAutoHideTime = 5;

    private Transform? _targetTransform;
    private Action<IOverlayDialogController, Transform?>? _onHiddenCallback;
    private Action<Transform, IOverlayDialogController>? _destroyed;
    private Tween? _autoHideTweener;
    private bool _speechBubbleShown;

    event Action<Transform, IOverlayDialogController>? IOverlayDialogController.Destroyed
    {
        add => _destroyed += value;
        remove => _destroyed -= value;
    }

    public event Action<bool>? Shown;

    private bool IsHiding => _rewardInfoAnimator.State is HideTrigger or HideFastTrigger;

    public void Init(IContext context) => _rewardInfo.Init(context);

    public void ShowOverlayDialog(OverlayDialogConfig config, Action<IOverlayDialogController, Transform?>? onHidden)
    {
        AudioProxy.PlaySound("GenericButtonTap");
        _targetTransform = config.TargetTransform;
        _button.ReplaceOnClick(() => HideRewardInfo(onHidden, hideFast: false));
        _autoHideTweener?.Stop();
        if (config.AutoHide)
            _autoHideTweener = Tweens.Delay(_speechBubbleAutoHideTime, () => HideRewardInfo(onHidden, hideFast: false), this);

        int rewardCount = config.RewardToDisplay.Count(static entry => entry.Value != 0);
        _rewardInfoText.SceneObject.SetActive(!string.IsNullOrEmpty(config.TextToDisplay));
        _rewardInfoText.SetTextId(config.TextToDisplay, config.TextArgs);
        _rewardInfo.SceneObject.SetActive(rewardCount > 0);
        _rewardInfo.SetupReward(config.RewardToDisplay);
        _rewardInfoAnimator.Rebind();
        _canvasGroup.Alpha = 0;
        Transform.MoveToFront();
        StopRoutines();
        StartRoutine(PrepareRewardInfo(config.Direction, rewardCount));
        _speechBubbleShown = true;
    }

    public void ToggleOverlayDialog(OverlayDialogConfig config, Action<IOverlayDialogController, Transform?>? onHidden)
    {
        if (_speechBubbleShown)
            HideRewardInfo(onHidden, hideFast: false);
        else
            ShowOverlayDialog(config, onHidden);
    }

    public void HideRewardInfo(Action<IOverlayDialogController, Transform?>? onHidden, bool hideFast)
    {
        if (!_speechBubbleShown || IsHiding)
            return;

        AudioProxy.PlaySound("GenericButtonTap");
        _onHiddenCallback = onHidden;
        StopRoutines();
        _rewardInfoAnimator.SetTrigger(hideFast ? HideFastTrigger : HideTrigger);
    }

    /// <summary>Called by the hide clips at their end.</summary>
    public void OnHidden()
    {
        _rewardInfo.Refresh();
        _rewardInfoAnimator.Rebind();
        _canvasGroup.Alpha = 0;
        _speechBubbleShown = false;
        _autoHideTweener?.Stop();
        Action<IOverlayDialogController, Transform?>? onHidden = _onHiddenCallback;
        _onHiddenCallback = null;
        Shown?.Invoke(false);
        onHidden?.Invoke(this, _targetTransform);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_targetTransform is { } target)
            _destroyed?.Invoke(target, this);
    }

    private IEnumerator PrepareRewardInfo(BubbleDirection direction, int rewardCount)
    {
        for (int frame = 0; frame < MostLoadingFrames && _rewardInfo.CurrencyComponents.Count < rewardCount; frame++)
            yield return null;

        for (int frame = 0; frame < LayoutFrames; frame++)
            yield return null;

        if (_targetTransform.OrNull() is { } target)
            Place(MeasureTarget(target), direction);

        _canvasGroup.Alpha = 1;
        _rewardInfoAnimator.SetTrigger(ShowTrigger);
        _rewardInfoAnimator.Advance(0);
        Shown?.Invoke(true);
    }

    /// <summary>Returns the target's rectangle in the space of this object, which fills the screen.</summary>
    private Rect MeasureTarget(Transform target)
    {
        var screen = (UiRect)Transform;
        if (target is not UiRect rect)
            return new Rect(screen.ToLocal(target.Position).X, screen.ToLocal(target.Position).Y, 0, 0);

        screen.TryToLocal(rect.ToScreen(rect.Rect.Min), out Vector2 first);
        screen.TryToLocal(rect.ToScreen(rect.Rect.Max), out Vector2 second);
        return Rect.Between(Vector2.Min(first, second), Vector2.Max(first, second));
    }

    private void Place(Rect target, BubbleDirection direction)
    {
        Rect screen = ((UiRect)Transform).Rect;
        Rect room = Rect.Between(screen.Min + new Vector2(_margin), screen.Max - new Vector2(_margin));
        var placement = BubblePlacement.Find(target, _layoutTransform.Size, room, direction, _tipLength, _tipClamp);
        _rewardInfoRoot.AnchoredPosition = placement.TipFoot;
        _layoutTransform.AnchoredPosition = placement.Body.Center - placement.TipFoot;
        _tip.LocalAngle = placement.Direction switch
        {
            BubbleDirection.Bottom => 180,
            BubbleDirection.Left => -90,
            BubbleDirection.Right => 90,
            _ => 0,
        };
    }
}
