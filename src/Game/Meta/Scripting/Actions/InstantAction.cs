using Tilewind.App.Contexts;
using Tilewind.Player;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>A named action that completes as soon as it has requested its screen or modal.</summary>
public abstract class InstantAction : ISimpleAction
{
    /// <summary>The step of the <c>PurchasePath</c> for an offer that an action opens.</summary>
    protected const string PurchaseStep = "action";

    public Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        Execute(context, actionParams);
        return Task.CompletedTask;
    }

    protected static void MarkAsVisited(IContext context, string name)
    {
        var playerManager = context.Resolve<IPlayerManager>();
        playerManager.Player?.MarkAsVisited(name);
        playerManager.MarkDirty(force: false);
    }

    protected abstract void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams);
}
