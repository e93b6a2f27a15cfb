using Tilewind.Ui.Screens;

namespace Tilewind.App.Performance;

/// <summary>Hooks for timing the changes of screen. They record nothing.</summary>
public static class PerformanceReporter
{
    public static void BeginScreenTransitionRecord(ScreenType screenType, ScreenType previousScreenType)
    {
    }

    public static void EndScreenTransitionRecord(ScreenType screenType)
    {
    }

    public static void ResetTransitionRecords()
    {
    }
}
