using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.GameEvents;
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

    /// <inheritdoc cref="LevelSuccessController.Setup"/>
    /// <param name="deduriAnimations">The animations with which the character may celebrate.</param>
    void Setup(
        ILevel level,
        GameEventMatch3ManagersCollection gameEventMatch3Managers,
        bool canSendChallenge,
        LevelSuccessAdData? levelSuccessAdData,
        IReadOnlyList<Match3CharacterAnim> deduriAnimations,
        CarrotsData carrotsData);
}
