using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Goals;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Starting;

/// <summary>What the player sees before a level.</summary>
public interface IStartLevelViewPresenter : IModalsViewPresenter
{
    /// <summary>The player wants more of a booster.</summary>
    event Action<string> PurchaseBoosterClicked;

    event Action PlayButtonClicked;

    event Action BoosterAdButtonClicked;

    void SetupLevelData(ProgressionLevelConfig config, LevelState? levelState, bool isRetry);

    /// <summary>The same for the level of an event with a map of its own.</summary>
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
