/*
 * Starts when the player is in a team, the social modal shows and is not just hiding, and at least
 * one registered button for asking is active. Its exit condition never holds.
 */
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials.MapSteps;

public sealed class AskForLivesSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() =>
        Context.Resolve<IAccountManager>().IsInTeam
        && Context.Resolve<IModalsManager>().IsShowingModal(ModalsType.Social, includingHidingModals: false)
        && TutorialElementsHighlighter.GetElementsOfType(TutorialElements.AskForLives)
            .Exists(static button => button.ActiveAndEnabled);

    protected override bool ExitCondition() => false;
}
