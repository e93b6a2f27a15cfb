using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Goals;

/// <summary>The icons of all goals. Drop items, stickers, litter and animals come in the skin of the level.</summary>
[DataAsset(GoalsAnimationsSettingsList.Name)]
internal static class GoalsAnimationsSettings
{
    public static GoalsAnimationsSettingsList Build() => new()
    {
        _defaultGoalAnimationSettings = GoalFlights.Icon,
        _customGoalsAnims = GoalFlights.Goals,
        _appearAnimSettings = GoalFlights.Tiles,
        _goalsIcons =
        [
            .. GoalCatalog.All
                .Where(static definition => definition.Picture is not null)
                .Select(static definition => new GoalsIconsData(definition.Goal, TileArt.Picture(definition.Picture!))),
        ],
    };
}
