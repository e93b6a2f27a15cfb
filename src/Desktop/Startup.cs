using Engine.Content;
using Engine.Devices;
using Engine.Loop;
using Engine.Storage;
using Engine.Text;
using Engine.Values;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.LocalServer.Hosting;
using Tilewind.Ui.Localization;

namespace Tilewind.Desktop;

/// <summary>Builds the first scene, once the window is open.</summary>
internal sealed class Startup(ProgramOptions options)
{
    public void Run()
    {
        Prepare();
        GameLoop.Current.LoadScene(MainScene.Build);
    }

    /// <summary>
    /// Sets up what every scene needs: the log, the data folder, the servers, the installed content and the fonts.
    /// </summary>
    public ContentFolder Prepare()
    {
        EngineLog.Written += WriteToConsole;
        AppEvents.LaunchLink = options.Link;
        if (options.DataFolder is { } folder)
            GameFolders.Data = folder;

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
