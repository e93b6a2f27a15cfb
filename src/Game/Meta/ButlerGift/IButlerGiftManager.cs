using Tilewind.Levels.Play;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.ButlerGift;

/// <summary>Tracks the win streak and the boosters that the butler gives for it at the start of a level.</summary>
public interface IButlerGiftManager : ILevelCompanion
{
    /// <summary>The step of gifts that the player has reached.</summary>
    int CurrentStreak { get; }

    /// <summary>The levels won in a row, without the limit of <see cref="MaxStreak"/>.</summary>
    int ButlerWinStreak { get; }

    /// <summary>The step at the start of the level.</summary>
    int InitialStreak { get; }

    /// <summary>Whether the boosters come out of the butler's globe in this level.</summary>
    bool ShowGlobeIntro { get; }

    /// <summary>The boosters of the current step. Without a step it logs an error and is null.</summary>
    IReadOnlyList<string>? CurrentButlerGifts { get; }

    int MaxStreak { get; }

    bool IsUnlockedAndAvailable();

    bool IsButlerGift(string? boosterId);

    void ShowInfoModal(ShowMode showMode);
}
