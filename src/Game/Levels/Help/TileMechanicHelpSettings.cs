using System.Numerics;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Levels.Help;

/// <summary>Defines the explanation of each obstacle. What lies on top of a tile is listed before the tile.</summary>
internal static class TileMechanicHelpSettings
{
    private const float SmallTile = 1.1f;

    /// <summary>The preview scale of tiles that are larger than one cell.</summary>
    private const float LargeTile = 0.55f;

    public static readonly TileMechanicHelpListSettings All = new()
    {
        CellInfo =
        [
            OfCell(CellLayerState.Tnt, "TNT", 0.36f),
            OfCell(CellLayerState.Ivy, "IVY", SmallTile),
        ],
        TileInfo =
        [
            OnTop(TileLayerState.IceCube, "ICE"),
            OnTop(TileLayerState.Chained, "CHAIN"),
            OnTop(TileLayerState.Sand, "SAND"),
            OnTop(TileLayerState.Vase, "VASE"),
            OnTop(TileLayerState.Frame, "FRAME"),
            Of(TileLayerState.Sticker, "CRATE"),
            Of(TileLayerState.ColorCrate, "COLOR_CRATE"),
            Of(TileLayerState.Litter, "LITTER"),
            Of(TileLayerState.Watermelon, "WATERMELON"),
            Of(TileLayerState.DropItem, "DROP_ITEM"),
            Of(TileLayerState.Pinata, "PINATA"),
            Of(TileLayerState.Animal, "ANIMAL"),
            Of(TileLayerState.MoneyBag, "MONEY_BAG"),
            Of(TileLayerState.Penguin, "PENGUIN"),
            Of(TileLayerState.Egg, "EGG"),
            Of(TileLayerState.Bird, "BIRD"),
            Of(TileLayerState.Sheep, "SHEEP"),
            Of(TileLayerState.Banana, "BANANA"),
            Of(TileLayerState.Monkey, "MONKEY"),
            Of(TileLayerState.Skunk, "SKUNK"),
            Of(TileLayerState.Hen, "HEN"),
            Of(TileLayerState.Chicken, "CHICKEN"),
            Of(TileLayerState.Hive, "HIVE"),
            Of(TileLayerState.Bee, "BEE"),
            Of(TileLayerState.Mole, "MOLE"),
            Of(TileLayerState.FlowerPot, "FLOWER_POT"),
            Of(TileLayerState.MagicHat, "MAGIC_HAT"),
            Of(TileLayerState.GoldenScarab, "SCARAB"),
            Of(TileLayerState.TukTuk, "TUK_TUK", LargeTile),
            Of(TileLayerState.FireWorks, "FIREWORKS"),
            Of(TileLayerState.BigMonkey, "BIG_MONKEY", LargeTile),
            Of(TileLayerState.Squid, "SQUID"),
            Of(TileLayerState.Toad, "TOAD"),
            Of(TileLayerState.Bowling, "BOWLING", LargeTile),
            Of(TileLayerState.Bush, "BUSH"),
            Of(TileLayerState.Soda, "SODA", LargeTile),
            Of(TileLayerState.Safe, "SAFE"),
            Of(TileLayerState.DynamiteBox, "DYNAMITE", LargeTile),
            Of(TileLayerState.GiantPinata, "GIANT_PINATA"),
            Of(TileLayerState.Shelf, "SHELF", LargeTile),
            Of(TileLayerState.JellyFish, "JELLYFISH", LargeTile),
            Of(TileLayerState.Gondola, "GONDOLA", LargeTile),
            Of(TileLayerState.SlotMachine, "SLOT_MACHINE", LargeTile),
            Of(TileLayerState.IceBar, "ICE_BAR"),
            Of(TileLayerState.MetalBar, "METAL_BAR"),
            OfBooster(TileLayerState.HorizontalLb, "LINE_BREAKER"),
            OfBooster(TileLayerState.VerticalLb, "LINE_BREAKER"),
            OfBooster(TileLayerState.Bomb, "BOMB"),
            OfBooster(TileLayerState.Propeller, "PROPELLER"),
            OfBooster(TileLayerState.ColorBomb, "COLOR_BOMB"),
        ],
    };

    private static CellMechanicHelpInfo OfCell(CellLayerState state, string id, float scale) => new()
    {
        CellState = state,
        NameLocKey = $"HELP_{id}_NAME",
        DescriptionLocKey = $"HELP_{id}_TEXT",
        PreviewScaleMlt = scale,
    };

    private static TileMechanicHelpInfo Of(TileLayerState state, string id, float scale = SmallTile) => new()
    {
        TileLayerStateIndex = BitOperations.TrailingZeroCount((ulong)state),
        NameLocKey = $"HELP_{id}_NAME",
        DescriptionLocKey = $"HELP_{id}_TEXT",
        PreviewScaleMlt = scale,
    };

    private static TileMechanicHelpInfo OnTop(TileLayerState state, string id)
    {
        TileMechanicHelpInfo info = Of(state, id);
        info.IsFirstPriority = true;
        return info;
    }

    /// <summary>Creates the help for a booster. A tap fires it, so only a long press explains it.</summary>
    private static TileMechanicHelpInfo OfBooster(TileLayerState state, string id)
    {
        TileMechanicHelpInfo info = Of(state, id);
        info.NameLocKey = $"BOOSTER_{id}_NAME";
        info.TriggerTypes = [HelpTriggerType.LongHold];
        return info;
    }
}
