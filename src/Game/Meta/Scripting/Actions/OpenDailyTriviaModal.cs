using Tilewind.App.Contexts;
using Tilewind.Meta.Trivia;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenDailyTriviaModal : InstantAction, IDeepLinkAction
{
    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        !context.Resolve<IModalsManager>().IsShowingOrQueued(ModalsType.DailyTrivia)
        && context.Resolve<DailyTriviaManager>() is { IsLocked: false, IsInitialized: true };

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams) =>
        context.Resolve<DailyTriviaManager>().Show(showStoreOnHide: false, autoPopup: false);
}
