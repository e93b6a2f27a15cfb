using Tilewind.Ui.Views;

namespace Tilewind.Meta.Trivia.Globe;

public interface IGlobeViewPresenter : IViewPresenter
{
    event Action<ChallengeInfo>? SendChallengeButton;

    event Action? OtherPlayersButton;

    event Action? OnCancelButton;

    /// <summary>Shows the first player of each region and plays the intro. The list must not be empty.</summary>
    void Setup(IReadOnlyList<ChallengeInfo> challenges);

    /// <summary>Takes no more input, and celebrates the sent challenge.</summary>
    void SetChallengeSentState(Action animationCompletedCallback);

    /// <summary>Turns to a player. One who is not on the globe takes the place of the one in their region.</summary>
    void SelectChallenge(ChallengeInfo challenge);

    void ShowLoadingScreen(bool show);
}
