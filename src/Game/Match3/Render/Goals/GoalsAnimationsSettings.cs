using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Goals;

/// <summary>The icons of all goals. Drop items, stickers, litter and animals come in the skin of the level.</summary>
[DataAsset(GoalsAnimationsSettingsList.Name)]
internal static class GoalsAnimationsSettings
{
    private static readonly (GoalType Goal, string Picture)[] s_icons =
    [
        (GoalType.Green, "piece_green"),
        (GoalType.Yellow, "piece_yellow"),
        (GoalType.Blue, "piece_blue"),
        (GoalType.Red, "piece_red"),
        (GoalType.Purple, "piece_purple"),
        (GoalType.Orange, "piece_orange"),
        (GoalType.White, "piece_white"),
        (GoalType.DropItems, "drop_item"),
        (GoalType.Backgrounds, "grass_1"),
        (GoalType.IceCubes, "ice_3"),
        (GoalType.Chains, "chain_3"),
        (GoalType.Sand, "sand"),
        (GoalType.Ivy, "ivy_leaf"),
        (GoalType.ColorCrate, "color_crate_3"),
        (GoalType.Watermelon, "watermelon_3"),
        (GoalType.Vase, "vase_3"),
        (GoalType.Egg, "egg_3"),
        (GoalType.Banana, "banana"),
        (GoalType.FlowerPot, "pot_bloom"),
        (GoalType.FireWorks, "rocket"),
        (GoalType.Tnt, "tnt_badge"),
        (GoalType.GameEventScore, "event_badge"),
        (GoalType.StealingHatScore, "small_hat"),
    ];

    public static GoalsAnimationsSettingsList Build() => new()
    {
        _defaultGoalAnimationSettings = GoalFlights.Icon,
        _customGoalsAnims = GoalFlights.Goals,
        _appearAnimSettings = GoalFlights.Tiles,
        _goalsIcons = [.. s_icons.Select(static icon => new GoalsIconsData(icon.Goal, TileArt.Picture(icon.Picture)))],
    };
}
