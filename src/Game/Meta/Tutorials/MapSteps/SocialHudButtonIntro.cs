/*
 * Waits for the level effects and the bottom bar, points at the social tab, opens the social modal
 * and speaks over it. The substeps depend on their order: Point opens the modal, and
 * ShowSecondDialog waits for it to appear. Leaving the map aborts each substep that has a body.
 */
using System.Collections;
using Tilewind.Meta.Social;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Points at the team tab, opens it, and says what a team is good for.</summary>
public sealed class SocialHudButtonIntro : PointingStep
{
    private const float LongestModalWaitSeconds = 5;
    private const float OpeningSeconds = 0.2f;

    [Authored]
    internal SceneObject _secondDialogHolder = null!;

    public override void Setup()
    {
        base.Setup();
        AddSubstep(WaitForTheLevelFXSequenceCompleted, SubstepFlags.BlocksPopups, IsNotMapScreen);
        AddSubstep(WaitForBottomBarReady, SubstepFlags.HoldsMap, IsNotMapScreen);
        AddSubstep(Point, SubstepFlags.HoldsMap, IsNotMapScreen);
        AddSubstep(ShowSecondDialog, abortWhen: IsNotMapScreen);
        AddSubstep(body: null);
    }

    private IEnumerator Point()
    {
        ModalsManager.HideAllModals();
        if (PointAt(TutorialElements.Social) is null)
            yield break;

        // A modal that was opened without the tap ends the wait too; it is then closed and opened
        // afresh below.
        yield return Wait.Until(() => IsTapped || IsShowing(ModalsType.Social));
        Release();
        ModalsManager.HideAllModals();
        Context.Resolve<ISocialManager>().ShowSocialModal();
        PlayerManager.Player!.MarkAsVisited(ModalsType.Social);
    }

    private IEnumerator ShowSecondDialog()
    {
        // This wait gives up after 5 seconds, so the modal may be missing; the check below then
        // ends the substep without a dialog.
        yield return WaitUntil(() => IsShowing(ModalsType.Social), LongestModalWaitSeconds);
        yield return Wait.Seconds(OpeningSeconds);
        if (!IsShowing(ModalsType.Social))
            yield break;

        ShowHeld(_secondDialogHolder);
        AwaitTaps();
        SkipTapThreshold();
        yield return Wait.Until(() => IsAnyInput || !IsShowing(ModalsType.Social));
    }
}
