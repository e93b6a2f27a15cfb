/*
 * Opens the daily trivia from a named action or a link. The check looks at the trivia's state and
 * the modal queue; the execution repeats neither.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Trivia;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenDailyTriviaModal : InstantAction, IDeepLinkAction
{
    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters)
    {
        var trivia = context.Resolve<DailyTriviaManager>();
        // Runs before the state is read, so asking this question can itself change the trivia.
        trivia.CloseOutdated();
        return trivia is { IsLocked: false, IsInitialized: true }
            && !context.Resolve<IModalsManager>().IsShowingOrQueued(ModalsType.DailyTrivia);
    }

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams) =>
        context.Resolve<DailyTriviaManager>().Show(showStoreOnHide: false, autoPopup: false);
}
