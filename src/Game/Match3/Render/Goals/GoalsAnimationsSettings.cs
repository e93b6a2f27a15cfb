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
        (GoalType.Backgrounds, "goal_grass"),
        (GoalType.DropItems, "drop_item"),
        (GoalType.IceCubes, "ice_3"),
        (GoalType.Pinata, "pinata_head"),
        (GoalType.Sand, "sand"),
        (GoalType.Ivy, "ivy_leaf"),
        (GoalType.ColorCrate, "color_crate_3"),
        (GoalType.Watermelon, "watermelon_3"),
        (GoalType.Vase, "vase_3"),
        (GoalType.MoneyBag, "money_bag"),
        (GoalType.Penguin, "figure_penguin"),
        (GoalType.Egg, "egg_3"),
        (GoalType.Bird, "figure_bird"),
        (GoalType.Banana, "banana"),
        (GoalType.Sheep, "figure_sheep"),
        (GoalType.Skunk, "figure_skunk"),
        (GoalType.GameEventScore, "event_badge"),
        (GoalType.Chicken, "figure_chicken"),
        (GoalType.Bee, "figure_bee"),
        (GoalType.Mole, "figure_mole"),
        (GoalType.Squid, "figure_squid"),
        (GoalType.Toad, "figure_toad"),
        (GoalType.StealingHatScore, "small_hat"),
        (GoalType.BowlingPin, "bowling_pin"),
        (GoalType.Bush, "figure_bush"),
        (GoalType.SodaBottle, "figure_soda"),
        (GoalType.MagicHat, "figure_magic_hat"),
        (GoalType.Safe, "figure_safe"),
        (GoalType.FlowerPot, "figure_flower_pot"),
        (GoalType.Petal, "petals"),
        (GoalType.Chains, "chain_3"),
        (GoalType.Tnt, "goal_tnt"),
        (GoalType.IceBar, "goal_ice_bar"),
        (GoalType.DynamiteStick, "figure_dynamite"),
        (GoalType.GiantPinata, "figure_giant_pinata"),
        (GoalType.MetalBar, "goal_metal_bar"),
        (GoalType.Shelf, "shelf_jar"),
        (GoalType.JellyFish, "figure_jelly"),
        (GoalType.DestructibleWall, "wall_3"),
        (GoalType.GoldenScarab, "figure_scarab"),
        (GoalType.Gondola, "figure_gondola"),
        (GoalType.TukTuk, "figure_tuktuk"),
        (GoalType.FireWorks, "goal_fireworks"),
        (GoalType.SlotMachine, "slot_case"),
    ];

    public static GoalsAnimationsSettingsList Build() => new()
    {
        _defaultGoalAnimationSettings = GoalFlights.Icon,
        _customGoalsAnims = GoalFlights.Goals,
        _appearAnimSettings = GoalFlights.Tiles,
        _goalsIcons = [.. s_icons.Select(static icon => new GoalsIconsData(icon.Goal, TileArt.Picture(icon.Picture)))],
    };
}
