using Tilewind.Config;

namespace Tilewind.DevTools.Testers;

/// <summary>Checks a freshly loaded copy of the configuration and writes each violation to the engine's log.</summary>
public static class ConfigTester
{
    private const float ConfigWaitSeconds = 30;

    public enum TestType
    {
        /// <summary>Loads the assets that the rows name, starting one load a frame.</summary>
        Asynchronous = 0,

        /// <summary>Applies the rules of the tables within one call.</summary>
        Synchronous = 1,

        /// <summary>Checks nothing.</summary>
        Videos = 2,

        /// <summary>Runs the checks of wheels, objective actions and booster pictures, which the other types leave out.</summary>
        Remaining = 3,
    }

    /// <summary>Starts a run and returns at once.</summary>
    /// <param name="doneCallback">Gets whether no error was found; false too if the configuration does not load.</param>
    /// <param name="progressCallback">Gets the finished share of the table in work, and that table's name.</param>
    public static void Test(TestType type, Action<bool>? doneCallback, Action<float, string>? progressCallback) =>
        TestAsync(type, doneCallback, progressCallback).Forget();

    private static async Task TestAsync(TestType type, Action<bool>? doneCallback, Action<float, string>? progressCallback)
    {
        if (await LoadConfigAsync() is { } config)
        {
            new SceneObject("ConfigTester").Add<ConfigTesterBehaviour>()
                .SetupAndStart(config, doneCallback, progressCallback, type);
            return;
        }

        EngineLog.Error("The configuration to test did not load");
        doneCallback?.Invoke(false);
    }

    private static async Task<IConfig?> LoadConfigAsync()
    {
        IConfig? config = null;
        Task request = ConfigLoaderTool.Load(loaded => config = loaded);
        request.Forget();
        double deadline = FrameTime.UnscaledNow + ConfigWaitSeconds;
        await Frames.Until(() => config is not null || request.IsFaulted || FrameTime.UnscaledNow > deadline, default);
        return config;
    }
}
