/*
 * Opens the Facebook group through the links opener, then marks the fixed name "FacebookGroup" as
 * visited; parameters are ignored.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Links;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenFacebookGroup : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        context.Resolve<IExternalLinksOpener>().OpenFacebookGroup();
        MarkAsVisited(context, "FacebookGroup");
    }
}
