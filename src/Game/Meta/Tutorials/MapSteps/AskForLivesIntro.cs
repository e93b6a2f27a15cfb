/*
 * Forces asking for lives to be possible, locks the screen briefly and points at the button. On a
 * tap it releases the pointing first and then invokes the button's click itself. The substep
 * aborts once the social modal no longer shows or the player is in no team.
 */
using System.Collections;
using Tilewind.Meta.Social;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Points at the team's button that asks for lives, and presses it on the player's tap.</summary>
public sealed class AskForLivesIntro : PointingStep
{
    private const float DelaySeconds = 0.3f;

    public override void Setup()
    {
        base.Setup();
        AddSubstep(Point, abortWhen: () => !IsShowing(ModalsType.Social) || !Context.Resolve<IAccountManager>().IsInTeam);
    }

    private IEnumerator Point()
    {
        Context.Resolve<ISocialManager>().SetForceCanAskForLives(true);
        yield return LockScreenFor(DelaySeconds);
        if (PointAt(TutorialElements.AskForLives) is not { } button)
            yield break;

        yield return Wait.Until(() => IsTapped);
        Release();
        InvokeButtonClick(button);
    }
}
