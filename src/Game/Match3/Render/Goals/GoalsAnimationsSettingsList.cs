/*
 * Answers which effect, flight settings and icon belong to a goal or an appearing tile. Each
 * lookup scans a small array from the start, and those for flights fall back to the default
 * settings, so callers always get a pair.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Goals;

/// <summary>The icons of goals, and how these and appearing tiles fly. The first entry that fits exactly counts.</summary>
public sealed class GoalsAnimationsSettingsList
{
    /// <summary>The name of the data asset that the game loads.</summary>
    public const string Name = "GoalsAnimationsSettings";

    internal FxType _defaultGoalAnimationFx = FxType.DoFlyResource;

    internal GoalIconFlySettingsAsset _defaultGoalAnimationSettings = new();

    internal GoalsAnimationData[] _customGoalsAnims = [];

    internal GoalsIconsData[] _goalsIcons = [];

    internal AppearAnimSettingsData[] _appearAnimSettings = [];

    public (FxType FxType, GoalIconFlySettingsAsset Settings) GetSettinsForGoal(GoalType goal) =>
        Array.Find(_customGoalsAnims, data => data.goal == goal) is { } custom
            ? (custom.fx, custom.settings)
            : (_defaultGoalAnimationFx, _defaultGoalAnimationSettings);

    /// <summary>
    /// Compares by reference, so equal copies don't match. Where goals share one object, the first
    /// entry wins: GoalFlights.Creature gives Animal.
    /// </summary>
    public GoalType GetGoalForSettings(GoalIconFlySettingsAsset settings) =>
        Array.Find(_customGoalsAnims, data => ReferenceEquals(data.settings, settings))?.goal ?? GoalType.None;

    /// <summary>
    /// Null both for a goal without an entry and for an entry without a sprite.
    /// </summary>
    public Sprite? GetGoalIcon(GoalType goal) => Array.Find(_goalsIcons, data => data.goal == goal)?.sprite;

    public (FxType FxType, GoalIconFlySettingsAsset Settings) GetAppearFlySetting(TileAsset tile)
    {
        if (Array.Find(_appearAnimSettings, data => data.targetTile == tile) is { } appear)
            return (appear.fxType, appear.settings);

        // Unlike a goal, a tile without an entry is reported as an error.
        QzvDebug.LogError(LogCat.Match3, $"Appear animation not found for tile: {tile}");
        return (FxType.DoFlyResource, _defaultGoalAnimationSettings);
    }
}
