using System.Collections;
using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Lists.Templated;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>The row of one set in the main modal.</summary>
/// <remarks>
/// A set whose latest change has not been seen shows its former <see cref="CollectionSetLook"/> first, and changes once the
/// row has scrolled into view.
/// </remarks>
public sealed class CollectionSetItem : LoopScrollListItem, IScrollable, INotifierStatus
{
    public const string CollectionLockedSetLevel = "COLLECTION_LOCKED_SET_LEVEL";

    private const string ComingSoonButtonTitle = "COMING_SOON_BUTTON_TITLE";
    private const float TransitionDelaySeconds = 0.5f;
    private const double TransitionSeconds = 0.35;
    private const float ShakeWidth = 8;

    private static readonly Curve s_bump = Curve.Lines((0, 1), (0.4f, 1.25f), (1, 1));

    [Authored]
    internal LocalizedTextPro _nameText = null!;

    [Authored]
    internal UiImage _icon = null!;

    [Authored]
    internal UiButton _setButton = null!;

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressText = null!;

    [Authored]
    internal GenericRewardComponent _reward = null!;

    [Authored]
    internal UiButton _rewardButton = null!;

    [Authored]
    internal NotifierWidget _notifierWidget = null!;

    [Authored]
    internal LocalizedTextPro _lockedText = null!;

    [Authored]
    internal UiButton _lockedButton = null!;

    /// <summary>Claims the reward of a completed set.</summary>
    [Authored]
    internal UiButton _openButton = null!;

    [Authored]
    internal SceneObject _claimedHolder = null!;

    [Authored]
    internal ParticleEffect _transitionEffect = null!;

    private CollectionSetViewModel? _model;
    private Routine? _transition;

    /// <summary>Raised with the set's uid by a tap on the row, also on a locked one.</summary>
    public event Action<string>? CardsModalButtonPressed;

    /// <summary>Raised with the set's uid by a tap on the claim button.</summary>
    public event Action<string>? OpenButtonPressed;

    /// <summary>Raised with the set and the anchor for a text by a tap on a locked row.</summary>
    public event Action<CollectionSetViewModel, Transform>? LockButtonPressed;

    /// <summary>Raised with the set and the anchor for a bubble by a tap on the reward.</summary>
    public event Action<CollectionSetViewModel, Transform>? ShowRewardButtonPressed;

    /// <summary>Raised with the set's uid when the row has played a transition.</summary>
    public event Action<string>? StateSeen;

    public event Action? StatusUpdated;

    /// <summary>The visible part of the list.</summary>
    public UiRect? MaskRect { get; set; }

    public Transform CenterPoint => _setButton.Transform;

    public override void OnInit(int index, object? model)
    {
        base.OnInit(index, model);
        UninitItem();
        CollectionSetViewModel set = _model = (CollectionSetViewModel)model!;
        _nameText.SetTextId(set.Name);
        _icon.Sprite = set.GetIcon();
        _icon.Enabled = _icon.Sprite is not null;
        _lockedText.SetTextId(set.ComingSoon ? ComingSoonButtonTitle : CollectionLockedSetLevel, [set.UnlockLevelName]);
        _progressBar.ShowCount(_progressText, set.CollectedCardsAmount, set.TotalCardsAmount);
        _reward.Setup(set.Reward);
        _openButton.Interactable = true;

        CollectionSetLook look = LookOf(set);
        bool isChanging = !set.IsStateSeen && look != CollectionSetLook.Locked && SceneObject.ActiveInHierarchy;
        Show(isChanging ? look - 1 : look);
        if (isChanging)
            _transition = StartRoutine(PlayTransition(look));

        StatusUpdated?.Invoke();
    }

    /// <summary>Does nothing: the main modal binds the row with <see cref="OnInit"/>.</summary>
    public void InitItem(int itemId)
    {
    }

    public void UninitItem()
    {
        _model = null;
        StopRoutine(_transition);
        _transition = null;
    }

    public int GetStatus() => _model?.NewCardsAmount ?? 0;

    public int GetRewardStatus() => 0;

    public void ResetNotifiersActions()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _setButton.ReplaceOnClick(OnSetTapped);
        _openButton.ReplaceOnClick(OnClaimTapped);
        _rewardButton.ReplaceOnClick(() => ShowRewardButtonPressed?.Invoke(_model!, _reward.Transform));
        _lockedButton.ReplaceOnClick(OnLockTapped);
        _notifierWidget.Init(this);
    }

    private static CollectionSetLook LookOf(CollectionSetViewModel set) => set switch
    {
        { Claimed: true } => CollectionSetLook.Claimed,
        { CanOpen: false } => CollectionSetLook.Locked,
        { Completed: true } => CollectionSetLook.Completed,
        _ => CollectionSetLook.Unlocked,
    };

    private void Show(CollectionSetLook look)
    {
        bool isLocked = look == CollectionSetLook.Locked;
        _icon.Style = isLocked ? DrawStyle.Grey : DrawStyle.Normal;
        _lockedText.SceneObject.SetActive(isLocked);
        _lockedButton.SceneObject.SetActive(isLocked);
        _progressBar.SceneObject.SetActive(look == CollectionSetLook.Unlocked);
        _openButton.SceneObject.SetActive(look == CollectionSetLook.Completed);
        _reward.SceneObject.SetActive(look is CollectionSetLook.Unlocked or CollectionSetLook.Completed);
        _claimedHolder.SetActive(look == CollectionSetLook.Claimed);
    }

    private IEnumerator PlayTransition(CollectionSetLook look)
    {
        yield return Wait.Until(() => MaskRect?.Rect.Contains(MaskRect.ToLocal(_icon.Transform.Position).AsVector2()) != false);
        yield return Wait.Seconds(TransitionDelaySeconds);
        Show(look);
        _icon.Transform.ScaleBy(s_bump, TransitionSeconds);
        _transitionEffect.Restart();
        OnTransitionSeen();
    }

    private void OnTransitionSeen() => StateSeen?.Invoke(_model!.Uid);

    private void OnSetTapped()
    {
        CollectionSetViewModel set = _model!;
        StatusUpdated?.Invoke();
        CardsModalButtonPressed?.Invoke(set.Uid);
        if (set.CanOpen)
            CollectionScreens.LogTap(DauInteractions.Collection.Set);
        else
            OnLockTapped();
    }

    private void OnLockTapped()
    {
        _lockedButton.Transform.StopTweens(finish: true);
        _lockedButton.Transform.ShakePosition(TransitionSeconds, new(ShakeWidth, 0, 0));
        LockButtonPressed?.Invoke(_model!, CenterPoint);
    }

    private void OnClaimTapped()
    {
        _openButton.Interactable = false;
        CollectionScreens.LogTap(DauInteractions.Collection.Claim);
        OpenButtonPressed?.Invoke(_model!.Uid);
    }
}
