using Tilewind.Ui.Views;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

public interface ICompetitionEventGenericViewPresenter : IViewPresenter
{
    /// <summary>Raised by the play button, with the place for a floating text.</summary>
    event Action<Transform>? OkayButtonPressedEvent;

    event Action? CollectButtonPressedEvent;

    event Action? RewardButtonPressedEvent;

    event Action? LeagueRewardButtonPressedEvent;

    /// <summary>Never raised by the generic modal, which has no button for a prize draw.</summary>
    event Action? LotteryButtonPressedEvent;

    void Refresh(CompetitionEventViewModel viewModel);
}
