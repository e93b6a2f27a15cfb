/*
 * Adds the stage to the goal race view: its name as title, its number on a button and its picture
 * in the banner. Each refresh reads the current stage before the base class fills the rows, and
 * hiding undoes the picture. A click on the stage button toggles a bubble with the stage number
 * and the total.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The view of the streak race, with the name, number and picture of the current stage.</summary>
public sealed class FoodCarnivalModalViewPresenter : GoalRaceModalViewPresenter
{
    private const string StageInfoText = "FOODCARNIVAL_STAGE_INFO";

    [Authored]
    internal EventPictureRenderer _eventPictureRenderer = null!;

    [Authored]
    internal SceneObject _stageHolder = null!;

    [Authored]
    internal UiText[] _stageNumber = [];

    [Authored]
    internal UiButton _stageInfoButton = null!;

    [Authored]
    internal OverlayDialogConfig _overlayDialogConfig = new();

    /// <summary>
    /// Kept from the last refresh, so that OnHide names the same picture that was shown, even if
    /// the race has since moved to another stage.
    /// </summary>
    private string? _shownStageUid;

    protected override string Title => RaceEvent.Texts.StageNameText;

    /// <summary>
    /// Stages count from 0 in the race and from 1 on screen: index 2 shows as 3. A result below 1
    /// keeps the holder hidden.
    /// </summary>
    private int StageNumber => RaceEvent.GetCurrentStageIndex() + 1;

    public override void RefreshRemoteDataDependent(RaceCompetitionViewModel viewModel)
    {
        _shownStageUid = viewModel.RaceStageUid;
        _eventPictureRenderer.ShowStagePicture(_shownStageUid, RacePictures.Mascot);
        foreach (UiText label in _stageNumber)
            label.Text = StageNumber.ToString(CultureInfo.InvariantCulture);

        // The stage button appears only in a streak race with a valid stage.
        _stageHolder.SetActive(StageNumber >= 1 && RaceEvent.RaceEventType == RaceEventType.Streak);
        base.RefreshRemoteDataDependent(viewModel);
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _stageInfoButton.ReplaceOnClick(ShowStageInfoClicked);
    }

    protected override void OnHide()
    {
        // The stage button stays hidden until the next refresh decides on it again.
        _stageHolder.SetActive(false);
        _eventPictureRenderer.HideStagePicture(_shownStageUid, RacePictures.Mascot);
        base.OnHide();
    }

    private void ShowStageInfoClicked()
    {
        // One config object is reused, so its text and arguments are set anew at each click. In
        // the second of five stages the arguments are 2 and 5.
        _overlayDialogConfig.TextToDisplay = StageInfoText;
        _overlayDialogConfig.DisplayType = DisplayType.RewardSpeechBubble;
        _overlayDialogConfig.TextArgs = [StageNumber, RaceEvent.TotalRaceStages];
        OverlayDialogManager.ToggleOverlayDialog(_overlayDialogConfig);
    }
}
