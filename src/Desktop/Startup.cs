using Engine.Content;
using Engine.Desktop.Host;
using Engine.Devices;
using Engine.Loop;
using Engine.Scene;
using Engine.Storage;
using Engine.Templating;
using Engine.Text;
using Engine.Ui;
using Engine.Values;
using Tilewind.App.Startup;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Debug.Boards;
using Tilewind.Debug.Bots;
using Tilewind.Desktop.Gallery;
using Tilewind.Ui.Localization;

namespace Tilewind.Desktop;

/// <summary>Builds the first scene, once the window is open.</summary>
internal sealed class Startup(ProgramOptions options, Film? film)
{
    private const int TourLevels = 5;

    /// <summary>Light and dark parts both stand out against it.</summary>
    private static readonly Tint s_ground = Tint.Parse("4f8a94");

    public void Run()
    {
        EngineLog.Written += WriteToConsole;
        AppEvents.LaunchLink = options.Link;
        if (options.DataFolder is { } folder)
            GameFolders.Data = folder;

        ShowRandom.Seed(options.Seed ?? Random.Shared.Next());

        ContentFolder content = ContentFolder.Open();
        BuiltInContent.Folder = content;
        TextSprites.Finder = content.FindSprite;
        GameFonts.Load(content);

        if (film is not null)
            TourAsync(film).Forget();

        if (options.Play is { } played)
            new SceneObject("LevelOpener") { KeepAcrossScenes = true }.Add<LevelOpener>().LevelUid = played;

        if (options.Level is { } level)
            LevelPage.ShowAsync(level, StageLevels.LoadConfig(), options.Seed).Forget();
        else if (options.Show is { } part)
            Show(part, content);
        else
            GameLoop.Current.LoadScene(MainScene.Build);
    }

    private static async Task TourAsync(Film film)
    {
        PlayerBot bot = new SceneObject("Bot") { KeepAcrossScenes = true }.Add<PlayerBot>();
        bot.Look = screen =>
        {
            film.Take(screen);
            return Frames.Until(() => !film.IsTaking, bot.LifeToken);
        };
        await bot.PlayAsync(TourLevels);
        AppEvents.QuitWanted.Raise();
    }

    /// <summary>Shows a scene of the gallery or any template.</summary>
    private static void Show(string name, ContentFolder content)
    {
        IConfig config = StageLevels.LoadConfig();
        if (GalleryScene.TryBuild(name, content, config))
            return;

        if (Templates.Get(name) is not { } template)
            throw new StartException($"There is nothing to show under the name '{name}'");

        LoadTexts(config);
        SceneObject canvas = GalleryScene.AddCanvas();
        UiImage ground = new SceneObject("Ground", canvas.Transform).Add<UiImage>();
        ground.Rect.Fill();
        ground.Color = s_ground;
        Templates.Copy(template, canvas.Transform, active: true);
    }

    /// <summary>Gives the labels of the game's own templates the player's language.</summary>
    public static void LoadTexts(IConfig config) => new LocalizationManager(null).SetConfig(config, null);

    private static void WriteToConsole(LogEntry entry)
    {
        if (entry.Severity > LogSeverity.Info)
            Console.Error.WriteLine(entry);
    }
}
