using Tilewind.Ui.Views;

namespace Tilewind.Meta.TeamEvents.Screens;

/// <summary>The view of a team event's screen.</summary>
public interface ITeamCoopMainPresenter : IViewPresenter
{
    event Action? InfoButtonHandler;

    /// <summary>Raised by a ready chest with its index, and by a claim button.</summary>
    event Action<int>? ChestButtonHandler;

    /// <summary>Raised by the continue button, and when the standings could not be fetched.</summary>
    event Action? ContinueButtonHandler;

    event Action? LogoButtonHandler;

    void Refresh(TeamEvent? teamEvent);
}
