using Tilewind.App.Contexts;

namespace Tilewind.Services.Actions;

/// <summary>Something that configuration and links may ask for by name. Every run gets an object of its own.</summary>
public interface ISimpleAction
{
    /// <param name="actionParams">Null or without a key where nothing was said.</param>
    Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams);
}
