/*
 * Shows a side map's standings with the player's rank and prize on top. Refresh fills in all that
 * is known at once and hides the buttons. The standings may arrive before or after that, so
 * OnFetchingDone sets the parts that depend on them and is run again from Refresh, EnableButtons
 * and RefreshHeaderForLeague. It works from ViewModel alone and can be repeated without harm. Once
 * the event has ended, the chest gives way to a won or lost picture.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Effects;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>
/// A side map's leaderboard. It has no leagues; its top shows the chest, or the result once the event has ended.
/// </summary>
public sealed class SideMapLeaderboardViewPresenter : EventLeaderboardViewPresenter
{
    private const string RankTextLocalisation = "LEADERBOARD_RANK";

    [Authored]
    internal UiImage _bgImage = null!;

    [Authored]
    internal GameEventReplaceableGo _chestHolder = null!;

    [Authored]
    internal UiText _subtitleText = null!;

    [Authored]
    internal UiText[] _rankTexts = [];

    [Authored]
    internal SceneObject _wonHolder = null!;

    [Authored]
    internal SceneObject _loseHolder = null!;

    /// <summary>The ribbon of the final place, shown instead of a reward with several items.</summary>
    [Authored]
    internal UiImage _rewardImage = null!;

    [Authored]
    internal UIRewardComponent _rewardComponent = null!;

    [Authored]
    internal UiButton _rewardBoxButton = null!;

    protected override string WonFinalTextLoc => "GE_NEW_POPUP_CITY_WON";

    protected override string LostFinalTextLoc => "GE_NEW_POPUP_CITY_FAILURE";

    /// <summary>
    /// Puts the view in its waiting state, with no result text or subtitle. EnableButtons later
    /// brings out what fits the event.
    /// </summary>
    public override void Refresh(EventLeaderboardViewModel viewModel)
    {
        string uid = viewModel.EventUid;
        ListenToIntroComplete();
        // Set before the calls below, because OnFetchingDone reads the model from here and not
        // from a parameter.
        ViewModel = viewModel;
        EventLeaderboardMembersView.Refresh(viewModel, null, OverlayDialogManager);
        _clockCountdownText.Init(Localization, viewModel.TimeLeftGetter);
        DisableButtons();
        OfferPages(!viewModel.IsEnded);
        _centralOkayButton.SceneObject.SetActive(!viewModel.IsEnded);
        _finalTextLocalized.SceneObject.SetActive(false);
        _subtitleText.SceneObject.SetActive(false);

        ApplyPalette(ResourceManager.GetSettings(uid)?.Palette);
        Array.ForEach(_eventNames, label => label.SetRawText(viewModel.EventName));
        _subtitleText.Text = viewModel.EventDescription;
        ResourceManager.ShowSprite(uid, GameEventResKeys.ModalBackgroundImage, "ModalBackgroundImage", _bgImage);
        _chestHolder.Refresh(uid, GameEventResKeys.LeaderboardRewardPrefab);
        // The chest is the prize of a running event. After the end its place is left to the won or
        // lost picture.
        _chestHolder.SceneObject.SetActive(!viewModel.IsEnded);
        OnFetchingDone();
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        // The chest holder needs the resource manager before Refresh can ask it for a prefab.
        _chestHolder.Init(ResourceManager);
        _rewardComponent.Init(context);
        _rewardBoxButton.ReplaceOnClick(ShowCurrentReward);
    }

    // The standings may have come since the view was filled.
    protected override void RefreshHeaderForLeague(League league) => OnFetchingDone();

    protected override void EnableButtons()
    {
        // The base goes first, so that the choices below override its own.
        base.EnableButtons();
        bool isEnded = ViewModel is { IsEnded: true };
        // With nothing won there is nothing to claim, so a plain okay button replaces the claim
        // button.
        if (isEnded && !ViewModel!.IsWon())
        {
            _claimButton.SceneObject.SetActive(false);
            _okayButton.SetActiveSafe(true);
        }

        // The play button and the description belong to a running event only.
        _centralOkayButton.SceneObject.SetActive(!isEnded);
        _subtitleText.SceneObject.SetActive(!isEnded);
        OnFetchingDone();
    }

    private void OnFetchingDone()
    {
        // The header can be refreshed before a model is set, and then there is nothing to show.
        if (ViewModel is not { } viewModel)
            return;

        // Items stay null until the standings have come. Until then neither result is shown, so a
        // winner doesn't see the lost picture while waiting.
        bool isLoaded = viewModel.Items is not null;
        int place = viewModel.GetOwnPlace();
        // The rank stays blank without standings or without a place of at least 1.
        foreach (UiText label in _rankTexts)
            label.Text = isLoaded && place > 0 ? Localization.getLocalizedTextWithArgs(RankTextLocalisation, place) : "";

        // Without a reward for the place the tap area is off, so no empty bubble opens.
        _rewardBoxButton.Enabled = GetOwnReward(viewModel).Count > 0;
        bool hasWon = isLoaded && viewModel.IsEnded && viewModel.IsWon();
        _wonHolder.SetActive(hasWon);
        // Needs loaded standings and the end of the event, just as the won picture does, so at
        // most one of the two is active.
        _loseHolder.SetActive(isLoaded && viewModel.IsEnded && !hasWon);
        if (!hasWon)
            return;

        string ribbon = EventLeaderboardItemView.PlaceToRibbonSpriteName(place);
        ResourceManager.ShowSprite(viewModel.EventUid, ribbon, $"ribbon sprite '{ribbon}'", _rewardImage);
        Dictionary<string, int> reward = GetOwnReward(viewModel);
        // Counts kinds of items, not amounts: 500 of one item is single and is drawn directly, two
        // kinds are shown as a box with the ribbon of the place. An empty reward counts as single
        // too.
        bool isSingle = reward.Count < 2;
        // Switches the parent, so the box disappears together with its ribbon.
        _rewardImage.Transform.Parent!.SceneObject.SetActive(!isSingle);
        _rewardComponent.SceneObject.SetActive(isSingle);
        if (isSingle)
            _rewardComponent.SetupReward(reward);
    }

    /// <summary>
    /// Places count from 1 and rewards from 0, so place 3 reads index 2. A missing reward becomes
    /// an empty dictionary, which lets callers just check the count.
    /// </summary>
    private static Dictionary<string, int> GetOwnReward(EventLeaderboardViewModel viewModel) =>
        viewModel.GetRewards(viewModel.League, viewModel.GetOwnPlace() - 1) ?? [];

    private void ShowCurrentReward()
    {
        // Looks the reward up again at the tap, as the place may have changed since the button was
        // enabled.
        if (ViewModel is null || GetOwnReward(ViewModel) is not { Count: > 0 } reward)
            return;

        // Toggles, so a second tap on the prize closes the bubble.
        OverlayDialogManager.ToggleOverlayDialog(new OverlayDialogConfig
        {
            TargetTransform = _rewardBoxButton.Transform,
            Direction = BubbleDirection.Bottom,
            DisplayType = DisplayType.RewardSpeechBubble,
            RewardToDisplay = reward,
        });
    }
}
