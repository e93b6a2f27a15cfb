/*
 * Highlights the profile element on the map and shows one dialog until it is tapped.
 */
using System.Collections;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>One line about the passport.</summary>
public sealed class QuestsIntro : DialogStep
{
    [Authored]
    internal SceneObject _captainTravel1Screen = null!;

    public override void Setup()
    {
        base.Setup();
        AddSubstep(Speak, SubstepFlags.BlocksPopups, IsNotMapScreen);
    }

    private IEnumerator Speak()
    {
        // Waiting inside the substep keeps popups blocked while the effects play, not just during
        // the dialog.
        yield return WaitForTheLevelFXSequenceCompleted();
        Highlight(TutorialElements.Profile);
        yield return ShowUntilTapped(_captainTravel1Screen);
    }
}
