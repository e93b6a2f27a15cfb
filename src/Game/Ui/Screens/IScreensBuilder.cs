using Tilewind.App.Commands;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>The one way to change the screen.</summary>
public interface IScreensBuilder : IViewsBuilder
{
    ScreenType CurrentScreenType { get; }

    ScreenType PreviousScreenType { get; }

    /// <summary>Goes back to the previous screen; false when there was none.</summary>
    bool ShowPreviousScreen();

    /// <summary>Goes back if the screen before this one is among those given; otherwise runs the fallback.</summary>
    void ShowPreviousIfAnyOf(Action? fallbackDelegate, params ScreenType[] setOfTypes);

    void ReloadScreen(Action<ScreenType>? onReloadComplete);

    void ShowScreen(ScreenType type, Action<ScreenType>? onScreenChange);

    /// <summary>Runs the commands before the screen is made; the fallback comes if the change fails.</summary>
    void ShowScreen(ScreenType type, CommandBase? transitionCommands, ScreenType fallbackScreen);

    void ShowScreen<TController>(ScreenType type, Action<ScreenType>? onScreenChange)
        where TController : class, IController;

    void ShowScreen<TController, TParams>(ScreenType type, TParams parameters)
        where TController : class, IController
        where TParams : IBaseViewParams;

    void ShowScreen<TController, TParams>(ScreenType type, CommandBase? transitionCommands, TParams parameters)
        where TController : class, IController
        where TParams : IBaseViewParams;
}
