using Engine.Content;
using Engine.Desktop.Host;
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
internal sealed class Startup(ProgramOptions options) : IDisposable
{
    private readonly Lazy<ContentFolder> _content = new(OpenContent);

    /// <summary>Reads the small files of the content while the window opens.</summary>
    private readonly Lazy<string?> _alteredFile = new(static () => InstalledFiles.FindAltered(ContentFolder.InstalledLocation));

    private FolderLock? _dataLock;
    private LinkPipe? _links;

    /// <summary>Passes the link of the command line to a game that runs with the same data folder, if there is one.</summary>
    public static bool TryHandOverLink(ProgramOptions options)
    {
        if (options.Link is not { } link)
            return false;

        string folder = options.DataFolder ?? GameFolders.Data;
        using FolderLock? free = FolderLock.TryTake(folder);
        return free is null && LinkPipe.TrySendAsync(folder, link).GetAwaiter().GetResult();
    }

    /// <summary>Sets up the log and the data folder, and lets workers prepare what does not need the window.</summary>
    public void BeforeWindow()
    {
        NativeHeap.Tune();
        EngineLog.Written += WriteToConsole;
        if (options.DataFolder is { } folder)
            GameFolders.Data = folder;

        CodeWarmUp.BeginStart();

        // The main thread meets the same failures when it needs these things, and reports them.
        _ = Task.Run(() => SettingsWarmUp.Run(_content.Value));
        _ = Task.Run(() => _alteredFile.Value);
        _ = Task.Run(static () =>
        {
            _ = ServiceSettings.Current;
            BackendWarmUp.Run();
        });
    }

    /// <summary>Refuses a damaged installation, and a data folder that another window plays with.</summary>
    /// <exception cref="StartException">The game can't start; nothing has been written.</exception>
    public void Check()
    {
        CheckContent();
        _dataLock = FolderLock.TryTake(GameFolders.Data)
            ?? throw new StartException(StartTexts.AlreadyRunning(GameFolders.Data));
        _links = new LinkPipe(GameFolders.Data);
    }

    /// <summary>The part of <see cref="Check"/> for runs that leave the saved game alone.</summary>
    public void CheckContent()
    {
        if (InstalledFiles.FindDamaged(ContentFolder.InstalledLocation) is { } file)
            throw new StartException(StartTexts.DamagedFile(file));
    }

    public void Run()
    {
        Prepare();
        GameLoop.Current.LoadScene(MainScene.Build);
    }

    /// <summary>Sets up what every scene needs: the servers, the installed content and the fonts.</summary>
    /// <exception cref="StartException">The configuration is damaged, so that the loading screen would never end.</exception>
    public ContentFolder Prepare()
    {
        if (_alteredFile.Value is { } file)
            throw new StartException(StartTexts.DamagedFile(file));

        AppEvents.LaunchLink = options.Link;
        AppShortcuts.LastPerformedId = options.QuickAction;
        if (options.Seed is { } seed)
            RandomSeeds.Fix(seed);

        ShowRandom.Seed(RandomSeeds.Next());

        CodeWarmUp.BeginPlayAfterLoadingAsync().Forget();
        StandInHost.Install();
        ContentFolder content = _content.Value;
        BuiltInContent.Folder = content;
        TextSprites.Finder = content.FindSprite;
        GameFonts.Load(content);
        return content;
    }

    /// <summary>Returns a link that a second start has handed over, or null.</summary>
    public string? TakeLink() => _links?.Take();

    public void Dispose()
    {
        _links?.Dispose();
        _dataLock?.Dispose();
    }

    private static ContentFolder OpenContent()
    {
        try
        {
            return ContentFolder.Open();
        }
        catch (Exception failure) when (failure is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            throw new StartException(StartTexts.CannotStart(failure.Message));
        }
    }

    private static void WriteToConsole(LogEntry entry)
    {
        if (entry.Severity > LogSeverity.Info || AppDefinesConverter.QzvLog)
            Console.Error.WriteLine(entry);
    }
}
