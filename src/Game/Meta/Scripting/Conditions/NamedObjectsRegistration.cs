using Tilewind.App.Contexts;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>
/// Gives the <see cref="LuaManager"/> its names while the game's services start, before any of them asks a condition.
/// </summary>
internal sealed class NamedObjectsRegistration : IContextInitializable
{
    public void InitializeByContext(IContext context) =>
        context.Resolve<LuaManager>().RegisterManagers(NamedObjects.From(context));
}
