using Tilewind.App.Contexts;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;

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

    /// <param name="context">The services of the level.</param>
    /// <param name="handler">Aims the booster.</param>
    /// <param name="boostResources">Has the booster's picture.</param>
    /// <param name="level">The level that begins.</param>
    /// <param name="isTutorialLevel">Whether the booster is still being introduced, and so costs nothing.</param>
    /// <param name="isTutorialPassed">Whether no lesson of the level is left to play.</param>
    /// <param name="levelName">The name of the level that introduces the booster.</param>
    void Init(
        IContext context,
        BoostHandlerBase handler,
        BoostResources boostResources,
        ILevel level,
        bool isTutorialLevel,
        bool isTutorialPassed,
        string levelName);

    void Hide();

    void Show();
}
