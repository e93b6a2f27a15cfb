/*
 * Maps each kind of target that TNT can count to the picture that stands for it. The table holds
 * names only; Find resolves them through TileArt and returns one entry per row, in table order.
 * TileResourceSelectorTemplate calls it while building and stores the result on its selector.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Resources;

/// <summary>The pictures of what TNT counts, on its badge and in flight. Plain tiles come in their colour.</summary>
internal static class TntTargetPictures
{
    /// <summary>
    /// A target without a row gets no entry in the result, so a new target type needs a row here.
    /// Pictures may repeat: BoosterAny and BoosterBolt share color_bomb, and Monkey and BigMonkey
    /// share figure_monkey. Some names are also used by other tables, such as litter_green and
    /// crate_1, so renaming a picture means changing each of them.
    /// </summary>
    private static readonly (TntTargetType Target, string Picture)[] s_pictures =
    [
        (TntTargetType.BoosterAny, "color_bomb"),
        (TntTargetType.BoosterLineBreaker, "line_breaker"),
        (TntTargetType.BoosterBomb, "bomb"),
        (TntTargetType.BoosterBolt, "color_bomb"),
        (TntTargetType.DropItem, "drop_item"),
        (TntTargetType.Litter, "litter_green"),
        (TntTargetType.Pinata, "pinata_head"),
        (TntTargetType.Sticker, "crate_1"),
        (TntTargetType.ColorCrate, "color_crate_3"),
        (TntTargetType.Watermelon, "watermelon_3"),
        (TntTargetType.MoneyBag, "money_bag"),
        (TntTargetType.Egg, "egg_3"),
        (TntTargetType.Bird, "figure_bird"),
        (TntTargetType.Sheep, "figure_sheep"),
        (TntTargetType.Banana, "banana"),
        (TntTargetType.Monkey, "figure_monkey"),
        (TntTargetType.Hen, "figure_hen"),
        (TntTargetType.Chicken, "figure_chicken"),
        (TntTargetType.Bee, "figure_bee"),
        (TntTargetType.Mole, "figure_mole"),
        (TntTargetType.Squid, "figure_squid"),
        (TntTargetType.Grass, "grass_1"),
        (TntTargetType.Ivy, "ivy_leaf"),
        (TntTargetType.Bowling, "bowling_pin"),
        (TntTargetType.Bush, "figure_bush"),
        (TntTargetType.Soda, "figure_soda"),
        (TntTargetType.Safe, "figure_safe"),
        (TntTargetType.FlowerPot, "figure_flower_pot"),
        (TntTargetType.IceBar, "goal_ice_bar"),
        (TntTargetType.DynamiteBox, "figure_dynamite"),
        (TntTargetType.GiantPinata, "figure_giant_pinata"),
        (TntTargetType.MetalBar, "goal_metal_bar"),
        (TntTargetType.Shelf, "shelf_jar"),
        (TntTargetType.JellyFish, "figure_jelly"),
        (TntTargetType.GoldenScarab, "figure_scarab"),
        (TntTargetType.FireWorks, "goal_fireworks"),
        (TntTargetType.SlotMachine, "slot_case"),
        (TntTargetType.BigMonkey, "figure_monkey"),
    ];

    /// <summary>
    /// Looks the pictures up anew and builds a new array on each call, so callers should keep the
    /// result. An entry's sprite can be null.
    /// </summary>
    public static TntTargetSpriteMap[] Find() =>
        [.. s_pictures.Select(static target => new TntTargetSpriteMap(target.Target, TileArt.Picture(target.Picture)))];
}
