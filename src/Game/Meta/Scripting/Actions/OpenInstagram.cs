/*
 * Opens the Instagram page through the links opener, then marks the fixed name "Instagram" as
 * visited; parameters are ignored.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Links;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenInstagram : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        context.Resolve<IExternalLinksOpener>().OpenInstagram();
        MarkAsVisited(context, "Instagram");
    }
}
