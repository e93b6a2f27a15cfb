using Tilewind.App.Contexts;
using Tilewind.Services.Analytics;
using Tilewind.Ui;

namespace Tilewind.App;

public static class AppContextInjector
{
    /// <summary>Passes the services to classes that have no context of their own.</summary>
    public static void Inject(IContext context)
    {
        ContextedUiBehaviour.SetupRootContext(context);
        Analytics.InitializeWithContext(context);
    }
}
