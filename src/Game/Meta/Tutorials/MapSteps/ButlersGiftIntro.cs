using Tilewind.Levels.Starting;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Points at the gifts for a win streak in the start-level modal, and then opens their info modal.</summary>
public sealed class ButlersGiftIntro : StartModalStep
{
    protected override string ElementType => TutorialElements.StartLevelGoals;

    protected override void OnDismissed()
    {
        // A tap on the gifts has opened it already.
        if (ModalsManager.CurrentActiveModal?.GetView is null or StartLevelViewPresenter)
            Context.Resolve<IButlerGiftManager>().ShowInfoModal(ShowMode.Immediate);
    }
}
