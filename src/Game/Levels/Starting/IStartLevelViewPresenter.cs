using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Goals;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Starting;

/// <summary>The view of the modal shown before a level.</summary>
public interface IStartLevelViewPresenter : IModalsViewPresenter
{
    /// <summary>Raised with a booster's id when the player wants to buy more of it.</summary>
    event Action<string> PurchaseBoosterClicked;

    event Action PlayButtonClicked;

    event Action BoosterAdButtonClicked;

    void SetupLevelData(ProgressionLevelConfig config, LevelState? levelState, bool isRetry);

    /// <summary>Shows the data of a level on an event's side map.</summary>
    void SetupLevelDataForEvent(ProgressionLevelConfig config, SideMapGameEvent gameEvent, bool isRetry);

    void SetupGoals(IReadOnlyList<GoalViewData> goals);

    /// <summary>Shows or hides the guide's advice to take a booster.</summary>
    void SetupDeduri(bool show);

    /// <param name="boosterUid">Empty for none.</param>
    void HighlightBooster(string boosterUid);

    void RefreshBoosters();

    /// <summary>Whether the panel of an event takes the space below the modal.</summary>
    bool IsBottomPanelEnabled();

    void ApplyPalette(IPalette? palette);
}
