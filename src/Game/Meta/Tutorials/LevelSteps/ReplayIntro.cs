/*
 * Locks the screen for 4.5 seconds, then points at the modal's button and waits for a tap or for
 * the offer to vanish. The test of the offer is static and shared with the setup, so that start
 * and end follow one rule. It needs one of three success modals and a presenter whose state is
 * WasReplayRequested.
 */
using System.Collections;
using Tilewind.Levels.Success;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials.LevelSteps;

/// <summary>Points at the button of the success modal that plays the level again.</summary>
public sealed class ReplayIntro : PointingStep
{
    private const float DelaySeconds = 4.5f;

    public static bool IsReplayOffered(IModalsManager modals) =>
        modals.IsShowingModal(ModalsType.LevelSuccess, ModalsType.LevelSuccessVerticalLB, ModalsType.LevelSuccessNoLB)
        && FindInScene<LevelSuccessBaseViewPresenter>() is { ViewStateField: ViewState.WasReplayRequested };

    public override void Setup()
    {
        base.Setup();
        AddSubstep(Point);
    }

    private IEnumerator Point()
    {
        yield return LockScreenFor(DelaySeconds);
        if (PointAt(TutorialElements.LevelSuccessGo) is not null)
            yield return Wait.Until(() => IsTapped || !IsReplayOffered(ModalsManager));
    }
}
