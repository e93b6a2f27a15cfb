using System.Collections;
using System.Reflection;
using Engine.Content;
using Engine.Testing;
using Tilewind.App;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Hosting;
using Tilewind.Meta.Flow;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Journeys;

/// <summary>One run of the whole game with its real content, but without a window. A <see cref="Journey"/> has several.</summary>
internal sealed class GameRun : IDisposable
{
    private static readonly FieldInfo[] s_processValues =
    [
        .. new[] { typeof(GameLoop).Assembly, typeof(AppController).Assembly }
            .SelectMany(static assembly => assembly.GetTypes())
            .Where(static type => !type.ContainsGenericParameters)
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public))
            .Where(static field => typeof(ProcessValue).IsAssignableFrom(field.FieldType)),
    ];

    private readonly ContentFolder _content = ContentFolder.Open();

    /// <param name="stage">The stage to run on, which the run disposes; null for a new one with an empty data folder.</param>
    /// <param name="faults">The failures that the servers' stand-in has been ordered to make.</param>
    /// <param name="playsTutorials">False switches tutorials and level dialogs off.</param>
    public GameRun(TestStage? stage = null, Faults? faults = null, bool playsTutorials = false)
    {
        Stage = stage ?? new TestStage();
        StandInHost.Install(faults);
        BuiltInContent.Folder = _content;
        TextSprites.Finder = _content.FindSprite;
        GameFonts.Load(_content);
        LoginManager.AlwaysBeginsOnMap = true;
        PlayerProfileLocal.SetTutorialEnabled(playsTutorials);
        Stage.Loop.LoadScene(MainScene.Build);
        Stage.Step();
    }

    public TestStage Stage { get; }

    public StandInServer Server => StandInHost.Current ?? throw new InvalidOperationException("The game uses other servers");

    public AppController Root => Find<AppController>();

    public ScreensManager Screens => Find<ScreensManager>();

    public bool IsFlowOver => Screens.GetCurrentController() is not IFlowScreenController { IsFlowInProgress: true };

    public int ObjectCount => Stage.Loop.Roots.Sum(static root => Count(root));

    public bool WaitForScreen(ScreenType type) =>
        Stage.StepUntil(() => Screens.GetCurrentController() is not null
            && Screens.GetCurrentScreenType() == type
            && !Screens.IsTransitionInProgress);

    /// <summary>Waits until a map shows and has done what it does by itself, such as the intro of a scene.</summary>
    public bool WaitForMap(ScreenType type = ScreenType.EpisodeScreen) =>
        WaitForScreen(type) && Stage.StepUntil(() => IsFlowOver);

    /// <summary>A service of the running game.</summary>
    public T Resolve<T>()
    {
        var holder = new SceneObject("Services");
        T service = holder.Add<RootServices>().Found!.Resolve<T>();
        holder.DestroyNow();
        return service;
    }

    /// <summary>How many listeners and entries every static value of the process holds.</summary>
    public static SortedDictionary<string, int> CountKept()
    {
        var kept = new SortedDictionary<string, int>(StringComparer.Ordinal);
        foreach (FieldInfo field in s_processValues)
        {
            object? value = field.FieldType.GetProperty("Value")!.GetValue(field.GetValue(null));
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
        Stage.Dispose();
        _content.Dispose();
    }

    private static int Count(Transform branch) => 1 + branch.Children.Sum(static child => Count(child));

    /// <summary>The first of its kind in the scene.</summary>
    public T Find<T>()
        where T : class =>
        Sight.Find<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name} in the scene");
}
