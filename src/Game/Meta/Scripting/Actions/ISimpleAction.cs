using Tilewind.App.Contexts;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Something that configuration and links may ask for by name. Every run gets an object of its own.</summary>
public interface ISimpleAction
{
    /// <param name="actionParams">Null or without a key where nothing was said.</param>
    Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams);
}
