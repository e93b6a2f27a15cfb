/*
 * Leaves the test of the offer to ReplayIntro, and asks it only when no screen transition runs and
 * the last screen was the level.
 */
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Tutorials.LevelSteps;

/// <summary>Starts when the success modal offers to play the level again.</summary>
public sealed class ReplayIntroSetup : BaseTutorialStepSetup
{
    public override string DebugNarrativeUid => "replay";

    protected override bool EnterCondition() =>
        !ScreensManager.IsTransitionInProgress && LastScreenType == ScreenType.LevelScreen
        && ReplayIntro.IsReplayOffered(Context.Resolve<IModalsManager>());

    /// <summary>
    /// Winning a level does not retire this lesson through its exit condition.
    /// </summary>
    protected override bool ExitCondition() => false;
}
