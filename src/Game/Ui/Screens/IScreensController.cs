namespace Tilewind.Ui.Screens;

/// <summary>A screen's controller, as the screens manager sees it.</summary>
public interface IScreensController
{
    bool ShouldHideHud { get; }

    void OnScreenCreated();

    /// <summary>Called when a transition away from this screen begins.</summary>
    void TransitionStarted();

    /// <summary>Called when this screen shows and the transition no longer covers it.</summary>
    void TransitionCompleted();

    /// <summary>True when going from this screen to the other one stays within one part of the game.</summary>
    bool IsInSameGroup(ScreenType type);
}
