/*
 * Supplies sample tiles for a sheet and places them on a grid. Large is a fixed list of tiles that
 * take several cells, while Small is generated anew at each enumeration and covers the colours,
 * the modifiers and then the remaining assets of the enum. Arrange turns either sequence into
 * coordinates. The two lists are linked: Small leaves out the assets that Large contains, so
 * moving an asset between them needs a change in Large only.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers.Kinds.Large;

namespace Tilewind.DevTools.Gallery;

/// <summary>One tile of every kind.</summary>
internal static class GalleryTiles
{
    /// <summary>
    /// The higher of the two levels shown for chains and ice, and also the number of vase layers
    /// and restores.
    /// </summary>
    private const int Hits = 3;

    /// <summary>
    /// Must stay above Large: static fields are initialised in the order of the text, so below it
    /// Large would read 0 here.
    /// </summary>
    private static readonly int s_colors = MixColors();

    public static readonly GalleryTile[] Large =
    [
        Square(TileAsset.BigMonkey, (TileParamEnum.RestoresCount, 3)),
        Square(TileAsset.Squid, (TileParamEnum.SquidsCount, 4), (TileParamEnum.SquidsState, s_colors)),
        Square(TileAsset.Bowling, (TileParamEnum.AdjacentHp, 6), (TileParamEnum.BowlingOpened, 1)),
        Square(TileAsset.Bush, (TileParamEnum.AdjacentHp, 5)),
        Square(TileAsset.Soda, (TileParamEnum.SodaBottlesCount, 4), (TileParamEnum.SodaColors, s_colors)),
        Square(TileAsset.Safe, (TileParamEnum.AdjacentHp, 5)),
        Square(TileAsset.DynamiteBox, (TileParamEnum.DynamiteSticksCount, 8), (TileParamEnum.DynamiteBoxColors, s_colors)),
        Square(TileAsset.GiantPinata, (TileParamEnum.AdjacentHp, 4)),
        Square(TileAsset.JellyFish, (TileParamEnum.AdjacentHp, 7), (TileParamEnum.JellyFishColor, (int)TileKinds.Red)),
        Square(TileAsset.SlotMachine, (TileParamEnum.AdjacentHp, 4), (TileParamEnum.SlotMachineOutcome, 4)),
        Square(TileAsset.Toad),
        Wide(TileAsset.IceBar, 3),
        Wide(TileAsset.MetalBar, 3),
        Wide(TileAsset.Gondola, 2),
        Wide(TileAsset.TukTuk, 2, (TileParamEnum.TukTukColor, (int)TileKinds.Red), (TileParamEnum.TukTukCount, 8)),
    ];

    public static IEnumerable<GalleryTile> Small => ListSmall();

    /// <summary>Places tiles in reading order from the top.</summary>
    public static IEnumerable<(Coords Place, GalleryTile Tile)> Arrange(
        IEnumerable<GalleryTile> tiles,
        int columns,
        int rows)
    {
        // Row and column start past the end, so the first tile opens a row. With 4 columns and 4
        // rows, 2 x 2 tiles land on (0, 2), (2, 2), (0, 0) and (2, 0). The row only counts down,
        // so rows must be enough for the heights of all lines together.
        int row = rows;
        int column = columns;
        int height = 1;
        foreach (GalleryTile tile in tiles)
        {
            // A large tile stands on its lowest cell.
            if (column + tile.Width > columns || tile.Height != height)
            {
                // A change of height also ends the line, so tiles in one line share a height;
                // input sorted by height wastes the fewest cells.
                column = 0;
                height = tile.Height;
                row -= height;
            }

            yield return (new Coords(column, row), tile);
            column += tile.Width;
        }
    }

    private static GalleryTile Square(TileAsset asset, params (TileParamEnum Name, int Value)[] parameters) =>
        Sized(asset, 2, 2, parameters);

    /// <summary>
    /// The hit points equal the width, so a bar of 3 cells gets an AdjacentHp of 3, placed after
    /// the sizes and before the extra parameters.
    /// </summary>
    private static GalleryTile Wide(TileAsset asset, int width, params (TileParamEnum Name, int Value)[] parameters) =>
        Sized(asset, width, 1, [(TileParamEnum.AdjacentHp, width), .. parameters]);

    private static GalleryTile Sized(TileAsset asset, int width, int height, (TileParamEnum Name, int Value)[] parameters)
    {
        List<TileParam> all = [new TileParam(TileParamEnum.SizeX, width), new TileParam(TileParamEnum.SizeY, height)];
        all.AddRange(parameters.Select(static parameter => new TileParam(parameter.Name, parameter.Value)));
        return new GalleryTile(asset, [.. all], width, height);
    }

    private static IEnumerable<GalleryTile> ListSmall()
    {
        // Counts through the enum's numbers, so the colours must stay consecutive from Green up to
        // COUNT, which is itself left out.
        for (TileKinds kind = TileKinds.Green; kind < TileKinds.COUNT; kind++)
            yield return new GalleryTile(TileAsset.Simple, []) { Kind = kind, Mods = LabelOn(kind) };

        yield return new GalleryTile(TileAsset.BlinkingTile, []) { Kind = TileKinds.Red };
        foreach (TileState mod in new[] { TileState.ChainMod, TileState.IceCubeMod })
        {
            TileParamEnum count = mod == TileState.ChainMod ? TileParamEnum.ChainLayerCount : TileParamEnum.IceLayerCount;
            // Runs with 3 and then 1, giving two tiles for each modifier. The same number is cast
            // to the tile's kind, so the two also differ in colour.
            for (int hits = Hits; hits > 0; hits -= 2)
            {
                TileParam[] level = [new TileParam(count, hits)];
                yield return new GalleryTile(TileAsset.Simple, level) { Kind = (TileKinds)hits, Mods = mod };
            }
        }

        TileParam[] vase = [new TileParam(TileParamEnum.VaseLayerCount, Hits)];
        // MoneyBag comes twice: here inside a vase, and again without one in the loop over all
        // assets.
        yield return new GalleryTile(TileAsset.MoneyBag, vase) { Mods = TileState.VaseMod };
        // One array serves all the assets below, so it holds counts that matter to only some of
        // them.
        TileParam[] levels =
        [
            new TileParam(TileParamEnum.AdjacentHp, 2),
            new TileParam(TileParamEnum.EggLayerCount, 2),
            new TileParam(TileParamEnum.FlowerPotLayerCount, 2),
            new TileParam(TileParamEnum.RestoresCount, Hits),
        ];
        foreach (TileAsset asset in Enum.GetValues<TileAsset>())
        {
            // Simple and BlinkingTile have been listed above already.
            if (asset is TileAsset.Undefined or TileAsset.Simple or TileAsset.BlinkingTile or TileAsset.Tnt)
                continue;

            if (Array.Exists(Large, tile => tile.Asset == asset))
                continue;

            yield return new GalleryTile(asset, levels)
            {
                Kind = asset == TileAsset.ColorCrate ? TileKinds.Blue : TileKinds.None,
                Mods = asset == TileAsset.Frame ? TileState.AnimalMod : TileState.None,
            };
        }
    }

    private static TileState LabelOn(TileKinds kind) => kind switch
    {
        TileKinds.Orange => TileState.GameEventLabel,
        TileKinds.White => TileState.StealingHatLabel,
        _ => TileState.None,
    };

    private static int MixColors()
    {
        // Packs one colour per stick into a single number. The six kinds from Green on repeat, so
        // slots 0 and 6 have the same colour.
        int colors = 0;
        for (int slot = 0; slot < DynamiteBoxTileLayer.NumberOfSticks; slot++)
            colors = DynamiteBoxTileLayer.SetColorNumInState(colors, (int)TileKinds.Green + (slot % 6), slot);

        return colors;
    }
}
