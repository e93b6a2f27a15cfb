using Tilewind.Ui.Views;

namespace Tilewind.Meta.Leaderboards.Views;

public interface ILeaderboardViewPresenter : IViewPresenter
{
    /// <summary>Raised with the category of a tapped tab.</summary>
    event Action<string>? TabCategorySelected;

    Transform FloatingTextAnchor { get; }

    void SetupTimerView(bool weeklyLeaderboardsEnded);

    void ShowNoConnection(string category);

    /// <param name="clear">False keeps the rows and the scroll position, and only fills them again.</param>
    void ShowCategory(string category, FilteredScoresData data, bool clear);

    /// <summary>Moves the player's row up by <paramref name="animatedDelta"/> places. The callback always runs.</summary>
    void ShowDeltaAnimated(FilteredScoresData data, int animatedDelta, Action? completedCallback);

    /// <param name="listItemIndex">The index of a score, counting those of the banner.</param>
    void FocusOnListItem(int listItemIndex);

    /// <summary>While it is locked, taps on tabs are ignored.</summary>
    void SetInputLocked(bool isLocked);

    /// <summary>Sets whether the player's row stays pinned to an edge of the list when it is scrolled out of view.</summary>
    void SetSnappingEnabled(bool isSnappingEnabled);

    void SetupDebugAnimationCallback(Action? callback);
}
