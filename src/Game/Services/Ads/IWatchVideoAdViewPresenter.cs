using Tilewind.Ui.Modals;

namespace Tilewind.Services.Ads;

public interface IWatchVideoAdViewPresenter : IModalsViewPresenter
{
    event Action? OnWatchAdClicked;

    /// <summary>Shows a state. The end of the cooldown is in seconds of the game clock.</summary>
    void Setup(WatchVideoAdViewState state, long cooldownEndDate, string placementUid);
}
