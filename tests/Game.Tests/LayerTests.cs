using System.Reflection;
using System.Text.RegularExpressions;

namespace Tilewind.Tests;

/// <summary>Keeps lower layers from importing higher ones. A new exception needs a reason as good as those given here.</summary>
public partial class LayerTests
{
    // Every layer writes to the log.
    private const string Logging = "App.Logging";

    private static readonly string[] s_presentation = ["Ui", "Match3.Render", "Levels", "Meta"];

    private static readonly string s_gameFolder = typeof(LayerTests).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(static metadata => metadata.Key == "GameFolder")
        .Value!;

    public static TheoryData<string, string[], string[]> Layers => new()
    {
        {
            "Core",
            ["App", "Ui", "Content", "Match3", "Levels", "Meta", "Player", "Backend"],
            [
                "ConnectivityAddress", // Is a setting of the services.
                "SyncRoutineExecutor", // Stands in for the routines of a component.
            ]
        },
        { "Config", [.. s_presentation, "Player"], [] },
        { "Match3/Evaluation", s_presentation, [] },
        { "Match3/Assist", s_presentation, ["AssistSystem"] }, // Plays a voice-over when the goals are nearly done.
        { "Match3/Model", s_presentation, ["M3Settings"] }, // Picks backgrounds by screen and event.
        {
            "Match3/Actions",
            ["Ui", "Levels", "Meta"], // They play back on the board's views.
            ["GoalIconFlight", "ActionPlaceBooster", "ActionSpawnTileFromAnotherTile"] // Fly along the interface's paths.
        },
        {
            "Match3/Simulation",
            s_presentation,
            [
                // Score for timed events and races, or obey locks and tutorials.
                "GoalsSystem", "EndGameCometsAction", "ColorBombPower", "SuperBoostSystem",

                // Name the animations and outcomes that they report.
                "BoosterCombinations", "ColorBombComboEffects", "ILevelAnalyticsReporter",
            ]
        },
    };

    [Theory]
    [MemberData(nameof(Layers))]
    public void A_layer_imports_nothing_from_the_layers_above_it(string layer, string[] above, string[] exceptions)
    {
        IEnumerable<string> imports =
            from file in Directory.EnumerateFiles(Path.Combine(s_gameFolder, layer), "*.cs", SearchOption.AllDirectories)
            let name = Path.GetFileNameWithoutExtension(file)
            where !exceptions.Contains(name)
            from import in Import().Matches(File.ReadAllText(file))
            where import.Groups[1].Value != Logging
            where above.Any(higher => import.Groups[1].Value.StartsWith(higher, StringComparison.Ordinal))
            select $"{name}: {import.Value}";

        Assert.Empty(imports);
    }

    [GeneratedRegex(@"using Tilewind\.([\w.]+);")]
    private static partial Regex Import();
}
