using Tilewind.App.Messages;
using Tilewind.Levels.Help;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.Locks;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Boosters;

/// <summary>The button of one booster.</summary>
public interface IBoostHolder
{
    /// <summary>Raised when the booster is selected and waits for a target cell.</summary>
    event Action<IBoostHolder> OnPressed;

    event Action<IBoostHolder> OnReleased;

    /// <summary>
    /// Raised when a locked booster is touched, with the anchor for the speech bubble and the name of the unlocking level.
    /// </summary>
    event Action<Transform, string> OnSpeechBubbleShown;

    BoosterItem BoosterItem { get; }

    /// <summary>The booster's id in the configuration and in the inventory.</summary>
    string Id { get; }

    UiImage? BoostBgImage { get; }

    UiImage? BoostBgHighlightImage { get; }

    /// <summary>A locked button neither uses nor sells its booster.</summary>
    void Lock(bool isLocked);

    /// <summary>Makes the button pulse. The cycle time is in seconds.</summary>
    void Hint(float cycleTime, int cycles);

    void StopHint();

    /// <summary>Releases the button after its booster was used.</summary>
    void Finish();

    /// <summary>Prepares an existing button for another level.</summary>
    void RefreshOnReopen(ILevel level, bool isTutorialLevel, string levelName);

    /// <summary>Lifts the button above the description of its booster, or puts it back.</summary>
    void ToggleHighlight(bool isHighlighted);

    /// <param name="lockManager">Knows whether the booster is locked.</param>
    /// <param name="vibrations">Answers a touch.</param>
    /// <param name="descriptionPanel">Explains the booster while it waits for a cell.</param>
    /// <param name="highlightSystem">Dims the cells that the booster can do nothing for.</param>
    /// <param name="modalsBuilder">Opens the offer of more of them.</param>
    /// <param name="eventDispatcher">Tells of purchases and of the end of the level.</param>
    /// <param name="handler">Aims the booster.</param>
    /// <param name="boostResources">Has the booster's picture.</param>
    /// <param name="analyticsReporter">Counts the uses.</param>
    /// <param name="level">The level that begins.</param>
    /// <param name="isTutorialLevel">Whether the booster is still being introduced, and so costs nothing.</param>
    /// <param name="isTutorialPassed">Whether no lesson of the level is left to play.</param>
    /// <param name="levelName">The name of the level that introduces the booster.</param>
    void Init(
        ILockManager lockManager,
        IVibrationsWrapper vibrations,
        IBoostDescriptionPanel descriptionPanel,
        HighlightSystem highlightSystem,
        IModalsBuilder modalsBuilder,
        IEventDispatcher eventDispatcher,
        BoostHandlerBase handler,
        BoostResources boostResources,
        ILevelAnalyticsReporter analyticsReporter,
        ILevel level,
        bool isTutorialLevel,
        bool isTutorialPassed,
        string levelName);

    void Hide();

    void Show();
}
