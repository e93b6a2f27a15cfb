using Engine.Loop;
using Engine.Templating;
using Tilewind.Ui.Transitions;

namespace Tilewind.Desktop;

/// <summary>Builds the templates of the usual modals ahead, so that the frame which opens one only has to copy it.</summary>
internal static class TemplateWarmUp
{
    /// <summary>This one opens before the first change of screens, and is small enough for a frame that is seen.</summary>
    public const string FirstName = "StartLevelModal";

    /// <summary>These are built one a frame while a transition covers the screen.</summary>
    public static IReadOnlyList<string> CoveredNames { get; } =
        ["SocialModal", "LevelSuccessModal", "OutOfMovesPanel", "StoreModal", "DailyTasksModal", "SweepstakesMilestoneModal"];

    /// <summary>Ends as cancelled with the scene. What is left is then built at its first use.</summary>
    public static async Task RunAsync()
    {
        await Frames.Next();
        Templates.Get(FirstName);
        if (FindTransitions() is not { } transitions)
            return;

        foreach (string name in CoveredNames)
        {
            await Frames.Until(transitions.IsShown);
            Templates.Get(name);
        }
    }

    private static TransitionManager? FindTransitions() => GameLoop.Current.Roots
        .Select(static root => root.SceneObject.GetInChildren<TransitionManager>())
        .FirstOrDefault(static found => found is not null);
}
