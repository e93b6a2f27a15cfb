/*
 * Checks that level files survive writing and reading, and that bad ones are refused in a
 * controlled way. The round trip goes through LevelBinarySerializer in both directions. The other
 * tests build raw messages and encode them with the plain LevelSerializer, then let
 * LevelBinarySerializer read them, which makes boards possible that no proper level would hold.
 * The helper Read does this for a few cells, while Large and Bar supply tiles with chosen
 * parameters.
 */
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Tests.Match3.Model;

public class LevelFileTests
{
    /// <summary>
    /// Encodes raw messages directly, without building a Level first.
    /// </summary>
    private static readonly LevelSerializer s_serializer = new();

    [Fact]
    public void A_written_level_reads_back_equal()
    {
        Grid grid = Boards.Of("12.4", "3 21", "1..4");
        grid.Put(new Coords(2, 2), TileAsset.Sticker, TileKinds.None, (TileParamEnum.AdjacentHp, 2));
        grid.Put(new Coords(1, 0), TileAsset.GiantPinata, TileKinds.None, (TileParamEnum.SizeX, 2), (TileParamEnum.SizeY, 1))
            .SetParam(TileParamEnum.AdjacentHp, 3);
        grid.GetCell(new Coords(0, 0))!.Tile!.Add(TileState.ChainMod);
        grid.AddWallBetween(new Coords(2, 1), CardinalDirections.E);
        Cell cell = grid.GetCell(new Coords(3, 1))!;
        (cell.IvyCount, cell.SpawnerUid) = (2, 7);
        // The ivy count and its flag are set together, as reading fills in whichever of the two is
        // missing.
        cell.Add(CellState.Ivy | CellState.Spawner);
        // Walls come as a list of four, even if only one of them has layers; a list with a single
        // entry is refused on reading.
        cell.DestructibleWalls = new PBDestructibleWalls[] { new(), new() { CardinalDirection = 1, Count = 2 }, new(), new() }
            .ToDestructibleWalls();
        cell.Add(CellState.DestructibleWall);

        byte[] file = LevelBinarySerializer.Serialize(
            new Level { Grid = grid, UsedKinds = [TileKinds.Green, TileKinds.Blue], LitterSkin = LitterSkin.Purple })!;
        Level read = LevelBinarySerializer.Deserialize(file);

        Assert.Equal([TileKinds.Green, TileKinds.Blue], read.UsedKinds);
        // Comparing the bytes of a second writing covers everything the file holds, without going
        // through the cells one by one.
        Assert.Equal(file, LevelBinarySerializer.Serialize(read));
        Assert.Equal(read.AssetHash, LevelBinarySerializer.Deserialize(file).AssetHash);
    }

    /// <summary>
    /// An ivy flag alone gets the count 1, and a count alone gets the flag. A background count of 2
    /// becomes BackDouble, but next to a petal or an ice bar the count adds no background flag. The
    /// size follows from the farthest cells: column 3 and row 5 give 4 by 6.
    /// </summary>
    [Fact]
    public void Layers_told_by_count_or_state_get_both()
    {
        Grid grid = Read(
            new PBCell { State = (int)CellState.Ivy },
            new PBCell { X = 1, IvyCount = 2, BackgroundCount = 2 },
            new PBCell { X = 2, BackgroundCount = 1, State = (int)CellState.Petal },
            new PBCell { X = 3, IceBarStatus = true, BackgroundCount = 3 },
            new PBCell { Y = 5, Tile = new PBTile() });

        Assert.Equal((4, 6), (grid.Width, grid.Height));
        Assert.Equal(
            [
                (1, CellState.Ivy), (2, CellState.Ivy | CellState.BackDouble), (0, CellState.Petal), (0, CellState.IceBar),
                (0, CellState.None),
            ],
            grid.Cells.Select(cell => (cell.IvyCount, cell.State)));
        Assert.Equal(TileAsset.Simple, grid.Cells[^1].Tile!.Asset);
    }

