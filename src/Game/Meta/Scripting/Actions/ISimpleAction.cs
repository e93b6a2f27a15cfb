using Tilewind.App.Contexts;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>An action that configuration rows and links can request by name. Each run gets a new instance.</summary>
public interface ISimpleAction
{
    /// <param name="actionParams">Null or without a key where nothing was said.</param>
    Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams);
}
