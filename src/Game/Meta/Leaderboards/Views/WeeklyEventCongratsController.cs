using Tilewind.App.Audio;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>Tells the player's place in the weekly tournament that has ended.</summary>
public sealed class WeeklyEventCongratsController
    : QueuedModalsController<IWeeklyEventCongratsViewPresenter, WeeklyEventCongratsController.Result>
{
    /// <param name="rewardedCloseCallback">Runs once if the place has a prize, also if the modal never gets its turn.</param>
    public void SetupAndShow(bool rewarded, int place, string bestWonFilter, Action? rewardedCloseCallback) =>
        Enqueue(new Result(rewarded, place, bestWonFilter, rewardedCloseCallback), ShowMode.Delayed, playHaptic: true);

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("ClaimPopupAppearing");

    protected override void OnShow()
    {
        base.OnShow();
        View!.Setup(Current!.Rewarded, Current.Place, Current.BestWonFilter);
    }

    protected override void OnHide()
    {
        base.OnHide();
        End(Current!);
    }

    protected override void OnDropped(Result showing, ShowMode showMode) => End(showing);

    private static void End(Result result)
    {
        if (result.Rewarded)
            result.RewardedCloseCallback?.Invoke();
    }

    public sealed record Result(bool Rewarded, int Place, string BestWonFilter, Action? RewardedCloseCallback);
}
