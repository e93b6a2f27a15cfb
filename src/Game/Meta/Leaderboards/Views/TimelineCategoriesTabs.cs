/*
 * Switches two sets of scene objects so that one tab looks selected and the other does not. A tap
 * changes nothing here: it only reports the wanted category through CategorySwitchedCallback, and
 * the look follows once the owner calls SetupViewFor, which stores the category and calls Refresh.
 */
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>A pair of tabs for the weekly and the all-time leaderboard. Its owner decides which one is selected.</summary>
public sealed class TimelineCategoriesTabs : QzvComponent
{
    [Authored]
    internal SceneObject?[] _activeWeeklyTabObjects = [];

    [Authored]
    internal SceneObject?[] _inactiveWeeklyTabObjects = [];

    [Authored]
    internal SceneObject?[] _activeAllTimeTabObjects = [];

    [Authored]
    internal SceneObject?[] _inactiveAllTimeTabObjects = [];

    [Authored]
    internal Transform? _centralRoundingImage;

    /// <summary>
    /// SetupViewFor compares with this value, so a first call with the global category returns
    /// early and leaves the objects as they were. Call Refresh directly to apply the starting
    /// state.
    /// </summary>
    private LeaderboardCategory _selectedCategory = LeaderboardCategory.LeaderboardCategoryGlobal;

    public Action<LeaderboardCategory>? CategorySwitchedCallback { get; set; }

    public void SetupViewFor(LeaderboardCategory category)
    {
        if (category == _selectedCategory)
            return;

        _selectedCategory = category;
        Refresh();
    }

    public void OnWeeklyTabSelected() => CategorySwitchedCallback?.Invoke(LeaderboardCategory.LeaderboardCategoryWeekly);

    public void OnAllTimeTabSelected() => CategorySwitchedCallback?.Invoke(LeaderboardCategory.LeaderboardCategoryGlobal);

    public void Refresh()
    {
        // Any category other than the weekly one is drawn as all-time.
        bool isWeekly = _selectedCategory == LeaderboardCategory.LeaderboardCategoryWeekly;
        // Each tab has an active and an inactive look, and the four calls keep them opposite: for
        // weekly, the active weekly and inactive all-time objects show, and the other two sets
        // hide.
        _activeWeeklyTabObjects.Enable(isWeekly);
        _inactiveAllTimeTabObjects.Enable(isWeekly);
        _inactiveWeeklyTabObjects.Enable(!isWeekly);
        _activeAllTimeTabObjects.Enable(!isWeekly);
        // The image is optional. Only its X changes, to 1 for weekly or -1 for all-time; Y and Z
        // are kept.
        if (_centralRoundingImage.OrNull() is { } rounding)
            rounding.LocalPosition = rounding.LocalPosition with { X = isWeekly ? 1 : -1 };
    }
}
