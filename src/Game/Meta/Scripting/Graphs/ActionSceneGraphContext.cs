using Tilewind.App.Contexts;
using Tilewind.Ui;

namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>Gives the <see cref="ActionSceneGraph"/> beside it the root context of the interface.</summary>
public sealed class ActionSceneGraphContext : ContextedUiBehaviour
{
    public new IContext? Context => ContextedUiBehaviour.Context;

    protected override void InitWithContextInternal(IContext context)
    {
    }
}
