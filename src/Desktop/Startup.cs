using Engine.Content;
using Engine.Devices;
using Engine.Loop;
using Engine.Storage;
using Engine.Text;
using Engine.Values;
using Tilewind.App.Constants;
using Tilewind.App.Startup;
using Tilewind.Backend;
using Tilewind.Content;
using Tilewind.LocalServer.Hosting;
using Tilewind.Ui.Localization;

namespace Tilewind.Desktop;

/// <summary>Builds the first scene, once the window is open.</summary>
internal sealed class Startup(ProgramOptions options)
{
    /// <summary>Sets up the log and the data folder, and lets a worker warm up the servers' clients meanwhile.</summary>
    public void BeforeWindow()
    {
        EngineLog.Written += WriteToConsole;
        if (options.DataFolder is { } folder)
            GameFolders.Data = folder;

        // The main thread does all of this again when it needs it, so a failure is reported there.
        _ = Task.Run(static () =>
        {
            _ = ServiceSettings.Current;
            BackendWarmUp.Run();
        });
    }

    public void Run()
    {
        Prepare();
        GameLoop.Current.LoadScene(MainScene.Build);
    }

    /// <summary>Sets up what every scene needs: the servers, the installed content and the fonts.</summary>
    public ContentFolder Prepare()
    {
        AppEvents.LaunchLink = options.Link;
        if (options.Seed is { } seed)
            RandomSeeds.Fix(seed);

        ShowRandom.Seed(RandomSeeds.Next());

        StandInHost.Install();
        ContentFolder content = ContentFolder.Open();
        BuiltInContent.Folder = content;
        TextSprites.Finder = content.FindSprite;
        GameFonts.Load(content);
        return content;
    }

    private static void WriteToConsole(LogEntry entry)
    {
        if (entry.Severity > LogSeverity.Info)
            Console.Error.WriteLine(entry);
    }
}
