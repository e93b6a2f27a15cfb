using Tilewind.App.Commands;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Shows exactly one full screen at a time. Screens are changed through <see cref="IScreensBuilder"/>.</summary>
public interface IScreensManager : IViewsManager
{
    /// <summary>Raised with the screen that is left, and again with the next one when no transition covers the change.</summary>
    event Action<ScreenType, IScreensController?>? OnScreenChangingStarted;

    /// <summary>Raised when the new screen is ready and about to show.</summary>
    event Action<ScreenType, IScreensController?>? NextScreenPreShown;

    /// <summary>Raised one frame after the new screen was shown.</summary>
    event Action<ScreenType, IScreensController?>? ScreenCreated;

    event Action<ScreenType>? OnScreenTransitionComplete;

    /// <summary>
    /// Like <see cref="OnScreenTransitionComplete"/>, but its listeners are called only for the running transition.
    /// </summary>
    event Action<ScreenType>? OnCurrentScreenTransitionComplete;

    /// <summary>Raised when a transition is over, whether it succeeded or not.</summary>
    event Action<ScreenType, IScreensController?, IViewPresenter?>? OnScreenChanged;

    event Action<ScreenType>? OnFailedScreenTransition;

    /// <summary>Raised when a transition succeeds. Its listeners are cleared at the end of every transition.</summary>
    event Action<ScreenType>? OnSuccessedScreenTransition;

    /// <summary>Starts a transition and returns its target, or the target of the transition that is already running.</summary>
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

    /// <summary>Returns the name of the previous screen, for analytics.</summary>
    string GetTrackingPreviousScreenType();

    /// <summary>Makes the next transition cover the screen even when nothing has to load.</summary>
    void EnforceTransition();
}
