/*
 * Drives the rush modal. A refresh fills the rows with the last seen scores, shows the stage
 * picture and writes the player's place; a later transition counts the scores up. UpdateButtons
 * chooses banner and button from whether the race is finished and won. The leaderboard must get
 * its context before it is refreshed, and it is hidden with the modal so that no count keeps
 * running.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The view of the rush race: plain scores, the player's place, and a banner for the state of the round.</summary>
public sealed class DiscoRushModalViewPresenter : RaceCompetitionModalViewPresenter
{
    private const string RankNumberItem = "DISCORUSH_RANK_NUMBER_ITEM";

    [Authored]
    internal EventPictureRenderer _eventPictureRenderer = null!;

    [Authored]
    internal DiscoRushLeaderboardView _discoRushLeaderboardView = null!;

    [Authored]
    internal SceneObject _winBannerHolder = null!;

    [Authored]
    internal SceneObject _looseBannerHolder = null!;

    [Authored]
    internal SceneObject _regularBannerHolder = null!;

    [Authored]
    internal LocalizedTextPro[] _rankNumberText = [];

    /// <summary>Acts as the close button does.</summary>
    [Authored]
    internal UiButton _secondCloseButton = null!;

    public override void RefreshRemoteDataDependent(RaceCompetitionViewModel viewModel)
    {
        _discoRushLeaderboardView.Refresh(viewModel, ShowRewardButtonCallback);
        _eventPictureRenderer.ShowStagePicture(viewModel.RaceStageUid, RacePictures.Leaderboard);
        // The list is sorted by place, so index 0 becomes place 1. If no row were the player's
        // own, the search would give -1 and the label 0.
        int place = viewModel.PlayersList.FindIndex(static row => row.IsOwn) + 1;
        foreach (LocalizedTextPro label in _rankNumberText)
            label.SetTextId(RankNumberItem, [place]);

        base.RefreshRemoteDataDependent(viewModel);
    }

    /// <summary>
    /// The animation is handed to OnceOpen instead of being started here, and it uses the view
    /// model passed in this call.
    /// </summary>
    public override void StartTransitionToActualState(RaceCompetitionViewModel viewModel) =>
        OnceOpen(() => _discoRushLeaderboardView.TryStartTransitionToActualState(viewModel));

    public override void AutoShowRewardSpeechBubble() =>
        OnceOpen(_discoRushLeaderboardView.AutoOpenRewardSpeechBubble);

    protected override void OnContextInitialized(IContext context)
    {
        _discoRushLeaderboardView.InitWithContext(context);
        _secondCloseButton.ReplaceOnClick(OnCloseButton);
        base.OnContextInitialized(context);
    }

    protected override void OnHide()
    {
        // Hiding the rows stops their tweens, which would otherwise go on writing scores to a
        // closed modal.
        _discoRushLeaderboardView.Hide();
        base.OnHide();
    }

    /// <summary>
    /// Claim and continue exclude each other. A running race shows the regular banner with
    /// continue; a lost one shows the loss banner, also with continue, since a rush offers no new
    /// start here.
    /// </summary>
    protected override void UpdateButtons()
    {
        _claimButton.SceneObject.SetActive(IsWon);
        _continueButton.SceneObject.SetActive(!IsWon);
        _regularBannerHolder.SetActive(!RaceEvent.IsFinished);
        _winBannerHolder.SetActive(IsWon);
        _looseBannerHolder.SetActive(RaceEvent.IsFinished && !IsWon);
    }
}
