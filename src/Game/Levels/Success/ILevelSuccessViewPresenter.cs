using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Views;

namespace Tilewind.Levels.Success;

/// <summary>What the controller sees of the screen after a won level.</summary>
public interface ILevelSuccessViewPresenter : IViewPresenter
{
    /// <summary>The player goes on.</summary>
    event Action? OnExitButtonClicked;

    /// <summary>The player wants to send a challenge; the view is about to close.</summary>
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
