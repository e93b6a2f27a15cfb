/*
 * Builds a level's table row in three passes: identity from the file name and folder, then single
 * values from the top of the text, then moves and goals from the Stages section. Later passes
 * write over earlier ones where they set the same property. Values are matched to the row's
 * properties by reflection, so a new property of a supported type can be used in texts without a
 * change here.
 */
using System.Reflection;
using FBConfig;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>Makes a level's row of the table of levels from its place in the folders, its values and its stages.</summary>
public static class LevelRow
{
    public const string FileExtension = ".M3L";

    private const string MainFolder = "main";
    private const string MainPrefix = "level";
    private const string AllOnBoard = "all";

    /// <summary>Values that say something about the board instead.</summary>
    private static readonly string[] s_boardValues = ["Colours", "LitterSkin", "StickerSkin"];

    /// <param name="folder">The location; the main progression is called main.</param>
    public static ProgressionLevelConfigT Create(LevelText text, string folder)
    {
        string name = Path.GetFileNameWithoutExtension(text.File);
        // The number is what stands before the first dash: "12-Pond" gives 12 and the board file
        // "Pond.M3L". Without a dash, IndexOf gives -1 and the whole name is kept, so "12" gives
        // "12.M3L".
        var start = new TextLine(text.File, 1, name.Split('-')[0]);
        int number = start.ToNumber();
        bool isMain = folder == MainFolder;
        // Number 12 in the main folder becomes "level12" without a location. In a folder "garden"
        // it becomes "garden12", and its sort order is moved up by MIN_SIDE_MAP_LEVEL.
        var row = new ProgressionLevelConfigT
        {
            Uid = $"{(isMain ? MainPrefix : folder)}{number}",
            Name = number.ToString(),
            LocationUid = isMain ? null : folder,
            SortOrder = isMain ? number : LevelConfigExtensions.MIN_SIDE_MAP_LEVEL + number,
            ReportingLevelNum = number,
            FileNames = [name[(name.IndexOf('-') + 1)..] + FileExtension],
        };

        foreach (var (key, value) in text.Values)
        {
            if (!s_boardValues.Contains(key))
                SetValue(row, key, value);
        }

        SetStages(row, text);
        return row;
    }

    private static void SetValue(ProgressionLevelConfigT row, string name, TextLine value)
    {
        // The name must match a public property exactly, including upper and lower case.
        var property = typeof(ProgressionLevelConfigT).GetProperty(name, BindingFlags.Public | BindingFlags.Instance)
            ?? throw value.Mistake($"Levels have no '{name}'");

        // Types are compared exactly, so a property of another type, such as a bool, is refused. A
        // float property takes whole numbers only, and a list is split at commas.
        object content = property.PropertyType switch
        {
            var type when type == typeof(string) => value.Text,
            var type when type == typeof(int) => value.ToNumber(),
            var type when type == typeof(float) => (float)value.ToNumber(),
            var type when type == typeof(List<string>) => value.Split(',').Select(part => part.Text).ToList(),
            _ => throw value.Mistake($"'{name}' is no single value"),
        };
        property.SetValue(row, content);
    }

    private static void SetStages(ProgressionLevelConfigT row, LevelText text)
    {
        var stages = text.Section("Stages");
        // The row has fields for three stages. The first is required, and the fields of the others
        // stay unset when their lines are missing.
        if (stages.Count is 0 or > 3)
            throw new TextLine(text.File, 1, "").Mistake($"A level has one to three stages, not {stages.Count}");

        (row.GoodTurns, row.GoodTileKindGoalsFb) = ReadStage(stages[0]);
        if (stages.Count > 1)
            (row.BetterTurns, row.BetterTileKindGoalsFb) = ReadStage(stages[1]);

        if (stages.Count > 2)
            (row.BestTurns, row.BestTileKindGoalsFb) = ReadStage(stages[2]);
    }

    /// <summary>Reads "20 moves, Stickers all, Red 30".</summary>
    private static (int Turns, List<DictStringIntT> Goals) ReadStage(TextLine line)
    {
        var parts = line.Split(',').ToList();
        var moves = parts[0].Split(' ').ToList();
        // The count of words is tested first, which keeps the two lookups after it within the
        // list.
        if (moves.Count != 2 || moves[1].Text != "moves" || moves[0].ToNumber() < 1)
            throw line.Mistake("A stage begins with its moves: 20 moves, Red 30");

        var goals = new List<DictStringIntT>();
        foreach (var words in parts.Skip(1).Select(part => part.Split(' ').ToList()))
        {
            if (words.Count != 2)
                throw words[0].Mistake($"A goal is a name and a number or '{AllOnBoard}': Red 30");

            // The word "all" is stored as 0, so "Stickers all" gives 0 and "Red 30" gives 30.
            int count = words[1].Text == AllOnBoard ? 0 : words[1].ToNumber();
            goals.Add(new DictStringIntT { Key = words[0].ToName<GoalType>().ToNameString(), Value = count });
        }

        return (moves[0].ToNumber(), goals);
    }
}
