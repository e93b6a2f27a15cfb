using System.Collections;
using Engine.Clips;
using Tilewind.Meta.Narrative;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>A step that shows speeches, each of which a tap closes.</summary>
public abstract class DialogStep : BaseStep
{
    private const float IntroSeconds = 0.5f;

    /// <summary>Shows a speech until it is tapped. Over a board, the tap is kept from the tiles below.</summary>
    protected IEnumerator ShowUntilTapped(SceneObject speech, bool isOverBoard = false)
    {
        AwaitTaps();
        Hold(() => speech.SetActive(false));
        Animator animator = speech.GetInChildren<Animator>(includeInactive: true)!;
        var switcher = new ObjectSwitcherBuilder(speech, animator, () => !IsTapped, CoroutineExecutor, ResetTap)
            .AddSound(NarrativeSounds.BubbleWithCharacter)
            .AddMinimumDelayBeforeWaitingCondtion(IntroSeconds)
            .SetupAsSkippableDialog();
        if (isOverBoard)
            switcher.TemporaryEnableUICampatibility();

        Hold(switcher.Destroy);
        return switcher.GetCoroutine();
    }
}
