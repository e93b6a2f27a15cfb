using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Meta.Trivia;

/// <summary>Daily trivia and trivia challenges.</summary>
internal sealed class TriviaFeature : Feature
{
    public override void AddInitialManagers(IIncrementalContext context) =>
        context.AddServiceToRegister(new DailyTriviaServerDataHandler());

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new DailyTriviaManager());
        context.AddServiceToRegister(new ChallengeTriviaManager());
    }
}
