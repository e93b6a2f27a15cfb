using Tilewind.App;
using Tilewind.App.Contexts;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Opens the page "url", and marks "visiting_marker" as visited when there is one.</summary>
public sealed class OpenExternal : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        context.Resolve<IUrlOpener>().OpenUrl(actionParams.Find("url"));
        if (actionParams.Find("visiting_marker") is { Length: > 0 } marker)
            MarkAsVisited(context, marker);
    }
}
