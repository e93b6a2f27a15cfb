using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The prize of one place in a race to a score goal.</summary>
/// <remarks>
/// It is open, ready to claim (the player has finished in this place) or taken (a rival has). <see cref="Refresh"/> shows the
/// state that the player saw last, and <see cref="StartTransitionToActualState"/> animates into the current one.
/// </remarks>
public abstract class RaceCompetitionPrizeWidget : RacePrizeView
{
    private const string FinishSound = "RaceFinish";
    private const double PopSeconds = 0.35;

    [Authored]
    internal UiButton _claimButton = null!;

    [Authored]
    internal SceneObject _claimButtonCanvas = null!;

    [Authored]
    internal SceneObject _raceOverStateCanvas = null!;

    /// <summary>Shows only beside the first place.</summary>
    [Authored]
    internal SceneObject _finishImageGo = null!;

    /// <summary>True once the mark of a rival who has finished was animated in.</summary>
    public bool AlreadyShown { get; set; }

    public void Refresh(
        PlayerRowViewData row,
        int placeIndex,
        int scoreGoal,
        Action claimCallback,
        Action<int, OverlayDialogConfig> showRewardCallback)
    {
        bool isTaken = row.LastScore >= scoreGoal && IsPrizeEligible(placeIndex);
        _finishImageGo.SetActive(placeIndex == 0);
        _claimButtonCanvas.SetActive(isTaken && row.IsOwn);
        _raceOverStateCanvas.SetActive(isTaken && !row.IsOwn);
        _claimButton.ReplaceOnClick(claimCallback);
        Bind(placeIndex, showRewardCallback);
    }

    public void StartTransitionToActualState(PlayerRowViewData row, int scoreGoal, int placeIndex)
    {
        if (row.LastScore == row.CurrentScore && (row.LastScore < scoreGoal || AlreadyShown))
            return;

        bool isTaken = row.CurrentScore >= scoreGoal && IsPrizeEligible(placeIndex);
        AlreadyShown = isTaken && !row.IsOwn;
        if (!isTaken)
            return;

        if (row.IsOwn)
            AudioProxy.PlaySound(FinishSound);

        SceneObject state = row.IsOwn ? _claimButtonCanvas : _raceOverStateCanvas;
        state.SetActive(true);
        state.Transform.LocalScale = Vector3.Zero;
        state.Transform.ScaleTo(1, PopSeconds).WithEase(Ease.OutBack).OwnedBy(state);
    }

    public void Hide()
    {
        _claimButtonCanvas.StopTweens(finish: true);
        _raceOverStateCanvas.StopTweens(finish: true);
        _claimButtonCanvas.SetActive(false);
    }

    protected abstract bool IsPrizeEligible(int placeIndex);
}
