using System.Diagnostics.CodeAnalysis;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles.Kinds;
using Tilewind.Match3.Model.Tiles.Kinds.Blockers;
using Tilewind.Match3.Model.Tiles.Kinds.Creatures;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Model.Tiles.Kinds.Specials;

namespace Tilewind.Match3.Model.Tiles;

/// <summary>Creates tiles. No other code constructs them.</summary>
public static class TileFactory
{
    public static Tile CreateTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters) =>
        CreateTileByAsset(id, asset, origin, kind, parameters);

    /// <summary>Creates a tile with the given state bits, and with the full state of each modifier among them.</summary>
    public static Tile CreateUnspecifiedTile(
        int id,
        TileOrigin origin,
        TileAsset asset,
        TileState mods,
        TileKinds kind,
        TileParam[]? parameters = null)
    {
        Tile tile = CreateTileByAsset(id, asset, origin, kind, [.. parameters ?? []]);

        for (ulong rest = (ulong)mods; rest != 0; rest &= rest - 1)
            tile.Add((TileState)(rest & (~rest + 1)));

        tile.AddMandatoryParamsTile();
        return tile;
    }

    /// <summary>Creates a tile of the asset's class. It keeps the parameter list without copying it.</summary>
    public static Tile CreateTileByAsset(
        int id,
        TileAsset asset,
        TileOrigin origin,
        TileKinds kind,
        List<TileParam>? parameters) => asset switch
    {
        TileAsset.Undefined or TileAsset.Simple => new SimpleTile(id, TileAsset.Simple, origin, kind, parameters),
        TileAsset.BlinkingTile => new BlinkingTile(id, asset, origin, kind, parameters),
        TileAsset.RowBreaker => new RowBreakerTile(id, asset, origin, kind, parameters),
        TileAsset.ColumnBreaker => new ColumnBreakerTile(id, asset, origin, kind, parameters),
        TileAsset.Bomb => new BombTile(id, asset, origin, kind, parameters),
        TileAsset.ColorBomb => new ColorBombTile(id, asset, origin, kind, parameters),
        TileAsset.DropItem => new DropItemTile(id, asset, origin, kind, parameters),
        TileAsset.Litter => new LitterTile(id, asset, origin, kind, parameters),
        TileAsset.Sand => new SandTile(id, asset, origin, kind, parameters),
        TileAsset.Pinata => new PinataTile(id, asset, origin, kind, parameters),
        TileAsset.Frame => new FrameTile(id, asset, origin, kind, parameters),
        TileAsset.ColorCrate => new ColorCrateTile(id, asset, origin, kind, parameters),
        TileAsset.Watermelon => new WatermelonTile(id, asset, origin, kind, parameters),
        TileAsset.MoneyBag => new MoneyBagTile(id, asset, origin, kind, parameters),
        TileAsset.Penguin => new PenguinTile(id, asset, origin, kind, parameters),
        TileAsset.Egg => new EggTile(id, asset, origin, kind, parameters),
        TileAsset.Bird => new BirdTile(id, asset, origin, kind, parameters),
        TileAsset.Sheep => new SheepTile(id, asset, origin, kind, parameters),
        TileAsset.Banana => new BananaTile(id, asset, origin, kind, parameters),
        TileAsset.Monkey => new MonkeyTile(id, asset, origin, kind, parameters),
        TileAsset.Skunk => new SkunkTile(id, asset, origin, kind, parameters),
        TileAsset.Hen => new HenTile(id, asset, origin, kind, parameters),
        TileAsset.Chicken => new ChickenTile(id, asset, origin, kind, parameters),
        TileAsset.Hive => new HiveTile(id, asset, origin, kind, parameters),
        TileAsset.Bee => new BeeTile(id, asset, origin, kind, parameters),
        TileAsset.Mole => new MoleTile(id, asset, origin, kind, parameters),
        TileAsset.Squid => new SquidTile(id, asset, origin, kind, parameters),
        TileAsset.Toad => new ToadTile(id, asset, origin, kind, parameters),
        TileAsset.Propeller => new PropellerTile(id, asset, origin, kind, parameters),
        TileAsset.Bowling => new BowlingTile(id, asset, origin, kind, parameters),
        TileAsset.Bush => new BushTile(id, asset, origin, kind, parameters),
        TileAsset.Soda => new SodaTile(id, asset, origin, kind, parameters),
        TileAsset.MagicHat => new MagicHatTile(id, asset, origin, kind, parameters),
        TileAsset.Safe => new SafeTile(id, asset, origin, kind, parameters),
        TileAsset.FlowerPot => new FlowerPotTile(id, asset, origin, kind, parameters),
        TileAsset.IceBar => new IceBarTile(id, asset, origin, kind, parameters),
        TileAsset.DynamiteBox => new DynamiteBoxTile(id, asset, origin, kind, parameters),
        TileAsset.GiantPinata => new GiantPinataTile(id, asset, origin, kind, parameters),
        TileAsset.MetalBar => new MetalBarTile(id, asset, origin, kind, parameters),
        TileAsset.Shelf => new ShelfTile(id, asset, origin, kind, parameters),
        TileAsset.JellyFish => new JellyFishTIle(id, asset, origin, kind, parameters),
        TileAsset.GoldenScarab => new GoldenScarabTile(id, asset, origin, kind, parameters),
        TileAsset.Gondola => new GondolaTile(id, asset, origin, kind, parameters),
        TileAsset.TukTuk => new TukTukTile(id, asset, origin, kind, parameters),
        TileAsset.FireWorks => new FireWorksTile(id, asset, origin, kind, parameters),
        TileAsset.SlotMachine => new SlotMachineTile(id, asset, origin, kind, parameters),
        TileAsset.BigMonkey => new BigMonkeyTile(id, asset, origin, kind, parameters),
        TileAsset.Sticker => new StickerTile(id, asset, origin, kind, parameters),
        _ => new Tile(id, asset, origin, kind, parameters),
    };

    /// <summary>The tile that a level file describes, with the next id of the board.</summary>
    [return: NotNullIfNotNull(nameof(record))]
    public static Tile? CreateTile(Grid grid, PBTile? record)
    {
        if (record is null)
            return null;

        Tile tile = CreateTileByAsset(
            grid.TilesSpawnedCount++,
            (TileAsset)record.Asset,
            TileOrigin.Default,
            (TileKinds)record.Kind,
            record.TileParams.ToParams());

        // Mods that belong to one class of tiles come from its constructor alone.
        tile.Add(TileMapper.UnwrapMods((TileState)record.Mod, forSerialization: true));
        return tile;
    }
}
