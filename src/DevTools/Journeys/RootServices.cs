using Tilewind.App.Contexts;
using Tilewind.Ui;

namespace Tilewind.DevTools.Journeys;

/// <summary>Takes the services of the running game, as every part of the interface does.</summary>
internal sealed class RootServices : ContextedUiBehaviour
{
    /// <summary>False while the game loads.</summary>
    public static bool Exist => Context is not null;

    public IContext? Found { get; private set; }

    protected override void InitWithContextInternal(IContext context) => Found = context;
}
