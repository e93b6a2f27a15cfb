using Tilewind.Levels.Starting;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Points at the gifts for a win streak in the start-level modal, and then opens their info modal.</summary>
public sealed class ButlersGiftIntro : StartModalStep
{
    protected override string ElementType => TutorialElements.StartLevelGoals;

    protected override IEnumerable<SceneObject> FindPartsWithoutTaps(SceneObject highlighted) => [highlighted];

    protected override void OnDismissed()
    {
        // Another modal that has opened meanwhile stays on top.
        if (ModalsManager.CurrentActiveModal?.GetView is null or StartLevelViewPresenter)
            Context.Resolve<IButlerGiftManager>().ShowInfoModal(ShowMode.Immediate);
    }
}
