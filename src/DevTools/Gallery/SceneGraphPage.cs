/*
 * Runs a small scene in which three buildings go from worn to restored as their buttons are
 * pressed. Build loads the effects, lays out backdrop, tasks and guides, and gives them to the
 * standard scene graph. The controls below then close or open the scene, replay it or start the
 * intro. Page and services share one dispatcher, through which the page sends its events. _tasks
 * holds the buttons and parts in order, and _built remembers which tasks were pressed, so that the
 * scene can be brought back to that state.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.Content.Assets;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Scripting.Scenes;
using Tilewind.Ui;
using Tilewind.Ui.Look;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.Gallery;

/// <summary>A scene of three tasks on the standard scene graph. Its buttons stand in for the episode screen.</summary>
internal sealed class SceneGraphPage
{
    private const float ReplayPauseSeconds = 0.6f;

    /// <summary>
    /// The size of the whole picture, needed to turn places in the atlas into places from the
    /// middle.
    /// </summary>
    private static readonly Vector2 s_sheet = new(1080, 1920);
    private static readonly Vector2 s_button = new(300, 120);
    private static readonly string[] s_backdrop = ["harbour-0-sky", "harbour-1-hills", "harbour-2-sea", "harbour-3-quay"];
    private static readonly string[] s_parts = ["bakery", "post", "cafe"];

    private readonly UiBuilder _ui = new();
    private readonly MessageDispatcher _dispatcher = new();
    private readonly List<(UiButton Button, SceneTaskPart Part)> _tasks = [];
    private readonly HashSet<string> _built = [];
    private readonly GallerySheet _scene;

    /// <summary>
    /// The scene has its own part of the sheet, so closing it leaves the controls on the page.
    /// </summary>
    private SceneGraphPage(GallerySheet sheet) => _scene = sheet.Part("Scene");

    /// <summary>Shows the page; "scene-graph-replay" starts with a replay, for pictures of the effects.</summary>
    [GalleryPage("scene-graph", false)]
    [GalleryPage("scene-graph-replay", true)]
    public static async Task Build(GallerySheet sheet, bool startsWithReplay)
    {
        sheet.Ground("2a2f72");
        var page = new SceneGraphPage(sheet);
        await page.LoadEffects(sheet);
        page.AddScene();
        page.AddControl(sheet, "Close", -340, page.CloseOrOpen);
        // A click handler cannot wait, so the task is let go here; the page that starts with a
        // replay awaits it instead.
        page.AddControl(sheet, "Replay", 0, () => page.Replay().Forget());
        page.AddControl(sheet, "Intro", 340, () => page._dispatcher.TriggerEvent(new EpisodeIntroEvent()));
        if (startsWithReplay)
            await page.Replay();
    }

    /// <summary>
    /// Services are registered before the context, and the context becomes the root before the
    /// effects are loaded. The dispatcher is the page's own, so events sent by Show go through the
    /// one registered here.
    /// </summary>
    private Task LoadEffects(GallerySheet sheet)
    {
        var effects = new EpisodeSceneResourceManager();
        var context = new EngineContext();
        context.AddServiceToRegister<IEventDispatcher>(_dispatcher);
        context.AddServiceToRegister<IAssetsManager>(
            AssetsManagerFactory.CreateStandardAssetsManager(sheet.Config, _dispatcher).AssetsManager);
        context.AddServiceToRegister<IEpisodeSceneResourceManager>(effects);
        context.RegisterContext(null);
        ContextedUiBehaviour.SetupRootContext(context);
        return effects.TryReloadAsync(nameof(ScreenType.EpisodeScreen), ScreenType.EpisodeScreen);
    }

    private void AddScene()
    {
        foreach (string layer in s_backdrop)
            _scene.ScenePart(layer);
        foreach (string part in s_parts)
            AddTask(part);

        // One part takes touches, so that the page shows both kinds of particles.
        _tasks[^1].Part.Restored.Add<Touchable>();
        SceneObject guides = _ui.Object(_scene.Root, "Guides", new Vector2(260), new Vector2(340, -300));
        _ui.Object(guides, "Pilot").Add<SkeletonView>(figure => figure.Rig = _scene.Content.ReadRig("LevelPilot"));
        // Comes after the loop above, because the graph is built from the filled list of tasks.
        StandardSceneGraph.AddTo(_scene.Root, _tasks, guides);
    }

    private void AddTask(string name)
    {
        string restored = $"harbour-{name}-new";
        Vector2 size = _scene.Find(restored).Size;
        // Place counts from the top left corner with y downwards, while parts are placed by their
        // middle with y upwards. A picture of 200 by 100 at (0, 0) gives (-440, -910), and the
        // turned sign below makes that (-440, 910), the upper left.
        Vector2 middle = _scene.Content.FindAtlasOf(restored)!.Pictures[restored].Place + ((size - s_sheet) / 2);
        var part = SceneTaskPart.Add(_ui, _scene.Root, name, size, middle with { Y = -middle.Y });
        _ui.Image(part.Worn, "Picture", _scene.Find($"harbour-{name}-old"), size);
        _ui.Image(part.Restored, "Picture", _scene.Find(restored), size);

        // Both the number and the button's x use the count before this task is added, so
        // _tasks.Add has to stay last. The tasks become task_1 to task_3 at x -340, 0 and 340.
        string task = $"task_{_tasks.Count + 1}";
        UiButton button = _ui.Button(_scene.Root, task, name, s_button, new Vector2((_tasks.Count - 1) * 340, -600));
        // A set keeps one entry for a task that is pressed again.
        button.Clicked.Add(() => _built.Add(task));
        _tasks.Add((button, part));
    }

    private void AddControl(GallerySheet sheet, string name, float x, Action action) =>
        _ui.Button(sheet.Root, name, name, s_button, new Vector2(x, -780), ButtonKind.Secondary).Clicked.Add(action);

    private void CloseOrOpen()
    {
        _scene.Root.SetActive(!_scene.Root.ActiveSelf);
        // The starting state is sent first and the pressed tasks after it, so the scene is set
        // anew from the beginning. Prepend leaves _built itself unchanged.
        foreach (string task in _built.Prepend(StandardSceneGraph.StartingState))
            Show(task);
    }

    /// <summary>
    /// Goes back to the starting state and presses the three buttons with 0.6 seconds before each,
    /// about 1.8 seconds in all. The presses are real clicks, so they enter the tasks in _built
    /// too.
    /// </summary>
    private async Task Replay()
    {
        Show(StandardSceneGraph.StartingState);
        foreach ((UiButton button, _) in _tasks)
        {
            // The wait is tied to the button being active, so closing the scene can end a replay
            // that is under way.
            await Frames.Delay(ReplayPauseSeconds, button.ActiveToken);
            button.Click();
        }
    }

    private void Show(string task) => _dispatcher.TriggerEvent(new EpisodeTaskCompletedEvent { TaskUid = task });
}
