using System.Security.Cryptography;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Serialises levels. A damaged or impossible file is refused with the location of the error.</summary>
public static class LevelBinarySerializer
{
    /// <summary>How many bytes of the file's hash a level keeps.</summary>
    private const int HashSize = 16;

    private static readonly ProcessValue<ProtobufSerializer> s_serializer =
        ProcessValue<ProtobufSerializer>.MadeBy(static () => new ProtobufSerializer());

    /// <summary>Shares the serializer of the whole game.</summary>
    public static void SetWrapper(ProtobufSerializer serializer) => s_serializer.Value = serializer;

    /// <exception cref="InvalidDataException">The file is damaged or holds an impossible board.</exception>
    public static Level Deserialize(byte[]? data)
    {
        if (data is not { Length: > 0 })
            throw new ArgumentException("Null or empty data argument", nameof(data));

        PBLevel? record = s_serializer.Value.DeserializeBytes<PBLevel, LevelSerializer>(data);
        if (record?.Grid is null)
            throw new InvalidDataException("This is no level file, or it holds no board");

        LevelFileGuard.CheckRecord(record);
        Grid? grid = record.Grid.Cells is { Count: > 0 } cells ? CreateGrid(cells) : null;
        if (grid is not null)
            LevelFileGuard.CheckFootprints(grid);

        return new Level
        {
            Grid = grid,
            UsedKinds = LevelHelper.TileKindsFromInt(record.UsedKindsTypes),
            LitterSkin = (LitterSkin)record.LitterSkin,
            StickerSkin = (StickerSkin)record.StickerSkin,
            Goals = new GoalState(),
            AssetHash = new Guid(SHA256.HashData(data).AsSpan(0, HashSize), bigEndian: true),
        };
    }

    /// <summary>The file of a level's board; null when that can't be written.</summary>
    public static byte[]? Serialize(ILevel? level)
    {
        if (level is null)
            throw new ArgumentNullException(nameof(level), "Null Level argument");

        Grid grid = level.Grid ?? throw new ArgumentException("Grid not found in the Level", nameof(level));
        PBLevel record = new()
        {
            Grid = new PBGrid { Cells = grid.Cells.ConvertAll(static cell => cell.ToPBCell()) },
            LitterSkin = (int)level.LitterSkin,
            StickerSkin = (int)level.StickerSkin,
            UsedKindsTypes = LevelHelper.TileKindsToInt(level.UsedKinds),
        };
        return s_serializer.Value.SerializeToBytes<PBLevel, LevelSerializer>(record);
    }

    // Tiles are numbered in the order of the file.
    private static Grid CreateGrid(List<PBCell> cells)
    {
        Grid grid = new(cells.Max(static cell => cell.X) + 1, cells.Max(static cell => cell.Y) + 1, tilesSpawnedCount: 0);
        foreach (PBCell cell in cells)
            cell.ToCell(grid);

        grid.SortCells();
        return grid;
    }
}
