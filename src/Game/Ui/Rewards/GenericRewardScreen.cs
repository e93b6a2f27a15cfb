/*
 * Runs one showing of a reward, from the reveal to the outro, for the modal that owns the screen.
 * Init must come before SetupReward, because the items widget resolves its services there.
 * SetupReward arms the tap, keeps the caller's callback and starts the reveal clip together with
 * the items' flights. StartOutroAnimation, reached by the tap or through FadeIn, freezes the
 * items, triggers the outro clip and runs that callback; the clip's event then calls Clear.
 */
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;
using Tilewind.Ui.Widgets.Triggers;

namespace Tilewind.Ui.Rewards;

/// <summary>Reveals a reward inside a modal: a header, a gift that opens, the items, and a tap to continue.</summary>
/// <remarks><see cref="RewardScreenTemplate.RewardScreen"/> adds one to a template.</remarks>
public sealed class GenericRewardScreen : QzvComponent
{
    /// <summary>
    /// Serves both as the animator's trigger and as the name of the clip in RewardScreenTemplate.
    /// </summary>
    internal const string Reward = "Reward";
    internal const string PlayOutro = "PlayOutro";

    [Authored]
    internal UiButton _closeButton = null!;

    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal AnimationEventCatcher _closeAnimationEventHandler = null!;

    [Authored]
    internal SkeletonView _giftAnimation = null!;

    [Authored]
    internal GoalRewardsWidget _goalRewardsWidget = null!;

    [Authored]
    internal string _skeletonAnimationName = "Opening";

    [Authored]
    internal string _soundOnGiftAnimation = "GiftboxFallingAndOpenning";

    [Authored]
    internal SceneObject _customGift = null!;

    [Authored]
    internal AsyncLoadableImage _customGiftIcon = null!;

    [Authored]
    internal AsyncLoadableSceneObject _customGiftTemplate = null!;

    [Authored]
    internal LocalizedTextPro _headerText = null!;

    /// <summary>Shows the subtitle.</summary>
    [Authored]
    internal LocalizedTextPro _titleText = null!;

    /// <summary>
    /// Pending until the outro starts and null afterwards, so a second outro does not run it again.
    /// </summary>
    private Action? _closedCallback;

    public void Init(IContext context) => _goalRewardsWidget.Setup(context);

    /// <param name="outroStartedCallback">Runs once, when the outro starts.</param>
    /// <param name="closeButtonClickedCallback">Handles the tap to continue; without it the tap starts the outro.</param>
    public void SetupReward(
        IReadOnlyDictionary<string, int>? reward,
        Action? outroStartedCallback,
        RewardViewOverride? rewardViewOverride = null,
        Action? closeButtonClickedCallback = null)
    {
        SetupButtons(closeButtonClickedCallback ?? StartOutroAnimation);
        _closedCallback = outroStartedCallback;
        // A null reward only makes the widget log an error; the clip, the sound and the tap still
        // run.
        _goalRewardsWidget.SetReward(reward);
        // An earlier outro leaves the root at alpha 0, so the animator is rebound before the
        // reveal is triggered.
        _animator.Rebind();
        _animator.SetTrigger(Reward);
        HideGifts();
        AudioProxy.PlaySound(_soundOnGiftAnimation);
        // An override wins over the gift box, even if it names no picture; then no gift shows.
        // Without one, only a reward of two or more currencies gets the box.
        if (rewardViewOverride is not null)
        {
            ShowCustomGift(rewardViewOverride);
        }
        else if (reward is { Count: > 1 })
        {
            _giftAnimation.SceneObject.SetActive(true);
            _giftAnimation.Play(_skeletonAnimationName);
            _giftAnimation.Advance(0);
        }
    }

    public void SetupHeader(string headerTextId, params object[]? args) => _headerText.SetTextId(headerTextId, args);

    public void SetupSubtitle(string? subtitleTextId, bool activeStatus, params object[]? args)
    {
        _titleText.SceneObject.SetActive(activeStatus);
        _titleText.ClearText();
        _titleText.SetTextId(subtitleTextId ?? "", args);
    }

    /// <summary>Lets the tap start the outro, without showing a reward.</summary>
    public void SetupButtonsOnly() => SetupButtons(StartOutroAnimation);

    public void StartOutroAnimation()
    {
        // The items must be at rest before the callback hands them to the wallet's flights.
        _goalRewardsWidget.Hide();
        _closeButton.Interactable = false;
        _animator.SetTrigger(PlayOutro);
        // The field is emptied before the call, so a callback that starts the outro again finds
        // nothing to run.
        Action? closed = _closedCallback;
        _closedCallback = null;
        closed.SafeInvoke();
    }

    public void Clear()
    {
        HideGifts();
        _goalRewardsWidget.Clear();
    }

    /// <summary>
    /// Keeps the outro callback pending and the items undestroyed, since FadeIn goes on with both.
    /// </summary>
    public void FadeOut()
    {
        SceneObject.SetActive(false);
        HideGifts();
    }

    public void FadeIn()
    {
        SceneObject.SetActive(true);
        StartOutroAnimation();
    }

    /// <summary>Called by the reveal clip.</summary>
    public void PlayRewardAppearingSound() => AudioProxy.PlaySound("GameEventAllJigsawsRevealed");

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _closeAnimationEventHandler.AnimationEvent -= Clear;
        _closedCallback = null;
    }

    private void SetupButtons(Action onClose)
    {
        _closeButton.ReplaceOnClick(onClose);
        _closeButton.Interactable = true;
        // Removing Clear before adding it keeps a single subscription, however often the screen is
        // set up.
        _closeAnimationEventHandler.AnimationEvent -= Clear;
        _closeAnimationEventHandler.AnimationEvent += Clear;
    }

    /// <summary>
    /// Icon is tried before IconTemplate, so a gift that names both shows the icon alone.
    /// </summary>
    private void ShowCustomGift(RewardViewOverride gift)
    {
        if (!string.IsNullOrEmpty(gift.Icon))
        {
            _customGift.SetActive(true);
            _customGiftIcon.Show(gift.Icon);
        }
        else if (!string.IsNullOrEmpty(gift.IconTemplate))
        {
            _customGift.SetActive(true);
            // Content of an earlier gift may still hang here, so the children are switched off
            // before the new template loads.
            _customGiftTemplate.Transform.SetActiveChilden(false);
            _customGiftTemplate.SceneObject.SetActive(true);
            _customGiftTemplate.Load(gift.IconTemplate);
        }
    }

    private void HideGifts()
    {
        _giftAnimation.SceneObject.SetActive(false);
        _customGiftIcon.Hide();
        _customGiftTemplate.SceneObject.SetActive(false);
        _customGift.SetActive(false);
    }
}
