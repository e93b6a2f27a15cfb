using System.Collections;
using Engine.Clips;
using Tilewind.Meta.Narrative;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>A step that shows speeches, each of which a tap closes.</summary>
public abstract class DialogStep : BaseStep
{
    private const float IntroSeconds = 0.5f;

    protected IEnumerator ShowUntilTapped(SceneObject speech)
    {
        AwaitTaps();
        Hold(() => speech.SetActive(false));
        Animator animator = speech.GetInChildren<Animator>(includeInactive: true)!;
        return new ObjectSwitcherBuilder(speech, animator, () => !IsTapped, ResetTap)
            .AddSound(NarrativeSounds.BubbleWithCharacter)
            .AddMinimumDelayBeforeWaitingCondtion(IntroSeconds)
            .SetupAsSkippableDialog()
            .GetCoroutine();
    }
}
