using Tilewind.Ui.Views;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

public interface ICompetitionEventGenericViewPresenter : IViewPresenter
{
    /// <summary>Raised by the play button, with the place for a floating text.</summary>
    event Action<Transform>? OkayButtonPressedEvent;

    event Action? CollectButtonPressedEvent;

    event Action? RewardButtonPressedEvent;

    event Action? LeagueRewardButtonPressedEvent;

    void Refresh(CompetitionEventViewModel viewModel);
}
