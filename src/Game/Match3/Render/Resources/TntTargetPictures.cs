using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Resources;

/// <summary>The pictures of what TNT counts, on its badge and in flight. Plain tiles come in their colour.</summary>
internal static class TntTargetPictures
{
    private static readonly (TntTargetType Target, string Picture)[] s_pictures =
    [
        (TntTargetType.BoosterAny, "color_bomb"),
        (TntTargetType.BoosterLineBreaker, "line_breaker"),
        (TntTargetType.BoosterBomb, "bomb"),
        (TntTargetType.BoosterBolt, "color_bomb"),
        (TntTargetType.DropItem, "drop_item"),
        (TntTargetType.Litter, "litter_green"),
        (TntTargetType.Pinata, "pinata_head"),
        (TntTargetType.Sticker, "crate_3"),
        (TntTargetType.ColorCrate, "color_crate_3"),
        (TntTargetType.Watermelon, "watermelon_3"),
        (TntTargetType.MoneyBag, "money_bag"),
        (TntTargetType.Egg, "egg_3"),
        (TntTargetType.Bird, "bird_head"),
        (TntTargetType.Sheep, "sheep_head"),
        (TntTargetType.Banana, "banana"),
        (TntTargetType.Monkey, "monkey_head"),
        (TntTargetType.Hen, "hen_head"),
        (TntTargetType.Chicken, "chick_body"),
        (TntTargetType.Bee, "bee_body"),
        (TntTargetType.Mole, "mole_head"),
        (TntTargetType.Squid, "squid_head"),
        (TntTargetType.Grass, "grass_1"),
        (TntTargetType.Ivy, "ivy_leaf"),
        (TntTargetType.Bowling, "bowling_pin"),
        (TntTargetType.Bush, "bush_5"),
        (TntTargetType.Soda, "soda_crate"),
        (TntTargetType.Safe, "safe_door"),
        (TntTargetType.FlowerPot, "pot_bloom"),
        (TntTargetType.IceBar, "ice_bar_machine"),
        (TntTargetType.DynamiteBox, "dynamite_stick"),
        (TntTargetType.GiantPinata, "star_pinata_1"),
        (TntTargetType.MetalBar, "metal_bar_machine"),
        (TntTargetType.Shelf, "shelf_jar"),
        (TntTargetType.JellyFish, "jelly"),
        (TntTargetType.GoldenScarab, "scarab_body"),
        (TntTargetType.FireWorks, "rocket"),
        (TntTargetType.SlotMachine, "slot_case"),
        (TntTargetType.BigMonkey, "monkey_head"),
    ];

    public static TntTargetSpriteMap[] Find() =>
        [.. s_pictures.Select(static target => new TntTargetSpriteMap(target.Target, TileArt.Picture(target.Picture)))];
}
