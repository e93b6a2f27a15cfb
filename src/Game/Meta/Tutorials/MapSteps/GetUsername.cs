/*
 * Waits on the map for the level's effects, points at the profile until a tap, and opens the modal
 * for the name. The passport is requested only after that modal has closed.
 */
using System.Collections;
using Tilewind.Meta.Passport;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Player.Views.ChangeName;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Points at the profile, asks for the player's name, and then shows the passport.</summary>
public sealed class GetUsername : PointingStep
{
    private const float DelaySeconds = 0.2f;

    public override void Setup()
    {
        base.Setup();
        AddSubstep(WaitForTheLevelFXSequenceCompleted, SubstepFlags.BlocksPopups, IsNotMapScreen);
        AddSubstep(Point, abortWhen: IsNotMapScreen);
        AddSubstep(AskForName, abortWhen: IsNotMapScreen);
        AddSubstep(body: null);
    }

    private IEnumerator Point()
    {
        ModalsManager.HideAllModals();
        yield return LockScreenFor(DelaySeconds);
        // If the profile can't be pointed at, the wait is skipped and the player is asked for a
        // name all the same.
        if (PointAt(TutorialElements.Profile) is not null)
            yield return Wait.Until(() => IsTapped);
        Release();
    }

    private IEnumerator AskForName()
    {
        var modal = Context.Resolve<IModalsBuilder>().CreateModalView<ChangeNameModalController>(ModalsType.ChangeName)!;
        bool isClosed = false;
        // Subscribed before the modal is shown, so that no close is missed. Hold gets the matching
        // removal, so that the handler need not outlive the substep.
        modal.OnClose += OnClosed;
        Hold(() => modal.OnClose -= OnClosed);
        modal.SetupTutorialFlow();
        modal.ShowModal();
        yield return Wait.Until(() => isClosed);
        Context.Resolve<PassportManager>().ShowInfo(ShowMode.Delayed);

        void OnClosed() => isClosed = true;
    }
}
