using Tilewind.App.Commands;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Shows exactly one full screen at a time. Screens are changed through <see cref="IScreensBuilder"/>.</summary>
public interface IScreensManager : IViewsManager
{
    /// <summary>Told the screen that is left; comes again with the next one when nothing covers the change.</summary>
    event Action<ScreenType, IScreensController?>? OnScreenChangingStarted;

    /// <summary>The new screen is ready and about to show.</summary>
    event Action<ScreenType, IScreensController?>? NextScreenPreShown;

    /// <summary>Raised one frame after the new screen was shown.</summary>
    event Action<ScreenType, IScreensController?>? ScreenCreated;

    event Action<ScreenType>? OnScreenTransitionComplete;

    /// <summary>Like <see cref="OnScreenTransitionComplete"/>, but its listeners hear only of the running transition.</summary>
    event Action<ScreenType>? OnCurrentScreenTransitionComplete;

    /// <summary>The change is over, whether it succeeded or not.</summary>
    event Action<ScreenType, IScreensController?, IViewPresenter?>? OnScreenChanged;

    event Action<ScreenType>? OnFailedScreenTransition;

    /// <summary>Forgets its listeners at the end of every change.</summary>
    event Action<ScreenType>? OnSuccessedScreenTransition;

    /// <summary>Starts a change and answers where it goes: to a running change's screen when there is one.</summary>
    ScreenType ShowScreen(ScreenType screenType, CommandBase? transitionCommands, CreateScreenCommand createScreenCommand);

    void HideScreen(IController? controller);

    IScreensController? GetCurrentController();

    ScreenType GetCurrentScreenType();

    ScreenType GetPreviousScreenType();

    ScreenType GetTransitionTargetScreenType();

    int GetVisitsCountPerSession(ScreenType screen);

    bool IsTransitionInProgress { get; }

    /// <summary>The progress of the running transition, from 0 to 1.</summary>
    float TransitionProgress { get; }

    /// <summary>The name of the screen before this one, for reports.</summary>
    string GetTrackingPreviousScreenType();

    /// <summary>Lets the next change cover the screen even when nothing has to load.</summary>
    void EnforceTransition();
}
