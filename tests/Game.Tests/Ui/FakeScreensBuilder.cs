/*
 * Stands in for the screen builder in tests that need a current screen but no real one. Each
 * request to show a screen writes the requested type to CurrentScreenType at once, without
 * building a controller or leaving the previous type behind.
 */
using Tilewind.App.Commands;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Tests.Ui;

/// <summary>Reports the current screen. A request for another screen only changes that value.</summary>
internal sealed class FakeScreensBuilder : IScreensBuilder
{
    public ScreenType CurrentScreenType { get; set; }

    public ScreenType PreviousScreenType { get; set; }

    public bool ShowPreviousScreen()
    {
        // PreviousScreenType stays as it is, so a second call changes nothing more.
        CurrentScreenType = PreviousScreenType;
        return true;
    }

    /// <summary>
    /// Goes back whatever the given set holds, and does not call the fallback.
    /// </summary>
    public void ShowPreviousIfAnyOf(Action? fallbackDelegate, params ScreenType[] setOfTypes) => ShowPreviousScreen();

    public void ReloadScreen(Action<ScreenType>? onReloadComplete) => onReloadComplete?.Invoke(CurrentScreenType);

    /// <summary>
    /// The callback is not invoked, so code that waits for it will not go on.
    /// </summary>
    public void ShowScreen(ScreenType type, Action<ScreenType>? onScreenChange) => CurrentScreenType = type;

    public void ShowScreen(ScreenType type, CommandBase? transitionCommands, ScreenType fallbackScreen) =>
        CurrentScreenType = type;

    void IScreensBuilder.ShowScreen<TController>(ScreenType type, Action<ScreenType>? onScreenChange) => CurrentScreenType = type;

    void IScreensBuilder.ShowScreen<TController, TParams>(ScreenType type, TParams parameters) => CurrentScreenType = type;

    void IScreensBuilder.ShowScreen<TController, TParams>(ScreenType type, CommandBase? transitionCommands, TParams parameters) =>
        CurrentScreenType = type;

    void IViewsBuilder.Hide<TController>(TController ctrl)
    {
    }
}
