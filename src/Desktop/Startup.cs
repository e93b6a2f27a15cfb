using Engine.Content;
using Engine.Desktop.Host;
using Engine.Devices;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scene;
using Engine.Storage;
using Engine.Templating;
using Engine.Text;
using Engine.Ui;
using Engine.Values;
using Tilewind.Content;
using Tilewind.Desktop.Gallery;

namespace Tilewind.Desktop;

/// <summary>Builds the first scene, once the window is open.</summary>
internal sealed class Startup(ProgramOptions options)
{
    /// <summary>Light and dark parts both stand out against it.</summary>
    private static readonly Tint s_ground = Tint.Parse("4f8a94");

    private static readonly string[] s_fallbacks = ["text", "japanese", "chinese", "korean", "emoji"];

    public void Run()
    {
        EngineLog.Written += WriteToConsole;
        AppEvents.LaunchLink = options.Link;
        if (options.DataFolder is { } folder)
            GameFolders.Data = folder;

        if (options.Seed is { } seed)
            ShowRandom.Seed(seed);

        ContentFolder content = ContentFolder.Open();
        BuiltInContent.Folder = content;
        TextSprites.Finder = content.FindSprite;
        LoadFonts(content);

        string show = options.Show ?? GalleryScene.Name;
        if (!GalleryScene.TryBuild(show, content))
            ShowTemplate(show);
    }

    private static void ShowTemplate(string name)
    {
        if (Templates.Get(name) is not { } template)
            throw new StartException($"There is nothing to show under the name '{name}'");

        SceneObject canvas = GalleryScene.AddCanvas();
        UiImage ground = new SceneObject("Ground", canvas.Transform).Add<UiImage>();
        ground.Rect.Fill();
        ground.Color = s_ground;
        Templates.Copy(template, canvas.Transform, active: true);
    }

    private static void LoadFonts(ContentFolder content)
    {
        var fallbacks = new List<Font>();
        foreach (string name in s_fallbacks)
        {
            if (Load(content, name) is { } font)
                fallbacks.Add(font);
        }

        if (fallbacks.Count == 0)
            return;

        Fonts.Body = fallbacks[0];
        Fonts.Heading = Load(content, "heading") ?? fallbacks[0];
        foreach (Font fallback in fallbacks)
        {
            Fonts.Heading.AddFallback(fallback);
            if (!ReferenceEquals(fallback, Fonts.Body))
                Fonts.Body.AddFallback(fallback);
        }
    }

    private static Font? Load(ContentFolder content, string name)
    {
        if (content.FindFont(name) is not { } file)
            return null;

        var font = new Font(name, new FontFile(name, () => File.ReadAllBytes(file)));
        Fonts.Add(font);
        return font;
    }

    private static void WriteToConsole(LogEntry entry)
    {
        if (entry.Severity > LogSeverity.Info)
            Console.Error.WriteLine(entry);
    }
}
