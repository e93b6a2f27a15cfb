using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>Explains in a bubble which tasks must be completed before the one that was tapped.</summary>
internal sealed class NotReadyTaskBubble(IContext context, EpisodeScreenSettings settings)
{
    private const int MostNamedTasks = 2;

    /// <summary>Begins the text id of a task's name.</summary>
    private const string TaskNamePrefix = "SCENE_TASK_";

    private readonly GenericHudManager _genericHudManager = context.Resolve<GenericHudManager>();
    private readonly ILocalizationManager _localizationManager = context.Resolve<ILocalizationManager>();
    private readonly IOverlayDialogManager _overlayDialogManager = context.Resolve<IOverlayDialogManager>();

    private readonly OverlayDialogConfig _bubble = new()
    {
        DisplayType = DisplayType.EpisodeScreenBubble,
        ShowBackground = true,
    };

    /// <param name="anchor">The place in the scene that the bubble points at.</param>
    /// <param name="task">The task that was tapped.</param>
    /// <param name="scene">The scene of the task, with its progress.</param>
    public void Show(Transform anchor, SceneTaskConfig task, EpisodeScreenViewModel scene)
    {
        _genericHudManager.NotReadyTaskHolder.Position = anchor.Position;
        _bubble.TargetTransform = _genericHudManager.NotReadyTaskHolder;
        (_bubble.TextToDisplay, _bubble.TextArgs) = DescribeWait(task, scene);
        _overlayDialogManager.ShowOverlayDialog(_bubble);
    }

    /// <summary>Returns a text with the tasks that come first, or a general one if they are many.</summary>
    private (string TextId, object[] Args) DescribeWait(SceneTaskConfig task, EpisodeScreenViewModel scene)
    {
        string[] awaited =
        [
            .. ConfigUtils.ToListOfList(Enumerable.Range(0, task.DependenciesLength).Select(task.Dependencies))
                .SelectMany(static group => group)
                .Except(scene.CompletedTasks),
        ];
        if (awaited.Length is 0 or > MostNamedTasks)
            return (settings.NotReadyTextId, []);

        IEnumerable<string> names = scene.SceneTaskConfigs
            .Where(other => awaited.Contains(other.Uid))
            .Select(other => _localizationManager.getLocalizedText(TaskNamePrefix + other.Name!.ToUpperInvariant()));
        return (settings.WaitsForTextId, [string.Join(", ", names)]);
    }
}
