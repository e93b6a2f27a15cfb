/*
 * Lets the level effects finish, then closes the modals and points at the level button until there
 * is any input or a modal is shown or queued.
 */
using System.Collections;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Points at the level button.</summary>
public sealed class PlayFirstLevel : PointingStep
{
    private const float IntroDelaySeconds = 0.3f;

    public override void Setup()
    {
        base.Setup();
        AddSubstep(WaitForTheLevelFXSequenceCompleted, SubstepFlags.HoldsMap, IsNotMapScreen);
        AddSubstep(Point, SubstepFlags.BlocksMapScroll | SubstepFlags.BlocksPopups, IsNotMapScreen);
    }

    private IEnumerator Point()
    {
        ModalsManager.HideAllModals();
        yield return LockScreenFor(IntroDelaySeconds);
        // Without a target the substep ends here, so the wait below can't hold a player who has
        // nothing to press.
        if (PointAt(TutorialElements.LevelButton) is null)
            yield break;

        MoveTapPanelBelowHighlighted();
        yield return Wait.Until(() => IsAnyInput || ModalsManager.IsShowingAModal(includingQueue: true));
    }
}
