using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Tutorials.Base;

internal static class LevelScreenChecks
{
    /// <summary>True from the arrival of a level screen until a transition away from the level screens begins.</summary>
    public static bool IsOnLevelScreen(this IScreensManager screens) =>
        screens.GetCurrentController() is not null
        && (screens.GetCurrentScreenType() & ScreenType.Levels) != 0
        && (!screens.IsTransitionInProgress || (screens.GetTransitionTargetScreenType() & ScreenType.Levels) != 0);
}
