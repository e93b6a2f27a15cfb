using Tilewind.App.Audio;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>Tells the player's place in the weekly tournament that has ended.</summary>
public sealed class WeeklyEventCongratsController : BaseModalsController<IWeeklyEventCongratsViewPresenter>
{
    private bool _rewarded;
    private int _place;
    private string _bestWonFilter = "";
    private Action? _rewardedCloseCallback;

    /// <param name="rewardedCloseCallback">Runs once when the modal hides, if the place has a prize.</param>
    public void Setup(bool rewarded, int place, string bestWonFilter, Action? rewardedCloseCallback) =>
        (_rewarded, _place, _bestWonFilter, _rewardedCloseCallback) = (rewarded, place, bestWonFilter, rewardedCloseCallback);

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("ClaimPopupAppearing");

    protected override void OnShow()
    {
        base.OnShow();
        View!.Setup(_rewarded, _place, _bestWonFilter);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Action? callback = _rewardedCloseCallback;
        _rewardedCloseCallback = null;
        if (_rewarded)
            callback.SafeInvoke();
    }
}
