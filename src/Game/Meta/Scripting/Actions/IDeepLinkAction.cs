using Tilewind.App.Contexts;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>An action that a link may run, when the game is ready for it.</summary>
public interface IDeepLinkAction
{
    bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters);
}
