using Engine.Content;
using Engine.Storage;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Startup;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Debugging;
using Tilewind.DevTools.Gallery;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Measuring;
using Tilewind.DevTools.Testers;
using Tilewind.DevTools.Tours;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Player.Saving;

namespace Tilewind.DevTools;

/// <summary>Builds the first scene of a developer's build, as its switches ask.</summary>
public sealed class DeveloperStart(DeveloperOptions options, int? seed)
{
    /// <summary>Enough for a bot to buy extra moves whenever it runs out of them.</summary>
    private const int CreatedPlayerCoins = 90_000;

    private bool CreatesPlayer => options.LevelsWon is not null && !File.Exists(LocalGameSave.GetFilename());

    /// <summary>Does what the switches ask for without a window, if anything.</summary>
    /// <returns>The exit code of the program, or null if it goes on to open its window.</returns>
    public int? RunWithoutWindow(string? dataFolder)
    {
        if (options.ServePort is { } port)
            return SharedServer.Run(port, dataFolder ?? GameFolders.Data);

        if (options.ChecksContent)
            return ContentCheck.Run(Console.Out);

        if (options.TourFolder is { } folder)
            return new Tour(folder, Console.Out).WalkAll() == 0 ? 0 : 1;

        if (options.Show != "list")
            return null;

        Console.WriteLine(string.Join('\n', GalleryScene.Names));
        return 0;
    }

    /// <summary>Returns the switch and its value if the content does not have the levels that were asked for, or null.</summary>
    public string? FindUnknownLevel()
    {
        if (!CreatesPlayer && options is { Level: null, Play: null })
            return null;

        IConfig config = StageLevels.LoadConfig();
        if (options.Level is { } level && StageLevels.Find(level, config) is null)
            return $"--level {level}";

        if (options.Play is { } played && config.Get<ProgressionLevelConfig>()?.ContainsKey(played) != true)
            return $"--play {played}";

        int levelCount = config.TryGetDefaultFromDictionary<SystemConfig>().MaxProgressionLevel;
        return options.LevelsWon > levelCount ? $"--levels-won {options.LevelsWon}" : null;
    }

    /// <returns>False if there is nothing to show under the name that was asked for.</returns>
    public bool TryRun(ContentFolder content)
    {
        if (CreatesPlayer)
            CreatePlayer(options.LevelsWon!.Value);

        if (options.Measure is { } measurement)
            ProcessMeter.Start(measurement);

        if (options.Play is { } played)
        {
            // A new player would begin in the first level, and a level can't follow a level.
            LoginManager.AlwaysBeginsOnMap = true;
            new SceneObject("LevelOpener") { KeepAcrossScenes = true }.Add<LevelOpener>().LevelUid = played;
        }

        if (options.Level is { } level)
            LevelPage.ShowAsync(level, StageLevels.LoadConfig(), seed).Forget();
        else if (options.Show is { } name)
            return GalleryScene.TryShow(name, content);
        else if (options.HasDebugTools)
            StartWithDebugTools();
        else
            GameLoop.Current.LoadScene(MainScene.Build);

        return true;
    }

    private static void CreatePlayer(int levelsWon)
    {
        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        new JourneyStart { LevelsWon = levelsWon, Coins = CreatedPlayerCoins, Date = now }.Install();
        PlayerProfileLocal.SetTutorialEnabled(false);
    }

    private static void StartWithDebugTools()
    {
        DebugTools.Install();

        // The current settings already name the stand-in for the addresses that are empty.
        string file = Path.Combine(GameFolders.Packaged, ServiceSettings.FileName);
        EnvSelection.Start(EnvSelection.NamedIn(ServiceSettings.Read(file, Environment.GetEnvironmentVariables())));
    }
}
