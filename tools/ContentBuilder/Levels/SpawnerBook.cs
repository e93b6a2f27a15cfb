using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>The spawners of all levels. Equal ones share a number, and the first one gives plain tiles of any colour.</summary>
public sealed class SpawnerBook
{
    private readonly Dictionary<string, int> _uids = new(StringComparer.Ordinal);

    // A spawner that lists no tiles gives all of the level's colours to the end. One that lists any falls back to four
    // colours once the level is won, and those cascade for long.
    public SpawnerBook()
    {
        _uids.Add(TilePlan.AnyColour, 0);
        Settings.Spawners.Add(new SpawnerSettings { Uid = 0, Name = TilePlan.AnyColour });
    }

    public SpawnerSettingsContainer Settings { get; } = new();

    /// <summary>Reads parts between commas, such as "Any Weight=9, Watermelon Most=3, First DropItem 2".</summary>
    /// <returns>The number by which cells name the spawner.</returns>
    public int Add(TextLine text)
    {
        string key = string.Join(' ', text.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        if (_uids.TryGetValue(key, out int uid))
            return uid;

        uid = Settings.Spawners.Count;
        _uids.Add(key, uid);
        Settings.Spawners.Add(Read(text, uid));
        return uid;
    }

    private static SpawnerSettings Read(TextLine text, int uid)
    {
        var tiles = new List<TileSpawnSettings>();
        var firstTiles = new List<PreSpawnedTile>();
        foreach (var part in text.Split(','))
        {
            var words = part.Split(' ').ToList();
            if (words[0].Text == "First")
                firstTiles.Add(ReadFirst(part, words));
            else
                tiles.Add(ReadTile(part));
        }

        if (tiles.Count == 0)
            throw text.Mistake("A spawner needs tiles that never end");

        return new SpawnerSettings { Uid = uid, Name = text.Text, TilesSettings = [.. tiles], FixedTilesToPreSpawn = firstTiles };
    }

    /// <summary>Reads "First Red 3" or "First DropItem 1".</summary>
    private static PreSpawnedTile ReadFirst(TextLine part, List<TextLine> words)
    {
        if (words.Count != 3)
            throw part.Mistake("The first tiles need a colour or DropItem, and a number: First Red 3");

        bool isDropItem = words[1].TryToName<TileSpeciality>() == TileSpeciality.DropItem;
        return new PreSpawnedTile
        {
            Speciality = isDropItem ? TileSpeciality.DropItem : TileSpeciality.None,
            TileKind = isDropItem ? TileKinds.None : words[1].ToName<TileKinds>(),
            Count = words[2].ToNumber(),
        };
    }

    private static TileSpawnSettings ReadTile(TextLine part)
    {
        var settings = new TileSpawnSettings();
        var plan = TilePlan.Read(part, word => ReadRule(settings, word));
        settings.Asset = plan.Asset;
        settings.Kind = plan.Kind;
        settings.Mods = plan.Mods;
        settings.Params = [.. plan.Params];
        return settings;
    }

    private static void ReadRule(TileSpawnSettings settings, TextLine word)
    {
        if (word.Text == "UntilGoal")
        {
            settings.SpawnUntilGoalReached = true;
            return;
        }

        var (name, value) = word.Cut('=');
        switch (name)
        {
            case "Weight":
                settings.ProbabilityWeight = value.ToNumber();
                break;
            case "Most":
                settings.MaxAllowedItemsOnGrid = value.ToNumber();
                break;
            default:
                throw word.Mistake($"'{word.Text}' says nothing about a spawned tile");
        }
    }
}
