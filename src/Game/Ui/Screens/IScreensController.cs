namespace Tilewind.Ui.Screens;

/// <summary>What the screens manager needs of a screen's controller.</summary>
public interface IScreensController
{
    bool ShouldHideHud { get; }

    void OnScreenCreated();

    /// <summary>This screen is about to make way for another.</summary>
    void TransitionStarted();

    /// <summary>This screen is there, and nothing covers it any more.</summary>
    void TransitionCompleted();

    /// <summary>True when going from this screen to the other one stays within one part of the game.</summary>
    bool IsInSameGroup(ScreenType type);
}
