/*
 * Builds the game on a test stage and gives tests a hold on its screens, services, objects and
 * static values. The constructor opens the content, loads the main scene and takes a first step;
 * after that the game moves on as the stage is stepped. `Root` and `Screens` are searched for in
 * the scene at each use, so they follow a restart.
 */
using System.Collections;
using System.Reflection;
using Engine.Content;
using Engine.Loop;
using Engine.Scene;
using Engine.Testing;
using Tilewind.App;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

/// <summary>The whole game with its real content, but without a window.</summary>
internal sealed class GameRun : IDisposable
{
    /// <summary>
    /// Found once by reflection: static fields of the engine's and the game's assemblies whose type
    /// is a `ProcessValue`. Types with open type parameters are left out, because their static
    /// fields cannot be read.
    /// </summary>
    private static readonly FieldInfo[] s_processValues =
    [
        .. new[] { typeof(GameLoop).Assembly, typeof(AppController).Assembly }
            .SelectMany(static assembly => assembly.GetTypes())
            .Where(static type => !type.ContainsGenericParameters)
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public))
            .Where(static field => typeof(ProcessValue).IsAssignableFrom(field.FieldType)),
    ];

    private readonly ContentFolder _content = ContentFolder.Open();

    public GameRun()
    {
        // Content and fonts are in place before the scene is built from them.
        BuiltInContent.Folder = _content;
        GameFonts.Load(_content);
        Stage.Loop.LoadScene(MainScene.Build);
        Stage.Step();
    }

    public TestStage Stage { get; } = new();

    public AppController Root => Find<AppController>();

    public ScreensManager Screens => Find<ScreensManager>();

    public int ObjectCount => Stage.Loop.Roots.Sum(static root => Count(root));

    /// <summary>
    /// A screen counts as reached when it is the current one and no transition is running. There
    /// may be no controller yet while the game starts, so that is asked first.
    /// </summary>
    public bool WaitForScreen(ScreenType type) =>
        Stage.StepUntil(() => Screens.GetCurrentController() is not null
            && Screens.GetCurrentScreenType() == type
            && !Screens.IsTransitionInProgress);

    /// <summary>A service of the running game.</summary>
    public T Resolve<T>() => new SceneObject("Services").Add<RootServices>().Found!.Resolve<T>();

    /// <summary>How many listeners and entries every static value of the process holds.</summary>
    public static SortedDictionary<string, int> CountKept()
    {
        var kept = new SortedDictionary<string, int>(StringComparer.Ordinal);
        foreach (FieldInfo field in s_processValues)
        {
            object? value = field.FieldType.GetProperty("Value")!.GetValue(field.GetValue(null));
            // A delegate counts its listeners and a collection its entries; null and other values
            // count as 0.
            int count = value switch
            {
                Delegate listeners => listeners.GetInvocationList().Length,
                ICollection entries => entries.Count,
                _ => 0,
            };
            kept[$"{field.DeclaringType!.Name}.{field.Name}"] = count;
        }

        return kept;
    }

    public void Dispose()
    {
        // The stage goes first, so the game is gone before its content is closed.
        Stage.Dispose();
        _content.Dispose();
    }

    /// <summary>
    /// A branch counts itself and what is below it, so a parent with two leaves gives 3.
    /// </summary>
    private static int Count(Transform branch) => 1 + branch.Children.Sum(static child => Count(child));

    /// <summary>The first of its kind in the scene.</summary>
    public T Find<T>()
        where T : class =>
        Stage.Loop.Roots.Select(static root => root.SceneObject.GetInChildren<T>()).First(static found => found is not null)!;
}