    /// <summary>
    /// Each cell is read together with a plain one at [0,0], which is why an empty PBCell collides
    /// with it. A cell at column 1 makes the board two wide, so a size of 2 from there already
    /// reaches off it. With int.MaxValue, column plus size would overflow an int, so the size
    /// itself has to be refused. The text is a part of the expected message.
    /// </summary>
    public static TheoryData<PBCell, string> ImpossibleCells() => new()
    {
        { new PBCell { X = 11 }, "the column of [11,0] is 11" },
        { new PBCell { Y = -1 }, "the row of [0,-1] is -1" },
        { new PBCell(), "two cells at [0,0]" },
        { new PBCell { X = 1, BackgroundCount = int.MaxValue }, "background layers of [1,0]" },
        { new PBCell { X = 1, SizeX = 2, State = (int)CellState.Tnt }, "the TNT at [1,0] reaches off the board" },
        { new PBCell { X = 1, CellDestructibleWalls = [new()] }, "1 destructible walls" },
        { new PBCell { X = 1, Tile = new PBTile { Kind = 8 } }, "colour of the tile of [1,0] is 8" },
        { new PBCell { X = 1, Tile = Large(2, 1) }, "the tile at [1,0] reaches off the board" },
        { new PBCell { X = 1, Tile = Large(int.MaxValue, 1) }, "SizeX of [1,0]" },
        { new PBCell { X = 1, Tile = Bar(hits: 2) }, "the bar at [1,0] stands more hits" },
    };

    [Theory]
    [MemberData(nameof(ImpossibleCells))]
    public void An_impossible_board_is_refused_with_its_place(PBCell cell, string fault)
    {
        InvalidDataException failure = Assert.Throws<InvalidDataException>(() => Read(new PBCell(), cell));
        Assert.Contains(fault, failure.Message);
    }

    [Fact]
    public void Damaged_files_end_in_one_kind_of_error()
    {
        // The fixed seed makes the run repeatable.
        Random random = new(1);
        byte[] file = s_serializer.Encode(new PBLevel
        {
            Grid = new PBGrid
            {
                Cells = [new(), new() { X = 1, Tile = Large(1, 1) }, new() { X = 2, TntCount = 3, IvyCount = 1 }],
            },
            UsedKindsTypes = 15,
        });

        for (int i = 0; i < 3000; i++)
        {
            // Keeps between one byte and the whole file, so there is at least one byte to
            // overwrite on the next line.
            byte[] damaged = [.. file.Take(random.Next(1, file.Length + 1))];
            damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            Exception? failure = Record.Exception(() => LevelBinarySerializer.Deserialize(damaged));
            // No failure is fine too, since a changed byte can still give a valid level. Any other
            // exception fails the test, and the bytes are printed so that the case can be
            // replayed.
            Assert.True(failure is null or InvalidDataException, $"{Convert.ToHexString(damaged)}: {failure}");
        }
    }

    /// <summary>
    /// The size of a tile is not a field of its own but two entries in its parameter list.
    /// </summary>
    private static PBTile Large(int sizeX, int sizeY) => new()
    {
        Asset = (int)TileAsset.GiantPinata,
        TileParams =
        [
            new PBTileParam { Param = (int)TileParamEnum.SizeX, Value = sizeX },
            new PBTileParam { Param = (int)TileParamEnum.SizeY, Value = sizeY },
        ],
    };

    private static PBTile Bar(int hits) => new()
    {
        Asset = (int)TileAsset.IceBar,
        TileParams = [new PBTileParam { Param = (int)TileParamEnum.AdjacentHp, Value = hits }],
    };

    /// <summary>
    /// Goes through real bytes, so the checks made while reading a file apply to these cells as
    /// well.
    /// </summary>
    private static Grid Read(params PBCell[] cells) =>
        LevelBinarySerializer.Deserialize(s_serializer.Encode(new PBLevel { Grid = new PBGrid { Cells = [.. cells] } })).Grid!;
}
