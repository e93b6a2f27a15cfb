/*
 * Compiles the text of a level into bytes and keeps both. Read refuses unknown sections, builds
 * the level from its board, colours and skins and serializes it; the private constructor then
 * derives the row, its hash and the full name. Check is a call of its own, as it needs spawner
 * settings and guided moves from its caller.
 */
using Engine.Content;
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Spawning;
using Level = Tilewind.Match3.Model.Levels.Level;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>A level's source text and its compiled form.</summary>
public sealed class BuiltLevel
{
    private static readonly string[] s_sectionNames = ["Board", "Legend", "Stages", "Spawners"];

    private readonly LevelText _text;

    private BuiltLevel(LevelText text, byte[] content)
    {
        _text = text;
        Content = content;
        // The second argument is the name of the folder that holds the file: "first" for
        // "levels/first/5.txt".
        Row = LevelRow.Create(text, Path.GetFileName(Path.GetDirectoryName(text.File)!));
        Row.Hash = ContentHash.Compute(content);
        // The name is worked out from the row, so the row must be made before it.
        FullName = Level.GetLevelFullName(LevelConfigExtension.CreateLevelConfig(Row), stage: 0);
    }

    /// <summary>The board file.</summary>
    public byte[] Content { get; }

    /// <summary>The folder and name by which the game loads it.</summary>
    public string FullName { get; }

    public ProgressionLevelConfigT Row { get; }

    public static BuiltLevel Read(string file, SpawnerBook spawners)
    {
        var text = new LevelText(file);
        // Without this check a misspelt heading would go unnoticed. Just the first unknown one is
        // named.
        if (text.SectionNames.Except(s_sectionNames).FirstOrDefault() is { } unknown)
            throw new ContentException(file, $"Levels have no section '{unknown}'");

        var level = new Level
        {
            Grid = new BoardReader(text, spawners).Read(),
            UsedKinds = ReadColours(text),
            LitterSkin = text.Values.TryGetValue("LitterSkin", out var litter) ? litter.ToName<LitterSkin>() : default,
            StickerSkin = text.Values.TryGetValue("StickerSkin", out var sticker) ? sticker.ToName<StickerSkin>() : default,
        };
        return new BuiltLevel(text, LevelBinarySerializer.Serialize(level)!);
    }

    /// <summary>
    /// Tests the compiled bytes, not a level rebuilt from the text, first as a whole and then once
    /// for each guided move.
    /// </summary>
    public void Check(ProgressionLevelConfig row, SpawnerSettings[] spawners, IEnumerable<GuidedMove> guidedMoves)
    {
        var check = new LevelCheck(_text, spawners);
        check.Check(Content, row);
        foreach (GuidedMove move in guidedMoves)
            check.CheckGuidedMove(Content, row, move);
    }

    /// <summary>
    /// Unlike the skins, which fall back to a default, the colours must be given. They are split at
    /// single spaces, so "Green Blue" gives two kinds.
    /// </summary>
    private static List<TileKinds> ReadColours(LevelText text) => text.Values.TryGetValue("Colours", out var colours)
        ? colours.Split(' ').Select(colour => colour.ToName<TileKinds>()).ToList()
        : throw new ContentException(text.File, "A level names its colours: 'Colours: Green Yellow Blue Red'");
}
