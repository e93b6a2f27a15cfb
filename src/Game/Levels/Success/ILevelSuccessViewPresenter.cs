using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Views;

namespace Tilewind.Levels.Success;

/// <summary>The view of the success modal.</summary>
public interface ILevelSuccessViewPresenter : IViewPresenter
{
    /// <summary>Raised when the player continues.</summary>
    event Action? OnExitButtonClicked;

    /// <summary>Raised when the player wants to send a challenge, just before the view closes.</summary>
    event Action? OnShowZozaEvent;

    event Action? OnHidden;

    void Setup(
        GameEventMatch3ManagersCollection gameEventMatch3Managers,
        IRaceEventMatch3Manager raceEventMatch3Manager,
        Match3ResourceProvider resourceProvider,
        CurrencyIconsLoader currencyIconsLoader,
        ILevel level,
        int score,
        int initialStage,
        bool canSendChallenge,
        LevelSuccessAdData? levelSuccessAdData,
        IReadOnlyList<Match3CharacterAnim> deduriAnimations,
        CarrotsData carrotsData);
}
