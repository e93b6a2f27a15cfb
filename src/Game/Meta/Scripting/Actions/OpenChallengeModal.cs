/*
 * Lets the trivia manager open its challenge modal, and reports a link as runnable only while that
 * modal is neither shown nor queued and the manager's environment is ready.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Trivia;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenChallengeModal : InstantAction, IDeepLinkAction
{
    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        !context.Resolve<IModalsManager>().IsShowingOrQueued(ModalsType.ChallengeTrivia)
        && context.Resolve<ChallengeTriviaManager>().IsEnvironmentReady();

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams) =>
        context.Resolve<ChallengeTriviaManager>().Modals.TryShowChallengeModalFromAction();
}
